/** The error-reporting service: messages and breadcrumbs with the user's id. */
export interface ErrorReporting {
  setUser(uid: string | null): void;
  captureMessage(message: string, extra?: Record<string, string | undefined>): void;
  addBreadcrumb(category: string, message: string): void;
}
