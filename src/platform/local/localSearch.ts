import type { Search } from '../search/Search';
import type { LocalConnection } from './LocalConnection';

export const localSearch = (connection: LocalConnection): Search => ({
  search: (request) => connection.post('/search', request),
});
