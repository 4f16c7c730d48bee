export interface Announcement {
  id: string;
  sheetInfo: {
    title: string;
    body: string;
    overline?: string;
    imageUrl?: string;
    /** Defaults to "Got it". */
    buttonText?: string;
    /** Opened outside the app. */
    buttonLink?: string;
    /** Name of the screen to open. */
    buttonRoute?: string;
  };
}

export const AnnouncementAction = {
  Get: 'get',
  MarkRead: 'mark-read',
} as const;
export type AnnouncementAction = (typeof AnnouncementAction)[keyof typeof AnnouncementAction];
