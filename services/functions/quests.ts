/*
 * Handles the quest requests, which arrive at one handler and are told apart by their action.
 * Creating and joining lead to a team id, from which toResult reads the stored team again, so the
 * reply shows the state after the writes. A user can be in one current team at a time, and create
 * and join check this before they call form or enter, which check nothing themselves. Activities
 * and the quest history share the paging of toPage.
 */
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import type { QuestHistoryItem, QuestTeamResult } from '@/data/quests/contract/Quest';
import { type QuestActivity, QuestActivityType } from '@/data/quests/contract/QuestActivity';
import type { QuestHistoryFilter } from '@/data/quests/contract/QuestFunctions';
import { ActivityReactionEmoji } from '@/data/quests/contract/quests';
import { MINUTE } from '@/format/durations';
import { arrayRemove, arrayUnion } from '@/platform/database/fieldOperations';
import { ServiceError } from '@/platform/ServiceError';
import { isBlockBetween } from '../access/relations';
import { enterChatroom, getChatroomAccess } from '../quests/chatroom';
import { noteActivity, type StoredActivity } from '../quests/countActivities';
import { leaveTeam } from '../quests/leaveTeam';
import {
  findCurrentTeam,
  listInvites,
  listTeams,
  readQuest,
  readTeam,
  type StoredTeam,
  type Team,
  toQuestTeam,
  toTeamPath,
} from '../quests/teams';
import { tellMember } from '../quests/tellMember';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';
import { toPage } from './page';

/**
 * Picks the one request out of the union that has the given action, so each helper sees just its
 * own fields.
 */
type Request<Action extends string> = Extract<ServerRequest<'http-postQuestAction'>, { action: Action }>;

/**
 * Throws, so nothing after a call runs. Refusals therefore belong before the first write, or half
 * of a change would remain.
 */
const refuse = (text: string): never => {
  throw new ServiceError('failed-precondition', text);
};

/** Each action checks and writes without awaiting in between, so that no place is given away twice. */
export function questFunctions(services: Services): FunctionHandlers {
  const { store, clock } = services;

  const toResult = (teamId: string | undefined, uid: string): QuestTeamResult => {
    // No team is a normal answer and gives an empty object, not an error.
    if (!teamId) return {};
    const team = readTeam(store, teamId);
    const chatroomAccess = getChatroomAccess(services, teamId, uid);
    return {
      team: toQuestTeam(store, teamId, team),
      ...(chatroomAccess && { chatroomAccess }),
      ...(team.members.includes(uid) && {
        member: { isNotificationsEnabled: !team.muted?.includes(uid) },
      }),
    };
  };

  // Starts a team with the user as its only member. The caller has to make sure that they aren't
  // in another one.
  const form = (questId: string, uid: string, fields: Partial<StoredTeam> = {}): string => {
    // Goals are numbered from 1 in the order of the objectives: two of them give "goal-1" and
    // "goal-2", each with a current value of 0.
    const progress = readQuest(store, questId).objectives.map((objective, index) => [
      `goal-${index + 1}`,
      { ...objective, current: 0 },
    ]);
    const team: StoredTeam = {
      questId,
      members: [uid],
      invites: [],
      isEnded: false,
      timeJoined: clock.date(),
      progress: Object.fromEntries(progress),
      ...fields,
    };
    const teamId = store.add('quest_teams', { ...team });
    enterChatroom(store, teamId, uid);
    noteActivity(services, teamId, uid, QuestActivityType.TeamJoin);
    return teamId;
  };

  const isReserved = ({ timeReservationEnded }: StoredTeam) =>
    timeReservationEnded !== undefined && timeReservationEnded > clock.date();

  const enter = (teamId: string, uid: string) => {
    // Read before the update, so members doesn't contain the newcomer yet.
    const team = readTeam(store, teamId);
    const { members } = team;
    const invites = listInvites(store, team);
    const now = clock.date();
    // The newcomer is counted separately. If A and B are invited and A is a member, all are in
    // once B enters, and the reservation ends early so that other people can fill the remaining
    // places.
    const areAllIn = invites.every(({ inviteeId }) => inviteeId === uid || members.includes(inviteeId));
    enterChatroom(store, teamId, uid);
    noteActivity(services, teamId, uid, QuestActivityType.TeamJoin);
    store.update(toTeamPath(teamId), {
      members: arrayUnion(uid),
      timeJoined: now,
      ...(isReserved(team) && areAllIn && { timeReservationEnded: now }),
    });
    // People who were placed in an open team without an invitation have no inviter to tell.
    const inviter = invites.find(({ inviteeId }) => inviteeId === uid)?.inviterId;
    if (inviter) {
      tellMember(services, inviter, { type: NOTIF_TYPE.questInviteAccepted, authorId: uid, teamId });
    }
  };

  /** Passes over teams that wait for invited friends, since that can take weeks. */
  const findOpenTeam = (questId: string, uid: string): Team | undefined => {
    const { maxMembers } = readQuest(store, questId);
    // Takes the first team that fits. A team with any start time is passed over, even if that time
    // is still to come, and so is one with a block between the user and any member.
    return listTeams(store).find(
      ({ data }) =>
        data.questId === questId &&
        !data.isEnded &&
        !data.timeStarted &&
        !isReserved(data) &&
        data.members.length < maxMembers &&
        !data.members.some((member) => isBlockBetween(store, uid, member)),
    );
  };

  const create = ({ questId, invitees }: Request<'create'>, uid: string) => {
    if (findCurrentTeam(store, uid)) refuse('You can only join one quest team at a time.');
    const { maxInvites, reservationDurationMinutes } = readQuest(store, questId);
    const friends = store.all(`users/${uid}/friends`).map(({ id }) => id);
    // Repeated ids are dropped before counting, so "a", "a", "b" uses two invitations and each
    // friend is told once.
    const invited = [...new Set(invitees)];
    if (invited.length > maxInvites) refuse(`You can only invite up to ${maxInvites} friends.`);
    if (!invited.every((id) => friends.includes(id))) refuse('You can only invite your friends.');
    const teamId = form(questId, uid, {
      invites: invited.map((inviteeId) => ({ inviteeId, inviterId: uid })),
      timeReservationEnded: new Date(clock.now() + reservationDurationMinutes * MINUTE),
    });
    // The friends are told after the team is stored, because the notification needs its id.
    for (const friend of invited) {
      tellMember(services, friend, { type: NOTIF_TYPE.questInviteReceived, authorId: uid, teamId });
    }
    return teamId;
  };

  const join = ({ questId, teamId }: Request<'join'>, uid: string): string => {
    const current = findCurrentTeam(store, uid);
    // Joining the same team again returns it unchanged, so a repeated request does no harm. Any
    // other current team leads to a refusal, even if the request names no team.
    if (current && current.id === teamId) return current.id;
    if (current) refuse('You can only join one quest team at a time.');
    if (!teamId) {
      const open = findOpenTeam(questId, uid);
      // A team formed here has no reservation, so the next person without an invitation can be
      // placed in it at once.
      if (!open) return form(questId, uid);
      enter(open.id, uid);
      return open.id;
    }
    const team = readTeam(store, teamId);
    if (!listInvites(store, team).some(({ inviteeId }) => inviteeId === uid))
      refuse('You need an invitation to this team.');
    // Unlike the search for an open team, an invitation still holds when a start time is set but
    // lies in the future.
    if (team.isEnded || (team.timeStarted && team.timeStarted <= clock.date())) {
      refuse('Your invitation has expired.');
    }
    // The limit comes from the quest that the team is on, not from the questId in the request.
    if (team.members.length >= readQuest(store, team.questId).maxMembers) {
      refuse('This team is already at max capacity.');
    }
    enter(teamId, uid);
    return teamId;
  };

  const checkMember = (teamId: string, uid: string) => {
    if (!readTeam(store, teamId).members.includes(uid)) {
      throw new ServiceError('permission-denied', 'Only the team’s members see this.');
    }
  };

  const findActivities = ({ teamId, cursor, limit }: Request<'activities'>, uid: string) => {
    checkMember(teamId, uid);
    const { page, nextCursor } = toPage(
      store.all<StoredActivity>(`${toTeamPath(teamId)}/activities`),
      ({ id, data }) => [data.timeCreated.getTime(), id],
      cursor,
      limit,
    );
    return { data: page.map(({ id, data }): QuestActivity => ({ ...data, id, teamId })), nextCursor };
  };

  const clap = ({ teamId, activityId }: Request<'add-activity-reaction'>, uid: string) => {
    checkMember(teamId, uid);
    const path = `${toTeamPath(teamId)}/activities/${activityId}`;
    const activity = store.get<StoredActivity>(path);
    if (!activity) throw new ServiceError('not-found', 'There is no such activity.');
    if (activity.userId === uid) refuse('Others clap for you.');
    const claps = activity.reactions?.[ActivityReactionEmoji.Clap] ?? [];
    // A second clap by the same person keeps the reactions as they are. A first one is added to a
    // copy, which also preserves the other kinds of reaction.
    const reactions = claps.some(({ userId }) => userId === uid)
      ? (activity.reactions ?? {})
      : {
          ...activity.reactions,
          [ActivityReactionEmoji.Clap]: [...claps, { userId: uid, timeCreated: clock.date() }],
        };
    store.update(path, { reactions });
    return { activity: { ...activity, reactions, id: activityId, teamId } };
  };

  const findHistory = ({ userId = 'current-user', questId, endReason }: QuestHistoryFilter, uid: string) => {
    const member = userId === 'current-user' ? uid : userId;
    // Teams that haven't ended are included as well, unless the filter asks for an endReason.
    return listTeams(store).filter(
      ({ data }) =>
        data.members.includes(member) &&
        (!questId || data.questId === questId) &&
        (!endReason || data.endReason === endReason),
    );
  };

  const toHistoryItem = ({ id, data }: Team): QuestHistoryItem => {
    const { questId, members, timeStarted, timeEnded, isEnded, endReason } = data;
    return {
      id,
      quest: readQuest(store, questId),
      members,
      ...(timeStarted && { timeStarted }),
      ...(isEnded && { timeEnded, endReason }),
    };
  };

  return {
    'http-postQuestAction': (request, uid) => {
      switch (request.action) {
        case 'get':
          // Without a team id this falls back to the user's current team, and if there is none the
          // reply is empty.
          return toResult(request.teamId ?? findCurrentTeam(store, uid)?.id, uid);
        case 'create':
          return toResult(create(request, uid), uid);
        case 'join':
          return toResult(join(request, uid), uid);
        case 'leave':
          leaveTeam(services, uid);
          return {};
        case 'update-notifications-enabled': {
          const { teamId, isNotificationsEnabled } = request;
          checkMember(teamId, uid);
          store.update(toTeamPath(teamId), {
            muted: isNotificationsEnabled ? arrayRemove(uid) : arrayUnion(uid),
          });
          return toResult(teamId, uid);
        }
        case 'list-all':
          return {
            data: store
              .find({ collection: 'quests', orderBy: [['questDurationMinutes', 'asc']] })
              .map(({ id }) => ({
                ...readQuest(store, id),
                activeTeamCount: listTeams(store).filter(({ data }) => data.questId === id && !data.isEnded)
                  .length,
              })),
          };
        case 'activities':
          return findActivities(request, uid);
        case 'add-activity-reaction':
          return clap(request, uid);
        case 'user-history': {
          const { page, nextCursor } = toPage(
            findHistory(request, uid),
            ({ id, data }) => [(data.timeStarted ?? data.timeJoined).getTime(), id],
            request.cursor,
            request.limit,
          );
          return { data: page.map(toHistoryItem), nextCursor };
        }
        case 'get-user-history-count':
          // Uses the same filter as the history pages, so the count covers all pages together,
          // running teams included.
          return { totalQuestCount: findHistory(request, uid).length };
      }
    },
  };
}
