import { Constants } from './settings';

/** The author of messages that the app itself writes into chats. */
export const VirelAdminUid = Constants.manifest.extra.adminUid;
export const VirelAdminName = 'Virel';
