import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

export function groupFunctions({ store }: Services): FunctionHandlers {
  return {
    'http-getGroups': ({ groupIds }) => ({
      groups: Object.fromEntries(groupIds.map((id) => [id, store.get(`groups/${id}`) ?? null])),
    }),
  };
}
