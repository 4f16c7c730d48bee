import { TAG_TO_INSTRUMENT } from '@/data/users/contract/instruments';

/** What a board, or the instrument of its members, is called. */
export const getBoardLabel = (board = 'music'): string => TAG_TO_INSTRUMENT[board] ?? board;
