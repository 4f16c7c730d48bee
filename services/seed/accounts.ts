import { getEmail, PEOPLE, type Person } from './people';
import type { SeedAccount, SeedGoogleIdentity } from './SeedData';

const PASSWORD = 'practice';

function toAccount(person: Person, index: number): SeedAccount {
  const { uid, name, role, hint, bio } = person;
  const email = getEmail(person);
  return {
    uid,
    name,
    email,
    password: email ? PASSWORD : '',
    ...(!email && { phone: '+819055501234' }),
    ...((role === 'S' || index % 4 === 3) && { google: true }),
    ...(role && { role }),
    hint: hint ?? bio,
  };
}

export const SEED_ACCOUNTS: readonly SeedAccount[] = PEOPLE.map(toAccount);

export const SEED_GOOGLE_IDENTITIES: readonly SeedGoogleIdentity[] = [
  { email: 'juniper.hale@gmail.example', name: 'Juniper Hale', avatarUrl: '/pictures/people/juniper.svg' },
];
