export interface ErrorReporting {
  setUser(uid: string | null): void;
  captureMessage(message: string, extra?: Record<string, string | undefined>): void;
  /** Adds facts to every report until they are set to null. */
  setContext(name: string, facts: Record<string, string | boolean> | null): void;
  addBreadcrumb(category: string, message: string): void;
}
