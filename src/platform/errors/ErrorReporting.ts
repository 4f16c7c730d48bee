/** The error-reporting service: messages and breadcrumbs with the user's id. */
export interface ErrorReporting {
  setUser(uid: string | null): void;
  captureMessage(message: string, extra?: Record<string, string | undefined>): void;
  /** Facts that go with every report until they are taken back. */
  setContext(name: string, facts: Record<string, string | boolean> | null): void;
  addBreadcrumb(category: string, message: string): void;
}
