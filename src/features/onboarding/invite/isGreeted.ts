import type { RootParams } from '@/base/navigation/RootParams';
import type { MeRecord } from '@/data/users/contract/MeRecord';

/**
 * A personal link greets only the account that was created through it, and the news that a friend has joined is
 * only for the person who invited them. Group links greet everybody. Undefined as long as `hasInvited` is unknown.
 */
export function isGreeted(
  { inviteForId, inviteFromId, inviteFromGroup }: NonNullable<RootParams['AppInviteAccepted']>,
  { uid, invitedUser }: MeRecord,
  hasInvited: boolean | undefined,
): boolean | undefined {
  if (inviteForId) return hasInvited;
  if (inviteFromId) return inviteFromId !== uid && inviteFromId === invitedUser;
  return Boolean(inviteFromGroup);
}
