/** A private work was added by a user to their own library. */
export const isPrivateWork = ({ source }: { source?: unknown }): boolean =>
  String(source ?? '').startsWith('user/');
