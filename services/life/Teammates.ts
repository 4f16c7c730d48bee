import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { QuestTeamResult } from '@/data/quests/contract/Quest';
import { errorText } from '../errorText';
import { findCurrentTeam, listTeams, readQuest, type Team } from '../quests/teams';
import type { Random } from '../random';
import type { Services } from '../Services';
import { onWritten } from '../triggers/onWritten';
import type { Actors } from './Actors';
import { makeSmallTalk, TALKERS } from './smallTalk';

const SECOND = 1000;
/** The chance per beat: a missing member joins within a minute or so. */
const JOIN_CHANCE = 0.2;
const ANSWER_CHANCE = 0.8;
const HEART_CHANCE = 0.4;
const NEWS_CHANCE = 0.03;

/** Seeded people accept invitations, fill up waiting teams, and chat with their team. */
export class Teammates {
  private readonly talk: ReturnType<typeof makeSmallTalk>;

  constructor(
    private readonly services: Services,
    private readonly actors: Actors,
    private readonly random: Random,
  ) {
    this.talk = makeSmallTalk(random);
    onWritten(services, 'channels/*/messages', ({ ids: [channel = '', id = ''], before, after }) => {
      const [kind, teamId = ''] = channel.split('.');
      if (before || !after || kind !== 'chatroom' || actors.isFree(String(after.uuid))) return;
      const { body = '', parentId } = after.message as { body?: string; parentId?: string };
      if (after.customMessageType === 'chat') this.answer(teamId, id, body, parentId);
    });
  }

  /** Only acts for teams that a signed-in person belongs to. */
  beat(): void {
    const { store } = this.services;
    const teams = listTeams(store).filter(
      ({ data }) => !data.isEnded && data.members.some((uid) => !this.actors.isFree(uid)),
    );
    for (const team of teams) {
      if (!team.data.timeStarted) this.complete(team);
      else if (team.data.isStarted && this.random.isLikely(NEWS_CHANCE)) {
        const [uid] = this.random.sample(this.findMates(team.data.members), 1);
        if (uid) this.write(uid, team.id, this.talk.getNews());
      }
    }
  }

  private findMates = (uids: readonly string[]): string[] =>
    uids.filter((uid) => TALKERS.includes(uid) && this.actors.isFree(uid));

  private complete({ id: teamId, data }: Team) {
    const { store, clock } = this.services;
    const { questId, members, invites, timeReservationEnded } = data;
    if (!this.random.isLikely(JOIN_CHANCE)) return;
    const isIdle = (uid: string) => !findCurrentTeam(store, uid);
    const [invited] = this.findMates(invites.map(({ inviteeId }) => inviteeId)).filter(isIdle);
    const isReserved = timeReservationEnded && timeReservationEnded > clock.date();
    if (isReserved && invited) void this.ask(invited, { action: 'join', questId, teamId });
    if (isReserved || members.length >= readQuest(store, questId).minMembers) return;
    const [stranger] = this.random.sample(this.findMates(TALKERS).filter(isIdle), 1);
    if (stranger) void this.ask(stranger, { action: 'join', questId });
  }

  private answer(teamId: string, messageId: string, body: string, parentId?: string) {
    const { store, clock } = this.services;
    const mates = this.findMates(store.all(`quest_teams/${teamId}/chat_members`).map(({ id }) => id));
    const [writer, friend] = this.random.sample(mates, 2);
    if (friend && this.random.isLikely(HEART_CHANCE)) {
      clock.after(this.random.between(2, 9) * SECOND, () => {
        void this.chat(friend, teamId, { action: 'add-reaction', messageId, value: '❤️' });
      });
    }
    if (!writer || !this.random.isLikely(ANSWER_CHANCE)) return;
    const text = this.talk.getAnswer(body);
    clock.after(this.random.between(1, 4) * SECOND, () => this.write(writer, teamId, text, parentId));
  }

  /** Shows as typing first, for a time that suits the length of the text. */
  private write(uid: string, teamId: string, body: string, parentId?: string) {
    const { clock, channels } = this.services;
    const type = (customMessageType: string) =>
      channels.signal(uid, { channel: `chatroom.typing.${teamId}`, message: {}, customMessageType });
    type('typing-start');
    clock.after((2 + body.length / 20) * SECOND, () => {
      type('typing-stop');
      void this.chat(uid, teamId, { action: 'send-message', body, ...(parentId && { parentId }) });
    });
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
