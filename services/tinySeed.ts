import type { SeedData } from './seed/SeedData';

/** Two people who know each other: enough to sign in. */
export function tinySeed(now: number): SeedData {
  const people = [
    { uid: 'selma', name: 'Selma Brandt', role: 'S', email: 'selma@example.com' },
    { uid: 'paolo', name: 'Paolo Ricci', role: 'P', email: 'paolo@example.com' },
  ] as const;
  return {
    accounts: people.map((person) => ({ ...person, password: 'practice', hint: 'Seeded', google: true })),
    googleIdentities: [{ email: 'robin@example.com', name: 'Robin Vale', avatarUrl: '' }],
    documents: Object.fromEntries(
      people.map(({ uid, name, email }) => [
        `users/${uid}`,
        {
          uid,
          name,
          email,
          username: uid,
          instrument: 'Violin',
          createdAt: new Date(now - 90 * 86_400_000),
          hasOnboarded: true,
        },
      ]),
    ),
  };
}
