import type { Stored } from '@/data/contract/Stored';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { type Instant, toDate } from '@/format/dates';

/** Up, none or down. */
export type Vote = 1 | 0 | -1;

type Author = Pick<
  PublicUser,
  'name' | 'username' | 'avatarUrl' | 'isTeacher' | 'isFellow' | 'isRedacted' | 'isBlocked'
>;

interface Written {
  id: string;
  timeCreated: Date;
  tags: string[];
  /** Addresses of the pictures. */
  mediaUrls: string[];
  instrument: string;
  /** Missing while the author can't be looked up. */
  author?: Author & { uid: string };
  body?: string;
  upvoteCount: number;
  downvoteCount: number;
  /** The signed-in user's own vote. */
  isUpvoted?: boolean;
  isDownvoted?: boolean;
  /** Withdrawn. */
  isRedacted?: boolean;
  isBlocked?: boolean;
}

/** A post about a work, a comment on one, or an answer to a question. */
export interface WorkPostItem extends Written {
  commentCount: number;
  isAnswer?: boolean;
  questionId?: string;
  /** The question that the post answers. */
  question?: { body?: string };
}

/** An up vote on a question is a bookmark, a down vote hides it. */
export interface WorkQuestionItem extends Written {
  questionId: string;
  answerCount: number;
}

type Sent<Item extends Written> = Partial<Omit<Item, 'id' | 'timeCreated' | 'author'>> &
  Author & { authorId: string; timeCreated?: Instant };

export interface SentWorkPost extends Sent<WorkPostItem> {
  postId: string;
}

export interface SentWorkQuestion extends Sent<WorkQuestionItem> {
  questionId: string;
}

/** The record once the backend has accepted the user's vote in the earlier one's place. */
export function withVote<Item extends Written>(item: Item, vote: Vote): Item {
  const { isUpvoted = false, isDownvoted = false, upvoteCount, downvoteCount } = item;
  return {
    ...item,
    isUpvoted: vote === 1,
    isDownvoted: vote === -1,
    upvoteCount: upvoteCount + Number(vote === 1) - Number(isUpvoted),
    downvoteCount: downvoteCount + Number(vote === -1) - Number(isDownvoted),
  };
}

/** What a post or a question has even where it isn't stored or sent. */
export function toWritten(row: object) {
  const written = row as Stored<Omit<WorkPostItem & WorkQuestionItem, 'timeCreated'>> & {
    timeCreated?: Instant;
  };
  return {
    ...row,
    tags: written.tags ?? [],
    mediaUrls: written.mediaUrls ?? [],
    instrument: written.instrument ?? 'music',
    timeCreated: toDate(written.timeCreated) ?? new Date(),
    upvoteCount: written.upvoteCount ?? 0,
    downvoteCount: written.downvoteCount ?? 0,
    commentCount: written.commentCount ?? 0,
    answerCount: written.answerCount ?? 0,
  };
}
