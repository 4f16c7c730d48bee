/*
 * Turns a board's tag into its label for display.
 */
import { TAG_TO_INSTRUMENT } from '@/data/users/contract/instruments';

/**
 * A tag without an entry serves as its own label.
 */
export const getBoardLabel = (board = 'music'): string => TAG_TO_INSTRUMENT[board] ?? board;
