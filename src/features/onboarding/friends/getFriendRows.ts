import { getInstrumentPlayer, type Instrument } from '@/data/users/contract/instruments';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { Candidate } from './FriendCandidate';

type FriendRow = { key: string; heading: string } | { key: string; user: Candidate };

interface Found {
  contacts: readonly Candidate[];
  suggested: readonly PublicUser[];
  instrument: Instrument;
}

export function getFriendRows({ contacts, suggested, instrument }: Found): FriendRow[] {
  const section = (heading: string, users: readonly Candidate[]): FriendRow[] =>
    users.length === 0
      ? []
      : [{ key: heading, heading }, ...users.map((user) => ({ key: `${heading} ${user.id}`, user }))];
  return [
    ...section(`${contacts.length} contacts on Virel`, contacts),
    ...section(
      `${getInstrumentPlayer({ instrument, plural: true })} like you`,
      suggested.map(({ uid, name, username, avatarUrl }) => ({ id: uid, name, username, avatarUrl })),
    ),
  ];
}
