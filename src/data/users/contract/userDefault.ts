import type { MeRecord } from './MeRecord';
import type { UserRecord } from './UserRecord';
import { userConverter } from './userConverter';
import { userMeAuthConverter } from './userMeAuthConverter';

const emptyDocument = { createdAt: new Date(0) };

/** Stands wherever a user's record is still missing. Without `createdAt` nobody takes it for a new user. */
export const userDefault: MeRecord & UserRecord = {
  ...userConverter(emptyDocument, ''),
  ...userMeAuthConverter(emptyDocument, ''),
  createdAt: undefined,
  rank: 0,
};
