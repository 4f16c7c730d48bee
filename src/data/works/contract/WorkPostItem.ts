import type { Instant } from '@/data/format/Instant';
import type { PublicUser } from '@/data/users/contract/PublicUser';

type Author = Pick<
  PublicUser,
  'name' | 'username' | 'avatarUrl' | 'isTeacher' | 'isFellow' | 'isRedacted' | 'isBlocked'
>;

interface Votes {
  upvoteCount?: number;
  downvoteCount?: number;
  /** The signed-in user's own vote. */
  isUpvoted?: boolean;
  isDownvoted?: boolean;
}

interface Written {
  id: string;
  timeCreated: Date;
  tags: string[];
  /** Addresses of the pictures. */
  mediaUrls: string[];
  instrument: string;
  author: Author & { uid: string };
}

interface SentWritten extends Author {
  authorId: string;
  timeCreated?: Instant;
  tags?: string[];
  mediaUrls?: string[];
  instrument?: string;
}

interface PostFields extends Votes {
  body?: string;
  commentCount?: number;
  isAnswer?: boolean;
  questionId?: string;
  /** The question that the post answers. */
  question?: { body: string };
}

interface QuestionFields extends Votes {
  body?: string;
  questionId: string;
  answerCount?: number;
}

/** A post about a work, a comment on one, or an answer to a question. */
export interface WorkPostItem extends Written, PostFields {
  /** Withdrawn. */
  isRedacted?: boolean;
}
export interface SentWorkPost extends SentWritten, PostFields {
  postId: string;
}

export interface SentWorkQuestion extends SentWritten, QuestionFields {}
