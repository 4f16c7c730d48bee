export const DB_USERS = 'users';
export const DB_INVITATIONS = 'invitations';
export const DB_NOTIFICATIONS = 'notifications';
export const DB_FOLLOWING = 'following';
export const DB_STUDIOS = 'studios';
export const DB_SONGS = 'songs';
