import { flattenPages } from '@/data/cache/flattenPages';
import type { ApiPages } from '@/data/cache/useApiInfiniteQuery';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';

/** The order of live studios can change between two page requests, so a studio may be on both pages. */
export const getUniqueStudios = (pages: ApiPages<LiveNowStudio> | undefined): LiveNowStudio[] => [
  ...new Map(flattenPages(pages).map((studio) => [studio.id, studio])).values(),
];
