/** The customer-engagement and push service. */
export interface Engagement {
  setUserId(uid: string): void;
  setPushToken(token: string): void;
  logout(): void;
}
