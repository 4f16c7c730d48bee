import { makeApiCall } from '@/data/calls/makeApiCall';

export const getAnnouncements = () =>
  makeApiCall('http-postAnnouncementAction', { action: 'get' }, 'Unable to load announcements');
