/** The customer-engagement and push service. */
export interface Engagement {
  start(): void;
  setUserId(uid: string): void;
  setPushToken(token: string): void;
  logout(): void;
}
