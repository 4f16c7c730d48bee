export interface NotificationType {
  id: number;
  title: string;
  /** `name` is the author's name, `item` the name of the group, work or quest concerned. */
  body: (name: string, item: string) => string;
  deeplink?: 'questTeam';
}

export const NOTIF_TYPE = {
  follow: {
    id: 3,
    title: 'Virel',
    body: (name) => `${name.trim()} followed you! Follow back to become friends.`,
  },
  chatReply: {
    id: 11,
    title: 'Virel',
    body: (name) => `${name.trim()} replied in the group.`,
  },
  groupAccept: {
    id: 13,
    title: 'Virel',
    body: (name, item) => `${name.trim()} accepted your invitation to ${item}.`,
  },
  friend: {
    id: 16,
    title: 'Virel',
    body: (name) => `${name.trim()} followed you back! You're now friends ✨ `,
  },
  invite: {
    id: 17,
    title: 'Virel',
    body: (name) => `${name.trim()} joined Virel. Welcome them to your next studio 👋`,
  },
  welcome: {
    id: 18,
    title: 'Virel',
    body: () => "Welcome to the community. We're so excited to be part of your musical journey 👋",
  },
  songAnswer: {
    id: 19,
    title: 'Virel',
    body: (name, item) => `${name.trim()} responded to you about ${item}.`,
  },
  songComment: {
    id: 20,
    title: 'Virel',
    body: (name, item) => `${name.trim()} commented on your post on ${item}.`,
  },
  questStarting: {
    id: 23,
    title: 'Quest started',
    body: (_name, item) => `${item} has started. Work with your team to complete your goals.`,
    deeplink: 'questTeam',
  },
  questComplete: {
    id: 24,
    title: 'Quest complete!',
    body: (_name, item) => `Your team has finished ${item}! Check out your rewards.`,
    deeplink: 'questTeam',
  },
  questFailed: {
    id: 25,
    title: 'Quest failed',
    body: (_name, item) => `Your team did not complete ${item} in time. Try again?`,
    deeplink: 'questTeam',
  },
  questProgress50Percent: {
    id: 26,
    title: 'Quest is halfway done',
    body: (_name, item) => `Your team is halfway through ${item}. Keep up the good work!`,
    deeplink: 'questTeam',
  },
  questProgress90Percent: {
    id: 27,
    title: 'Quest is almost done',
    body: (_name, item) => `Your team is almost done with ${item}. Just a little more to go!`,
    deeplink: 'questTeam',
  },
  questInviteReceived: {
    id: 29,
    title: 'Want to go on a quest?',
    body: (name, item) => `${name.trim()} invited you to join their quest team for ${item.trim()}`,
    deeplink: 'questTeam',
  },
  questInviteAccepted: {
    id: 30,
    title: 'You have a new teammate!',
    body: (name, item) => `${name.trim()} accepted your quest team invitation for ${item.trim()}.`,
    deeplink: 'questTeam',
  },
} as const satisfies Record<string, NotificationType>;

/** The types that are listed and counted as unread. */
export const NOTIFICATION_TYPES_NEW: readonly number[] = [
  NOTIF_TYPE.follow.id,
  NOTIF_TYPE.groupAccept.id,
  NOTIF_TYPE.friend.id,
  NOTIF_TYPE.invite.id,
  NOTIF_TYPE.welcome.id,
  NOTIF_TYPE.songAnswer.id,
  NOTIF_TYPE.songComment.id,
  NOTIF_TYPE.questStarting.id,
  NOTIF_TYPE.questComplete.id,
  NOTIF_TYPE.questFailed.id,
  NOTIF_TYPE.questInviteReceived.id,
  NOTIF_TYPE.questInviteAccepted.id,
];

export function getNotificationBody(notificationType: number, name = 'User', item = ''): string {
  const type: NotificationType | undefined = Object.values(NOTIF_TYPE).find(
    ({ id }) => id === notificationType,
  );
  return type ? type.body(name, item) : `Notification from ${name}`;
}

interface NotificationAction {
  id: number;
  text: string;
  actedText?: (name: string) => string;
}

const NOTIFICATION_ACTIONS: readonly NotificationAction[] = [
  { id: NOTIF_TYPE.follow.id, text: 'Follow back', actedText: (name) => `You're now friends with ${name}.` },
  { id: 14, text: 'Join group' },
  { id: NOTIF_TYPE.groupAccept.id, text: 'Say hi' },
];

export function getNotificationAction(notificationType: number): NotificationAction | undefined {
  return NOTIFICATION_ACTIONS.find(({ id }) => id === notificationType);
}

export function getActionText(notificationType: number): string {
  return getNotificationAction(notificationType)?.text ?? '';
}

export function getActedText(notificationType: number, name = 'User'): string | undefined {
  return getNotificationAction(notificationType)?.actedText?.(name);
}

interface Notification {
  notificationType: number;
}

const isOneOf =
  (...types: { id: number }[]) =>
  ({ notificationType }: Notification) =>
    types.some(({ id }) => id === notificationType);

export const hasActionButton = isOneOf(NOTIF_TYPE.follow, NOTIF_TYPE.groupAccept);
export const isProfileNotification = isOneOf(NOTIF_TYPE.follow, NOTIF_TYPE.friend, NOTIF_TYPE.welcome);
export const isGroupNotification = isOneOf(NOTIF_TYPE.groupAccept);
export const isWorkNotification = isOneOf(NOTIF_TYPE.songAnswer, NOTIF_TYPE.songComment);
export const isQuestInviteNotification = isOneOf(
  NOTIF_TYPE.questInviteReceived,
  NOTIF_TYPE.questInviteAccepted,
);
export const isQuestNotification = isOneOf(...Object.values(NOTIF_TYPE).filter((type) => 'deeplink' in type));

export function createStudioInviteNotificationBody(
  inviter: string,
  owner: string | undefined,
  isOwn: boolean,
  isPerformance: boolean,
): string {
  const whose = isOwn ? 'their' : owner ? `${owner.trim()}'s` : 'a';
  return `${inviter.trim()} invited you to join ${whose} ${isPerformance ? 'performance' : 'studio'}.`;
}
