import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { makeGroupMessage, makeTypingSignal, toStoredMessage } from '@/data/groups/contract/GroupMessage';
import { makeId } from '../database/DocumentStore';
import { errorText } from '../errorText';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { onWritten } from '../triggers/onWritten';
import type { Actors } from './Actors';
import type { SmallTalk } from './SmallTalk';

/** Seeded group members reply to signed-in people, and sometimes write something of their own. */
export class Chatters {
  constructor(
    private readonly services: Services,
    private readonly actors: Actors,
    private readonly talk: SmallTalk,
  ) {
    onWritten(services, 'groups/*/group_messages', ({ ids: [groupId = '', id = ''], before, after }) => {
      if (before || !after || !services.accounts.isSignedIn(String(after.uid))) return;
      talk.answer(this.findChatters(groupId), String(after.body), {
        ...this.enter(groupId),
        like: (uid) => this.like(uid, groupId, id),
      });
    });
  }

  /** Only writes in groups that a signed-in person belongs to. */
  beat(): void {
    const { store, accounts } = this.services;
    for (const { id } of store.all('groups')) {
      const members = store.all(`groups/${id}/group_members`);
      if (!members.some((member) => accounts.isSignedIn(member.id)) || !this.talk.hasNews(id)) continue;
      this.talk.begin(this.findChatters(id), this.enter(id));
    }
  }

  private findChatters(groupId: string): string[] {
    const members = this.services.store.all(`groups/${groupId}/group_members`).map(({ id }) => id);
    return this.actors.findAwake().flatMap(({ uid }) => (members.includes(uid) ? [uid] : []));
  }

  private enter(groupId: string) {
    const { store, channels } = this.services;
    return {
      startTyping: (uid: string) => {
        const { name } = store.get<StoredUser>(`users/${uid}`) ?? { name: '' };
        const message = makeTypingSignal(name, 'TYPING_START');
        channels.signal(uid, { channel: `group.${groupId}`, message });
      },
      send: (uid: string, body: string) => this.send(uid, groupId, body),
    };
  }

  private send(uid: string, groupId: string, body: string) {
    const { store, channels, functions, log } = this.services;
    const user = store.get<StoredUser>(`users/${uid}`);
    if (!user) return;
    const id = makeId();
    const message = makeGroupMessage({ id, body, uid, name: user.name, avatarUrl: user.avatarUrl ?? '' });
    const timeToken = channels.publish(uid, { channel: `group.${groupId}`, message });
    store.set(`groups/${groupId}/group_messages/${id}`, toStoredMessage(message, timeToken, user));
    functions
      .call('http-pushGroupMessage', { groupId, message: body, isHighlight: false }, uid)
      .catch((error) => log(errorText(error)));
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
