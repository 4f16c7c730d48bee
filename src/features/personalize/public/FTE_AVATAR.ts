/** An earned item that marks users who have created their avatar. */
export const FTE_AVATAR = 'fte-avatar';
