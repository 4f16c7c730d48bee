import { readStored } from '@/data/contract/fields';
import { USER_FIELDS } from '@/data/users/contract/userFields';
import { toWritten } from '@/data/works/contract/WorkPostItem';
import { type Instant, toDate } from '@/format/dates';

export interface CursorPage<T> {
  data: T[];
  /** Opaque to the app; absent on the last page. */
  nextCursor?: unknown;
  /** Only on pages of recordings, where the first page's value is used. */
  passages?: string[];
}

type Row = Record<string, unknown>;

export type PageResponse = Partial<
  Record<'studios' | 'posts' | 'questions' | 'recordings' | 'songs' | 'players' | 'data', readonly object[]>
> & { passages?: string[]; nextCursor?: unknown };

const toDateOrNow = (value: unknown) => toDate(value as Instant | undefined) ?? new Date();

const studioRow = (row: Row): Row => ({
  ...row,
  author: {
    level: row.level,
    uid: row.authorId,
    name: row.name,
    avatarUrl: row.avatarUrl,
    isTeacher: row.isTeacher,
    isFellow: row.isFellow,
    isNew: row.isNew,
    isRedacted: row.isRedacted,
    isBlocked: row.isBlocked,
    bio: row.authorBio,
    streakCount: row.streakCount,
  },
});

const writtenRow =
  (idField: string) =>
  (row: Row): Row => ({
    ...toWritten(row),
    id: row[idField],
    author: {
      uid: row.authorId,
      name: row.name ?? '',
      avatarUrl: row.avatarUrl ?? '',
      username: row.username ?? '',
      isTeacher: row.isTeacher ?? false,
      isFellow: row.isFellow ?? false,
      isRedacted: row.isRedacted ?? false,
      isBlocked: row.isBlocked ?? false,
    },
  });

const recordingRow = (row: Row): Row => ({
  ...row,
  passage: row.passage ?? '',
  instrument: row.instrument ?? 'music',
  timeCreated: toDateOrNow(row.timeCreated),
  id: row.recordingId,
  uri: row.mediaUrl ?? '',
});

const playerRow = (row: Row): Row => ({
  ...row,
  timeUpdated: toDateOrNow(row.timeUpdated),
  uid: row.id,
  totalMinutes: row.totalMinutes ?? 0,
});

/** These rows have fields that other people have written about themselves. */
const ofPerson =
  (read: (row: Row) => Row) =>
  (row: Row): Row =>
    read(readStored(row, USER_FIELDS));

const asItCame = (row: Row): Row => row;

/** The first of these fields that a response contains decides how its rows are read. */
const READERS = [
  ['studios', ofPerson(studioRow)],
  ['posts', ofPerson(writtenRow('postId'))],
  ['questions', ofPerson(writtenRow('questionId'))],
  ['recordings', recordingRow],
  ['songs', asItCame],
  ['players', ofPerson(playerRow)],
  ['data', asItCame],
] as const;

export function toCursorPage<T>(response: PageResponse): CursorPage<T> {
  for (const [field, read] of READERS) {
    const rows = response[field];
    if (!rows) continue;
    return {
      data: rows.map((row) => read(row as Row)) as T[],
      ...(field === 'recordings' && { passages: response.passages ?? [] }),
      nextCursor: response.nextCursor,
    };
  }
  return { data: [] };
}
