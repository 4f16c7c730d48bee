/** Works that a user has made for their own library. */
export const isPrivateWork = ({ source }: { source?: string | null }): boolean =>
  source?.startsWith('user/') ?? false;
