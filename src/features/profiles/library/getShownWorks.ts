/*
 * Filters and sorts library works on the device, and derives the option lists for the controls
 * from the same tables.
 */
import type { SongRecord } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';

const timeOf = ({ timeUpdated }: SongRecord) => timeUpdated.getTime();
const minutesOf = ({ totalMinutes }: SongRecord) => totalMinutes;

/**
 * Newest first means `b - a`: times 100 and 300 give 200, so the later one leads.
 */
const SORTS = {
  'most-recent': (a, b) => timeOf(b) - timeOf(a),
  'least-recent': (a, b) => timeOf(a) - timeOf(b),
  'most-practiced': (a, b) => minutesOf(b) - minutesOf(a),
  'least-practiced': (a, b) => minutesOf(a) - minutesOf(b),
} as const satisfies Record<string, (a: SongRecord, b: SongRecord) => number>;

const FILTERS = { pieces: WorkType.Music, techniques: WorkType.Technique } as const;

export type WorkSort = keyof typeof SORTS;
export type WorkFilter = keyof typeof FILTERS;
export const WORK_SORTS = Object.keys(SORTS) as WorkSort[];
export const WORK_FILTERS = Object.keys(FILTERS) as WorkFilter[];

/**
 * The copy made by `filter` is what gets sorted, leaving the readonly input in its order.
 */
export const getShownWorks = (
  works: readonly SongRecord[],
  sort: WorkSort,
  filter?: WorkFilter,
): SongRecord[] => works.filter(({ songType }) => !filter || songType === FILTERS[filter]).sort(SORTS[sort]);
