import { makeApiCall } from '@/data/calls/makeApiCall';

interface NewPost {
  body: string;
  /** Of a comment: the post that it answers. */
  parentPostId?: string | null;
  /** Of an answer. */
  questionId?: string | null;
  mediaUrls?: string[] | null;
  relatedWorks?: string[] | null;
  tags?: string[] | null;
  instrument?: string | null;
}

export const postAddSongPost = (post: NewPost, songId: string) =>
  makeApiCall(
    'http-postAddSongPost',
    {
      body: post.body,
      songId,
      parentPostId: post.parentPostId ?? '',
      questionId: post.questionId ?? '',
      mediaUrls: post.mediaUrls ?? [],
      relatedWorks: post.relatedWorks ?? [],
      tags: post.tags ?? [],
      instrument: post.instrument ?? 'music',
    },
    'Unable to add song post',
  );
