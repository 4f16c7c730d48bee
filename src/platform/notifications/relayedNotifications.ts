import { deviceNotifications } from './deviceNotifications';
import type { Notifications } from './Notifications';

/** Pushes reach the phone through the platform's own services. */
export const relayedNotifications: Notifications | undefined = deviceNotifications;
