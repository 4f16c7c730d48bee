import type { NOTIF_TYPE } from '@/data/news/contract/notifications';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { notify } from '../triggers/notify';
import { readQuest, readTeam } from './teams';

type QuestNotice = (typeof NOTIF_TYPE)[
  | 'questStarting'
  | 'questComplete'
  | 'questFailed'
  | 'questInviteReceived'
  | 'questInviteAccepted'];

/** News of a quest team: an entry in the feed, and a push to those who want one. */
export function tellMember(
  services: Services,
  uid: string,
  { type, authorId, teamId }: { type: QuestNotice; authorId: string; teamId: string },
): void {
  const { store, pushes } = services;
  const { questId, muted = [] } = readTeam(store, teamId);
  const { name: questName, imageUrl: questImageUrl } = readQuest(store, questId);
  notify(services, uid, { type, authorId, itemId: teamId, extraData: { questName, questImageUrl } });
  if (muted.includes(uid) || !store.get<StoredUser>(`users/${uid}`)?.isPushEnabled) return;
  const name = store.get<StoredUser>(`users/${authorId}`)?.name ?? '';
  pushes.send(uid, {
    title: type.title,
    body: type.body(name, questName),
    deepLink: `virel://quests/${teamId}`,
  });
}
