import { ChallengeVersion } from '@/data/challenges/contract/challenges';
import { LIMIT } from '@/data/contract/LIMIT';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import { toInstrument } from '@/data/users/contract/instruments';
import { ServiceError } from '@/platform/ServiceError';
import {
  getBoardFigure,
  getBoardXp,
  getChallengeMember,
  listChallengeMembers,
  type StoredChallenge,
  type StoredChallengeMember,
  toChallengePath,
  toMembersPath,
} from '../challenges/challengeRecords';
import { sendPush } from '../mail/sendPush';
import { tellMessage } from '../mail/tellMessage';
import { toTenths } from '../progress/xpRules';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';
import { toPage } from './page';

type Request<Action> = Extract<ServerRequest<'http-postChallengeAction'>, { action: Action }>;

const SHOWN_FACES = 5;

export function challengeFunctions(services: Services): FunctionHandlers {
  const { store, clock } = services;

  /** Without an id, finds the running challenge or else the next one. */
  const findId = (challengeId?: string) =>
    challengeId ??
    store
      .all<StoredChallenge>('challenges')
      .filter(({ data }) => data.timeEnded > clock.date())
      .sort((a, b) => a.data.timeStarted.getTime() - b.data.timeStarted.getTime())[0]?.id;

  const find = (challengeId?: string) => {
    const id = findId(challengeId);
    const challenge = id === undefined ? undefined : store.get<StoredChallenge>(toChallengePath(id));
    return id !== undefined && challenge ? { ...challenge, id } : undefined;
  };

  const need = (challengeId?: string) => {
    const challenge = find(challengeId);
    if (!challenge) throw new ServiceError('not-found', 'There is no such challenge.');
    return challenge;
  };

  const join = (challengeId: string, uid: string) => {
    const { id, timeEnded, memberCount = 0, memberAvatars = [] } = need(challengeId);
    if (!getChallengeMember(store, id, uid)) {
      if (timeEnded <= clock.date()) throw new ServiceError('failed-precondition', 'This challenge is over.');
      const { instrument, avatarUrl } = store.get<StoredUser>(`users/${uid}`) ?? {};
      const member = {
        authorId: uid,
        tag: toInstrument(instrument),
        isAdmin: false,
        isAlert: false,
        progressMinutes: 0,
        progressXp: 0,
        progressXpByInstrument: {},
        timeCreated: clock.date(),
      } satisfies StoredChallengeMember;
      store.set(`${toMembersPath(id)}/${uid}`, member);
      store.update(toChallengePath(id), {
        memberCount: memberCount + 1,
        memberAvatars: [...(avatarUrl ? [avatarUrl] : []), ...memberAvatars].slice(0, SHOWN_FACES),
      });
      store.update(`users/${uid}`, { currentChallenge: id });
    }
    return { challenge: need(id), self: getChallengeMember(store, id, uid) };
  };

  const setAlert = ({ challengeId, isAlert }: Request<'set-alert'>, uid: string) => {
    if (!getChallengeMember(store, challengeId, uid)) {
      throw new ServiceError('failed-precondition', 'Only members hear of a challenge.');
    }
    store.update(`${toMembersPath(challengeId)}/${uid}`, { isAlert });
    return { self: { isAlert } };
  };

  const getBoard = ({ challengeId, leaderboard, limit, cursor }: Request<'leaderboard'>, uid: string) => {
    const { id, version = ChallengeVersion.SingleLeaderboardMinutes } = need(challengeId);
    const getXp = (member: StoredChallengeMember) => getBoardXp(member, version, leaderboard);
    const getFigure = (member: StoredChallengeMember) => getBoardFigure(member, version, leaderboard);
    const members = listChallengeMembers(store, id).filter((member) => getFigure(member) > 0);
    const placeOf = (member: (typeof members)[number]) => [getFigure(member), member.uid] as const;
    const all = toPage(members, placeOf, undefined, members.length).page;
    const { page, nextCursor } = toPage(members, placeOf, cursor, Math.min(limit, LIMIT.L));
    const ranking = all.findIndex((member) => member.uid === uid) + 1;
    return {
      leaderboard: page.map((member) => {
        const { username } = store.get<StoredUser>(`users/${member.uid}`) ?? {};
        const { authorId, tag, progressMinutes, progressXpByInstrument } = member;
        return {
          authorId,
          uid: member.uid,
          tag,
          progressMinutes,
          progressXpByInstrument,
          progressXp: toTenths(getXp(member)),
          ...(username && { username }),
        };
      }),
      totalXp: toTenths(members.reduce((sum, member) => sum + getXp(member), 0)),
      ...(ranking > 0 && { ranking }),
      nextCursor,
    };
  };

  const getMembers = ({ challengeId, instrument, limit, cursor }: Request<'members'>) => {
    const { page, nextCursor } = toPage(
      listChallengeMembers(store, need(challengeId).id).filter(({ tag }) => tag === instrument),
      ({ timeCreated, uid }) => [timeCreated.getTime(), uid],
      cursor,
      Math.min(limit, LIMIT.L),
    );
    return {
      members: page.map(({ authorId, uid, tag, isAdmin }) => ({ authorId, uid, tag, isAdmin })),
      nextCursor,
    };
  };

  return {
    'http-postChallengeAction': (request, uid) => {
      switch (request.action) {
        case 'join':
          return join(request.challengeId, uid);
        case 'set-alert':
          return setAlert(request, uid);
        case 'leaderboard':
          return getBoard(request, uid);
        case 'members':
          return getMembers(request);
        default: {
          const challenge = find(request.challengeId);
          if (!challenge) return {};
          return { challenge, self: getChallengeMember(store, challenge.id, uid) ?? null };
        }
      }
    },

    /** The sender's name and role come from the stored records, not from the request. */
    'http-pushChallengeMessage': ({ challengeId, message }, uid) => {
      if (!getChallengeMember(store, challengeId, uid)?.isAdmin) {
        throw new ServiceError('permission-denied', 'Only the organisers write to everybody.');
      }
      const { name = '' } = store.get<StoredUser>(`users/${uid}`) ?? {};
      for (const member of listChallengeMembers(store, challengeId)) {
        if (!member.isAlert) continue;
        const push = {
          title: need(challengeId).name ?? 'Virel',
          body: tellMessage(name, message),
          deepLink: `virel://challenges/${challengeId}/highlights`,
        };
        sendPush(services, { from: uid, to: member.uid }, push);
      }
      return {};
    },
  };
}
