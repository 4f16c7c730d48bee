import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { type GroupMessage, makeTypingSignal, toStoredMessage } from '@/data/groups/contract/GroupMessage';
import { makeId } from '../database/DocumentStore';
import { errorText } from '../errorText';
import type { Random } from '../random';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { onWritten } from '../triggers/onWritten';
import type { Actors } from './Actors';
import { makeSmallTalk, TALKERS } from './smallTalk';

const SECOND = 1000;
const ANSWER_CHANCE = 0.8;
const LIKE_CHANCE = 0.5;
/** The chance per beat, which makes for something new every few minutes. */
const NEWS_CHANCE = 0.06;

/** Seeded group members reply to signed-in people, and sometimes write something of their own. */
export class Chatters {
  private readonly talk: ReturnType<typeof makeSmallTalk>;

  constructor(
    private readonly services: Services,
    private readonly actors: Actors,
    private readonly random: Random,
  ) {
    this.talk = makeSmallTalk(random);
    onWritten(services, 'groups/*/group_messages', ({ ids: [groupId = '', id = ''], before, after }) => {
      if (!before && after && !actors.isFree(String(after.uid))) this.answer(groupId, id, String(after.body));
    });
  }

  /** Only writes in groups that a signed-in person belongs to. */
  beat(): void {
    if (!this.random.isLikely(NEWS_CHANCE)) return;
    const { store } = this.services;
    const groups = store
      .all('groups')
      .filter(({ id }) =>
        store.all(`groups/${id}/group_members`).some((member) => !this.actors.isFree(member.id)),
      );
    if (groups.length === 0) return;
    const { id } = this.random.pick(groups);
    const [uid] = this.random.sample(this.findChatters(id), 1);
    if (uid) this.write(uid, id, this.talk.getNews());
  }

  private findChatters(groupId: string): string[] {
    return this.services.store
      .all(`groups/${groupId}/group_members`)
      .map(({ id }) => id)
      .filter((uid) => TALKERS.includes(uid) && this.actors.isFree(uid));
  }

  private answer(groupId: string, messageId: string, body: string) {
    const { clock } = this.services;
    const [writer, friend] = this.random.sample(this.findChatters(groupId), 2);
    if (friend && this.random.isLikely(LIKE_CHANCE)) {
      clock.after(this.random.between(2, 9) * SECOND, () => this.like(friend, groupId, messageId));
    }
    if (!writer || !this.random.isLikely(ANSWER_CHANCE)) return;
    const text = this.talk.getAnswer(body);
    clock.after(this.random.between(1, 4) * SECOND, () => this.write(writer, groupId, text));
  }

  /** Shows as typing first, for a time that suits the length of the text. */
  private write(uid: string, groupId: string, body: string) {
    const { store, clock, channels } = this.services;
    const user = store.get<StoredUser>(`users/${uid}`);
    if (!user) return;
    const channel = `group.${groupId}`;
    channels.signal(uid, { channel, message: makeTypingSignal(user.name, 'TYPING_START') });
    clock.after((2 + body.length / 20) * SECOND, () => {
      const id = makeId();
      const message: GroupMessage = {
        ...{ type: 'MESSAGE_GLOBAL', messageType: 'TEXT', body, id, firestoreId: id, isHighlight: false },
        ...{ uid, name: user.name, avatarUrl: user.avatarUrl ?? '' },
      };
      const timeToken = channels.publish(uid, { channel, message });
      store.set(`groups/${groupId}/group_messages/${id}`, toStoredMessage(message, timeToken, user));
      const push = { groupId, message: body, isHighlight: false };
      this.services.functions
        .call('http-pushGroupMessage', push, uid)
        .catch((error) => this.services.log(errorText(error)));
    });
  }

  private like(uid: string, groupId: string, messageId: string) {
    const path = `groups/${groupId}/group_messages/${messageId}`;
    const message = this.services.store.get<LoungeMessageRecord>(path);
    if (!message) return;
    const { like = [], remove = [], reply = [] } = message.reactions ?? {};
    this.services.store.update(path, {
      reactions: { like: [...like, { uuid: uid, actionTimetoken: '' }], remove, reply },
    });
  }
}
