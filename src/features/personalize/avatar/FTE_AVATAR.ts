/** Among the earned items: the user has made an avatar of their own. */
export const FTE_AVATAR = 'fte-avatar';
