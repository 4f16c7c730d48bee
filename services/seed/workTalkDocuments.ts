/*
 * Flattens the conversations of WORK_TALK into documents under each song, and then derives
 * notifications from the result. Answers, comments and free posts share one collection and are
 * told apart by parentPostId and questionId. The notifications come last because they look up the
 * author of what was answered in the finished map. Dates are reckoned from the time passed in.
 */
import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import { DAY, HOUR } from '@/format/durations';
import type { StoredWorkPost, StoredWorkQuestion } from '../records';
import { makePastNotification } from './news';
import type { Documents } from './SeedData';
import { WORKS } from './works';
import { type TalkPost, WORK_TALK } from './workTalk';

/** Notifications for the people who were answered. */
function makeNews(talk: Documents, now: Date): Documents {
  const news = Object.entries(talk).map(([path, data]) => {
    // The second segment of a path is the work and the fourth the post or question:
    // "songs/x/song_posts/y" gives x and y. Vote paths are longer and yield the same two.
    const [, workId = '', , id = ''] = path.split('/');
    const { authorId, timeCreated: time, parentPostId, questionId } = data as unknown as StoredWorkPost;
    const answered = parentPostId ? `song_posts/${parentPostId}` : `song_questions/${questionId}`;
    const uid = talk[`songs/${workId}/${answered}`]?.authorId as string | undefined;
    // This also sorts out what isn't a reply. Votes, questions and free posts name no parent or
    // question, so the lookup above finds no author. People who reply to themselves get no news
    // either.
    if (!uid || uid === authorId) return {};
    const type = parentPostId ? NOTIF_TYPE.songComment : NOTIF_TYPE.songAnswer;
    const groupName = WORKS.find((work) => work.id === workId)?.name ?? '';
    return makePastNotification(uid, { id, type, authorId, time, itemId: workId, groupName }, now);
  });
  return Object.assign({}, ...news);
}

/** Posts, comments, questions and answers, with a document for each of their votes. */
export function makeWorkTalkDocuments(now: Date): Documents {
  const documents: Documents = {};

  // The uid is the document's key, which allows one vote per person. The default covers talk
  // without upvotes.
  const addVotes = (path: string, uids: readonly string[] = []) => {
    for (const uid of uids) documents[`${path}/votes/${uid}`] = { vote: 1 };
  };

  // Serves both free posts and answers: an empty questionId marks a free post, and isAnswer
  // follows from it.
  const addPost = (songPath: string, id: string, post: TalkPost, questionId = '') => {
    const { uid, body, tags, pictures = 0, comments = [], upvotes, instrument = 'music' } = post;
    const path = `${songPath}/song_posts/${id}`;
    const time = now.getTime() - post.daysAgo * DAY;
    const written: StoredWorkPost = {
      authorId: uid,
      body,
      instrument,
      tags: [...tags],
      mediaUrls: Array.from({ length: pictures }, (_, index) => `/pictures/scores/${id}-${index + 1}.svg`),
      relatedWorks: [],
      parentPostId: '',
      questionId,
      isAnswer: questionId !== '',
      timeCreated: new Date(time),
      upvoteCount: upvotes?.length ?? 0,
      downvoteCount: 0,
      commentCount: comments.length,
    };
    documents[path] = { ...written };
    addVotes(path, upvotes);
    for (const [index, comment] of comments.entries()) {
      // Starts from the post and overrides what differs. The empty questionId matters even below
      // an answer: a comment belongs to its post through parentPostId and must not pass for
      // another answer.
      const answer: StoredWorkPost = {
        ...written,
        authorId: comment.uid,
        body: comment.body,
        instrument: 'music',
        tags: [],
        mediaUrls: [],
        upvoteCount: 0,
        commentCount: 0,
        parentPostId: id,
        questionId: '',
        isAnswer: false,
        timeCreated: new Date(time + (index + 1) * HOUR),
      };
      // The number in the id starts at 1, as does the hour added to the date: the second comment
      // ends in -comment-2 and is dated two hours after the post.
      documents[`${songPath}/song_posts/${id}-comment-${index + 1}`] = { ...answer };
    }
  };

  for (const { workId, questions = [], posts = [] } of WORK_TALK) {
    const songPath = `songs/${workId}`;
    for (const [index, post] of posts.entries()) addPost(songPath, `${workId}-post-${index + 1}`, post);
    for (const [index, { uid, body, daysAgo, instrument, upvotes, answers = [] }] of questions.entries()) {
      const id = `${workId}-question-${index + 1}`;
      const question: StoredWorkQuestion = {
        authorId: uid,
        body,
        instrument: instrument ?? 'music',
        timeCreated: new Date(now.getTime() - daysAgo * DAY),
        upvoteCount: upvotes?.length ?? 0,
        downvoteCount: 0,
        answerCount: answers.length,
      };
      documents[`${songPath}/song_questions/${id}`] = { ...question };
      addVotes(`${songPath}/song_questions/${id}`, upvotes);
      // An answer is stored beside the free posts, not below its question. Its id extends the
      // question's, for example "x-question-1-answer-2", so it can't clash with "x-post-2".
      for (const [place, answer] of answers.entries()) {
        addPost(songPath, `${id}-answer-${place + 1}`, answer, id);
      }
    }
  }
  // The spread puts the notifications in the same map under paths that makePastNotification
  // chooses.
  return { ...documents, ...makeNews(documents, now) };
}
