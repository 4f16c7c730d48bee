import type { NOTIF_TYPE } from '@/data/news/contract/notifications';
import type { Services } from '../Services';
import { notify } from '../triggers/notify';
import { readQuest, readTeam } from './teams';

type QuestNotice = (typeof NOTIF_TYPE)[
  | 'questStarting'
  | 'questComplete'
  | 'questFailed'
  | 'questInviteReceived'
  | 'questInviteAccepted'];

/** Members who have muted the team find the notification in their feed, but get no push. */
export function tellMember(
  services: Services,
  uid: string,
  { type, authorId, teamId }: { type: QuestNotice; authorId: string; teamId: string },
): void {
  const { questId, muted = [] } = readTeam(services.store, teamId);
  const { name: questName, imageUrl: questImageUrl } = readQuest(services.store, questId);
  const extraData = { questName, questImageUrl };
  notify(services, uid, { type, authorId, itemId: teamId, extraData, isMuted: muted.includes(uid) });
}
