export const DB_USERS = 'users';
/** The backend's copies of `users` for everybody else to read. */
export const DB_USERS_PUBLIC = 'users_public';
export const DB_INVITATIONS = 'invitations';
export const DB_NOTIFICATIONS = 'notifications';
export const DB_FOLLOWING = 'following';
export const DB_STUDIOS = 'studios';
export const DB_SONGS = 'songs';
