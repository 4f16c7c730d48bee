/*
 * Fetches announcements through the 'get' action; `makeApiCall` reports a failure and throws it
 * again.
 */
import { makeApiCall } from './makeApiCall';

export const getAnnouncements = () =>
  makeApiCall('http-postAnnouncementAction', { action: 'get' }, 'Unable to load announcements');
