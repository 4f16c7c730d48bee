/** The studio that somebody has open now. */
export interface UserStudio {
  id: string;
  isStarted?: boolean;
  isPrivate?: boolean;
}
