import { deviceNotifications } from './deviceNotifications';
import type { Notifications } from './Notifications';

/** Pushes of the hosted services reach the phone through the platform's own push service. */
export const relayedNotifications: Notifications | undefined = deviceNotifications;
