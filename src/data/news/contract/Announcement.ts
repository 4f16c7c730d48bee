export interface Announcement {
  id: string;
  sheetInfo: {
    title: string;
    body: string;
    overline?: string;
    imageUrl?: string;
    /** "Got it" when missing. */
    buttonText?: string;
    /** Opens outside the app. */
    buttonLink?: string;
    /** Name of a screen. */
    buttonRoute?: string;
  };
}

export const AnnouncementAction = {
  Get: 'get',
  MarkRead: 'mark-read',
} as const;
export type AnnouncementAction = (typeof AnnouncementAction)[keyof typeof AnnouncementAction];
