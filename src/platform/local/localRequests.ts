import type { Files } from '../files/Files';
import { readPicture } from '../files/readPicture';
import type { FlagService, FlagVariant } from '../flags/FlagService';
import type { Functions } from '../functions/Functions';
import { ServiceError } from '../ServiceError';
import type { Search } from '../search/Search';
import { withinTime } from '../withinTime';
import type { LocalConnection } from './LocalConnection';

export const localFunctions = (connection: LocalConnection): Functions => ({
  call: (name, request) => connection.post(`/functions/${encodeURIComponent(name)}`, request),
});

export const localSearch = (connection: LocalConnection): Search => ({
  search: (request) => connection.post('/search', request),
});

export const localFlags = (connection: LocalConnection): FlagService => ({
  fetchVariants: (userId, timeoutMs) =>
    withinTime(connection.post<Record<string, FlagVariant>>('/flags', { userId }), timeoutMs, () => {
      throw new ServiceError('unavailable', 'No answer in time.');
    }),
});

export const localFiles = (connection: LocalConnection): Files => ({
  async upload(path, localUri) {
    const { url } = await connection.put<{ url: string }>(`/files/${path}`, await readPicture(localUri));
    return url;
  },
  renewAddress: async (address) => address,
});
