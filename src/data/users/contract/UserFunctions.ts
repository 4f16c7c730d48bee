import type { Outcome } from '@/data/contract/replies';
import type { PublicUser } from './PublicUser';

export interface UserFunctions {
  'http-getUsers': {
    request: { userIds: string[] };
    /** XP is in tenths here. */
    reply: { users: Record<string, Omit<PublicUser, 'uid'> | null> };
  };
  'http-postFindContacts': {
    request: { contacts: SentContact[] };
    reply: { users: { id: string; name?: string; username?: string; avatarUrl?: string }[] };
  };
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
