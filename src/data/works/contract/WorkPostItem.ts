import type { Stored } from '@/data/contract/storedValues';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { type Instant, toDate } from '@/format/dates';

/** Upvote, no vote or downvote. */
export type Vote = 1 | 0 | -1;

type Author = Pick<
  PublicUser,
  'name' | 'username' | 'avatarUrl' | 'isTeacher' | 'isFellow' | 'isRedacted' | 'isBlocked'
>;

interface Written {
  id: string;
  timeCreated: Date;
  tags: string[];
  mediaUrls: string[];
  instrument: string;
  /** Missing if the author couldn't be fetched. */
  author?: Author & { uid: string };
  body?: string;
  upvoteCount: number;
  downvoteCount: number;
  /** The signed-in user's own vote. */
  isUpvoted?: boolean;
  isDownvoted?: boolean;
  /** The post or question was withdrawn. */
  isRedacted?: boolean;
  isBlocked?: boolean;
}

/** A post about a work, a comment on one, or an answer to a question. */
export interface WorkPostItem extends Written {
  commentCount: number;
  isAnswer?: boolean;
  questionId?: string;
  /** The question that this post answers. */
  question?: { body?: string };
}

/** Upvoting a question bookmarks it, downvoting hides it. */
export interface WorkQuestionItem extends Written {
  questionId: string;
  answerCount: number;
}

type Sent<Item extends Written> = Partial<Omit<Item, 'id' | 'timeCreated' | 'author'>> &
  Author & {
    authorId: string;
    timeCreated?: Instant;
  };

export interface SentWorkPost extends Sent<WorkPostItem> {
  postId: string;
}

export interface SentWorkQuestion extends Sent<WorkQuestionItem> {
  questionId: string;
}

/** Applies the user's new vote, which replaces an earlier one. */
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

/** Adds defaults for fields that aren't stored or sent. */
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
