import type { ServerCursor } from '@/data/contract/replies';
import { NOTIF_TYPE, type NotificationType } from '@/data/news/contract/notifications';
import type { Vote } from '@/data/works/contract/WorkPostItem';
import { increment } from '@/platform/database/fieldOperations';
import { ServiceError } from '@/platform/ServiceError';
import { getRelation, isBlockBetween, isMember } from '../access/relations';
import type { StoreWrite } from '../database/DocumentStore';
import type { StoredSong, StoredUser, StoredWorkPost, StoredWorkQuestion } from '../records';
import type { Services } from '../Services';
import { notify } from '../triggers/notify';
import type { FunctionHandlers } from './FunctionRegistry';
import { toPage } from './page';

type Kind = 'song_posts' | 'song_questions';
type Written = StoredWorkPost | StoredWorkQuestion;
interface Stored<T extends Written> {
  id: string;
  path: string;
  data: Readonly<T>;
}

const isTrue = (condition: boolean) => Number(condition);

/** Posts about works, comments on them, questions and answers. */
export function workPostFunctions(services: Services): FunctionHandlers {
  const { store, clock } = services;

  /** Searches all works without a `songId`, because votes and deletions don't name theirs. */
  const find = <T extends Written>(kind: Kind, id: string, songId?: string): Stored<T> => {
    const songIds = songId === undefined ? store.all('songs').map((song) => song.id) : [songId];
    for (const each of songIds) {
      const path = `songs/${each}/${kind}/${id}`;
      const data = store.get<T>(path);
      if (data) return { id, path, data };
    }
    throw new ServiceError('not-found', 'This has been removed.');
  };

  const getSong = (songId: string): Readonly<StoredSong> => {
    const song = songId ? store.get<StoredSong>(`songs/${songId}`) : undefined;
    if (!song) throw new ServiceError('not-found', 'This work doesn’t exist.');
    return song;
  };

  const listPage = <T extends Written>(rows: readonly Stored<T>[], cursor: ServerCursor) =>
    toPage(
      rows.filter(({ data }) => isMember(store, data.authorId)),
      ({ id, data }) => [data.timeCreated.getTime(), id],
      cursor,
    );

  const toRow = <T extends Written>({ path, data }: Stored<T>, reader: string) => {
    const author = store.get<StoredUser>(`users/${data.authorId}`);
    const { isBlocked, isRedacted = false } = getRelation(store, reader, data.authorId);
    const vote = store.get<{ vote: Vote }>(`${path}/votes/${reader}`)?.vote;
    return {
      ...data,
      name: author?.name ?? '',
      username: author?.username ?? '',
      avatarUrl: author?.avatarUrl ?? '',
      isTeacher: author?.isTeacher ?? false,
      isFellow: author?.isFellow ?? false,
      isBlocked,
      isRedacted,
      isUpvoted: vote === 1,
      isDownvoted: vote === -1,
    };
  };

  const castVote = (kind: Kind, id: string, uid: string, vote: Vote) => {
    if (![1, 0, -1].includes(vote)) throw new ServiceError('invalid-argument', 'No such vote.');
    const { path } = find(kind, id);
    const own = `${path}/votes/${uid}`;
    const before = store.get<{ vote: Vote }>(own)?.vote;
    store.write([
      vote === 0 ? { kind: 'delete', path: own } : { kind: 'set', path: own, data: { vote } },
      {
        kind: 'update',
        path,
        data: {
          upvoteCount: increment(isTrue(vote === 1) - isTrue(before === 1)),
          downvoteCount: increment(isTrue(vote === -1) - isTrue(before === -1)),
        },
      },
    ]);
    return { vote };
  };

  const deletions = (path: string): StoreWrite[] =>
    [path, ...store.all(`${path}/votes`).map((vote) => vote.path)].map((each) => ({
      kind: 'delete',
      path: each,
    }));

  const checkAuthor = ({ data }: Stored<Written>, uid: string) => {
    if (data.authorId !== uid)
      throw new ServiceError('permission-denied', 'Only its author can delete this.');
  };

  /** Notifies the person who is answered, unless one of the two has blocked the other. */
  const tell = (type: NotificationType, to: string, authorId: string, songId: string) => {
    if (to === authorId || isBlockBetween(store, to, authorId)) return;
    notify(services, to, { type, authorId, itemId: songId, groupName: getSong(songId).name });
  };

  return {
    'http-getSongPosts': ({ songId, parentPostId, questionId, cursor }, uid) => {
      const wanted = store.all<StoredWorkPost>(`songs/${songId}/song_posts`).filter(({ data }) => {
        if (parentPostId !== undefined) return parentPostId !== '' && data.parentPostId === parentPostId;
        if (questionId !== undefined) return questionId !== '' && data.questionId === questionId;
        return data.parentPostId === '';
      });
      const { page, nextCursor } = listPage(wanted, cursor);
      return {
        posts: page.map((post) => {
          const question = post.data.questionId
            ? store.get<StoredWorkQuestion>(`songs/${songId}/song_questions/${post.data.questionId}`)
            : undefined;
          return {
            ...toRow(post, uid),
            postId: post.id,
            ...(question && { question: { body: question.body } }),
          };
        }),
        nextCursor,
      };
    },

    'http-getSongQuestions': ({ songId, cursor }, uid) => {
      const questions = store.all<StoredWorkQuestion>(`songs/${songId}/song_questions`);
      const { page, nextCursor } = listPage(questions, cursor);
      return {
        questions: page.map((question) => ({ ...toRow(question, uid), questionId: question.id })),
        nextCursor,
      };
    },

    'http-postAddSongPost': ({ songId, parentPostId, questionId, ...post }, uid) => {
      getSong(songId);
      if (!post.body.trim() && post.mediaUrls.length === 0) {
        throw new ServiceError('invalid-argument', 'Write something first.');
      }
      const parent = parentPostId ? find<StoredWorkPost>('song_posts', parentPostId, songId) : undefined;
      const question = questionId
        ? find<StoredWorkQuestion>('song_questions', questionId, songId)
        : undefined;
      const postId = store.add(`songs/${songId}/song_posts`, {
        ...post,
        authorId: uid,
        parentPostId,
        questionId,
        isAnswer: question !== undefined,
        timeCreated: clock.date(),
        upvoteCount: 0,
        downvoteCount: 0,
        commentCount: 0,
      } satisfies StoredWorkPost);
      if (parent) {
        store.update(parent.path, { commentCount: increment(1) });
        tell(NOTIF_TYPE.songComment, parent.data.authorId, uid, songId);
      }
      if (question) {
        store.update(question.path, { answerCount: increment(1) });
        tell(NOTIF_TYPE.songAnswer, question.data.authorId, uid, songId);
      }
      return { postId };
    },

    'http-postAddSongQuestion': ({ songId, instrument = 'music', ...question }, uid) => {
      getSong(songId);
      if (!question.body.trim()) throw new ServiceError('invalid-argument', 'Write something first.');
      return store.add(`songs/${songId}/song_questions`, {
        ...question,
        authorId: uid,
        instrument,
        timeCreated: clock.date(),
        upvoteCount: 0,
        downvoteCount: 0,
        answerCount: 0,
      } satisfies StoredWorkQuestion);
    },

    'http-postVoteSongPost': ({ postId, vote }, uid) => castVote('song_posts', postId, uid, vote),
    'http-postVoteSongQuestion': ({ questionId, vote }, uid) =>
      castVote('song_questions', questionId, uid, vote),

    'http-postDeleteSongPost': ({ postId }, uid) => {
      const post = find<StoredWorkPost>('song_posts', postId);
      checkAuthor(post, uid);
      const { parentPostId, questionId } = post.data;
      const songPath = post.path.slice(0, post.path.indexOf('/song_posts/'));
      const counted: [string, string][] = [
        [`${songPath}/song_posts/${parentPostId || 'none'}`, 'commentCount'],
        [`${songPath}/song_questions/${questionId || 'none'}`, 'answerCount'],
      ];
      const comments = store
        .all<StoredWorkPost>(`${songPath}/song_posts`)
        .filter(({ data }) => data.parentPostId === postId);
      store.write([
        ...[post, ...comments].flatMap(({ path }) => deletions(path)),
        ...counted
          .filter(([path]) => store.get(path))
          .map(([path, count]): StoreWrite => ({ kind: 'update', path, data: { [count]: increment(-1) } })),
      ]);
      return {};
    },

    /** The answers stay, as posts about the work. */
    'http-postDeleteSongQuestion': ({ questionId }, uid) => {
      const question = find<StoredWorkQuestion>('song_questions', questionId);
      checkAuthor(question, uid);
      store.write(deletions(question.path));
      return {};
    },
  };
}
