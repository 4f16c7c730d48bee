import type { Notifications } from './Notifications';

/** A page receives no pushes from the hosted services. */
export const relayedNotifications: Notifications | undefined = undefined;
