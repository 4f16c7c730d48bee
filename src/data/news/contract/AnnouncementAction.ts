export const AnnouncementAction = {
  Get: 'get',
  MarkRead: 'mark-read',
} as const;
export type AnnouncementAction = (typeof AnnouncementAction)[keyof typeof AnnouncementAction];
