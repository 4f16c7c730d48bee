/** A private work was added by a user to their own library. */
export const isPrivateWork = ({ source }: { source?: string | null }): boolean =>
  source?.startsWith('user/') ?? false;
