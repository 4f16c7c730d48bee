import { flattenPages } from '@/data/cache/flattenPages';
import type { ApiPages } from '@/data/cache/useApiInfiniteQuery';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';

/** The order of live studios changes between two pages, so that one may come twice. */
export const getUniqueStudios = (pages: ApiPages<LiveNowStudio> | undefined): LiveNowStudio[] => [
  ...new Map(flattenPages(pages).map((studio) => [studio.id, studio])).values(),
];
