import type { Notifications } from './Notifications';

/** None reach a page: only the local services push to it. */
export const relayedNotifications: Notifications | undefined = undefined;
