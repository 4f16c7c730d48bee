import type { Outcome } from '@/data/contract/replies';
import type { PublicUser } from './PublicUser';

export interface UserFunctions {
  'http-getUsers': {
    request: { userIds: string[] };
    /**
     * XP is in tenths here. Deleted accounts are null. The app merges these fields over the rows of its lists, so
     * the reply has no others.
     */
    reply: { users: Record<string, Omit<PublicUser, 'uid'> | null> };
  };
  /** Finds people by their whole e-mail address or phone number, except where one has blocked the other. */
  'http-postFindContacts': {
    request: { contacts: SentContact[] };
    reply: { users: { id: string; name?: string; username?: string; avatarUrl?: string }[] };
  };
  /** Usernames are unique, have 1 to 15 of a-z, 0-9 and "_", and can be changed once in 14 days. */
  'http-postUpdateUsername': { request: { username: string }; reply: Outcome };
}

/** An entry of the phone's contact book. */
export interface SentContact {
  id?: string;
  contactType?: string;
  imageAvailable?: boolean;
  nickname?: string;
  firstName?: string;
  lastName?: string;
  middleName?: string;
  company?: string;
  jobTitle?: string;
  emails: { email: string; id: string; label?: string }[];
  phoneNumbers: { countryCode?: string; number?: string; digits?: string; id?: string; label?: string }[];
}
