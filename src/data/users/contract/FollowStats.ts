/** How the signed-in user and somebody else stand to each other. */
export interface FollowStats {
  isFollowing?: boolean;
  isFollower?: boolean;
  isBlocked?: boolean;
  /** The signed-in user hears when this one opens a studio. */
  isAlert?: boolean;
  /** The user hides from the signed-in one. The mere key counts, so it is only there when true. */
  isRedacted?: boolean;
}
