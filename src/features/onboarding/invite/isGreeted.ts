import type { RootParams } from '@/base/navigation/RootParams';
import type { MeRecord } from '@/data/users/contract/MeRecord';

/** A personal link greets only the account that was created through it. Other links greet everybody. */
export function isGreeted(
  { inviteForId, inviteFromId, inviteFromGroup }: NonNullable<RootParams['AppInviteAccepted']>,
  { uid, invitedUser }: MeRecord,
): boolean {
  if (inviteFromId) return inviteFromId !== uid && inviteFromId === invitedUser;
  return Boolean(inviteForId || inviteFromGroup);
}
