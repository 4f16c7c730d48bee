import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { QuestTeamResult } from '@/data/quests/contract/Quest';
import { errorText } from '../errorText';
import { findCurrentTeam, listTeams, readQuest, type Team } from '../quests/teams';
import type { Random } from '../random';
import type { Services } from '../Services';
import { onWritten } from '../triggers/onWritten';
import type { Actors } from './Actors';
import type { SmallTalk } from './SmallTalk';

/** The chance per beat: a missing member joins within a minute or so. */
const JOIN_CHANCE = 0.2;

/** Seeded people accept invitations, fill up waiting teams, and chat with their team. */
export class Teammates {
  constructor(
    private readonly services: Services,
    private readonly actors: Actors,
    private readonly talk: SmallTalk,
    private readonly random: Random,
  ) {
    onWritten(services, 'channels/*/messages', ({ ids: [channel = '', id = ''], before, after }) => {
      const [kind, teamId = ''] = channel.split('.');
      if (before || !after || kind !== 'chatroom' || !services.accounts.isSignedIn(String(after.uuid)))
        return;
      const { body = '', parentId } = after.message as { body?: string; parentId?: string };
      if (after.customMessageType === 'chat') this.answer(teamId, id, body, parentId);
    });
  }

  /** Only acts for teams that a signed-in person belongs to. */
  beat(): void {
    const { store, accounts } = this.services;
    const teams = listTeams(store).filter(
      ({ data }) => !data.isEnded && data.members.some((uid) => accounts.isSignedIn(uid)),
    );
    for (const team of teams) {
      if (!team.data.timeStarted) this.complete(team);
      else if (team.data.isStarted && this.talk.hasNews(team.id)) {
        this.talk.begin(this.findMates(team.data.members), this.enter(team.id));
      }
    }
  }

  private findMates(uids: readonly string[]): string[] {
    const awake = this.actors.findAwake().map(({ uid }) => uid);
    return uids.filter((uid) => awake.includes(uid));
  }

  private complete({ id: teamId, data }: Team) {
    const { store, clock } = this.services;
    const { questId, members, invites, timeReservationEnded } = data;
    if (!this.random.isLikely(JOIN_CHANCE)) return;
    const isIdle = (uid: string) => !findCurrentTeam(store, uid);
    const [invited] = this.findMates(invites.map(({ inviteeId }) => inviteeId)).filter(isIdle);
    const isReserved = timeReservationEnded && timeReservationEnded > clock.date();
    if (isReserved && invited) void this.ask(invited, { action: 'join', questId, teamId });
    if (isReserved || members.length >= readQuest(store, questId).minMembers) return;
    const idle = this.actors.findAwake().filter(({ uid }) => isIdle(uid));
    const [stranger] = this.random.sample(idle, 1);
    if (stranger) void this.ask(stranger.uid, { action: 'join', questId });
  }

  private answer(teamId: string, messageId: string, body: string, parentId?: string) {
    const members = this.services.store.all(`quest_teams/${teamId}/chat_members`).map(({ id }) => id);
    this.talk.answer(this.findMates(members), body, {
      ...this.enter(teamId, parentId),
      like: (uid) => void this.chat(uid, teamId, { action: 'add-reaction', messageId, value: '❤️' }),
    });
  }

  private enter(teamId: string, parentId?: string) {
    const signal = (uid: string, customMessageType: string) =>
      this.services.channels.signal(uid, {
        channel: `chatroom.typing.${teamId}`,
        message: {},
        customMessageType,
      });
    return {
      startTyping: (uid: string) => signal(uid, 'typing-start'),
      send: (uid: string, body: string) => {
        signal(uid, 'typing-stop');
        void this.chat(uid, teamId, { action: 'send-message', body, ...(parentId && { parentId }) });
      },
    };
  }

  private ask(uid: string, request: ServerRequest<'http-postQuestAction'>) {
    return this.services.functions
      .call('http-postQuestAction', request, uid)
      .catch((error) => this.services.log(errorText(error))) as Promise<QuestTeamResult | undefined>;
  }

  private async chat(uid: string, teamId: string, action: { action: string } & Record<string, string>) {
    const access = (await this.ask(uid, { action: 'get', teamId }))?.chatroomAccess;
    if (!access?.permissions.canWrite) return;
    await this.services.functions
      .call('http-postChatroomAction', { ...action, chatroomId: teamId, token: access.token }, uid)
      .catch((error) => this.services.log(errorText(error)));
  }
}
