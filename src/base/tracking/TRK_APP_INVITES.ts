/**
 * Names the analytics events for invite links, frozen against changes at run time.
 */
export const TRK_APP_INVITES = Object.freeze({
  UserAcceptedInviteLink: 'User Accepted Invite Link',
  UserCreatedInviteLink: 'User Created Invite Link',
} as const);
