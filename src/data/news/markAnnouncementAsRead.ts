import { makeApiCall } from '@/data/calls/makeApiCall';

export const markAnnouncementAsRead = (announcementId: string) =>
  makeApiCall(
    'http-postAnnouncementAction',
    { action: 'mark-read', announcementId },
    'Unable to mark announcement as read',
  );
