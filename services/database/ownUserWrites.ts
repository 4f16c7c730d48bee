import type { Write } from './Write';

/** Fields that people may change about themselves. XP, ranks, badges and roles are set by the services. */
const OWN_FIELDS = new Set([
  'avatarConfiguration',
  'avatarUrl',
  'bio',
  'colorId',
  'deviceID',
  'earnedItems',
  'email',
  'focusOptions',
  'goalCount',
  'instrument',
  'invitations',
  'invitedGroup',
  'invitedUser',
  'isFriendEnabled',
  'isListener',
  'isPracticePing',
  'isPushEnabled',
  'level',
  'location',
  'name',
  'onboardGroupState',
  'onboardListenerState',
  'onboardPlayerState',
  'onboardingJourney',
  'pushToken',
  'reminderDays',
  'reminderTime',
  'studioMedia',
  'timeZone',
  'timezoneOffset',
  'vectorAvatar',
  'vectorRoom',
]);

export function isOwnUserWrite({ uid, ids, before, after, changed }: Write): boolean {
  if (ids[0] !== uid || !after) return false;
  const isNew = before === undefined;
  return changed.every((field) => {
    const value = after[field];
    switch (field) {
      // These three can only be set when the account is created.
      case 'age':
        return isNew;
      case 'createdAt':
        return isNew && value instanceof Date;
      case 'isTeacher':
        return isNew && value === false;
      case 'invitations':
        // Each invite code uses up one invitation.
        return !isNew && value === Number(before.invitations) - 1 && value >= 0;
      case 'invitedUser':
        return !before?.invitedUser && value !== uid;
      case 'invitedGroup':
      case 'invitedGroupFromUserId':
        return typeof value === 'string';
      default:
        return OWN_FIELDS.has(field);
    }
  });
}
