import type { VectorRoom } from '@/data/scenes/contract/vectors';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import { getTimeForUserInMillis } from '@/format/timeZones';
import { completeStudio } from '../progress/completeStudio';
import { createRandom, type Random } from '../random';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { CROWD } from '../seed/crowd';
import { MEMBERS, type Person } from '../seed/people';
import { getRepertoire } from '../seed/playStudios';
import { makeStudioDocument, toPlaylistDocuments } from '../seed/studioDocuments';
import type { Actors } from './Actors';

/** After a longer downtime, only the last days are made up for, which is enough for this week's leagues. */
const LONGEST_GAP = 8 * DAY;

/** Accounts with a role are there to sign in with, so they never act on their own. */
const PEOPLE = [...MEMBERS, ...CROWD].filter(({ role }) => !role);

/**
 * Seeded people practise at their usual hour, even while the services are down, so that logs and leagues go
 * on. Nobody can join them: their studios are written once they are over.
 */
export function practiseQuietly(services: Services, actors: Actors): void {
  const { clock, jobs, store } = services;

  const practise = (person: Person, end: Date, random: Random) => {
    const user = store.get<StoredUser & { vectorRoom: VectorRoom; currentChallenge?: string }>(
      `users/${person.uid}`,
    );
    if (!user) return;
    const usual = person.practice.minutes;
    const minutes = random.between(Math.round(usual * 0.5), Math.round(usual * 1.4));
    const timeCreated = new Date(end.getTime() - minutes * MINUTE);
    const works = random.sample(getRepertoire(person), random.between(1, 2));
    const id = `${person.uid}-${end.getTime()}`;
    const setting = { vectorRoom: user.vectorRoom, challengeId: user.currentChallenge ?? '' };
    const studio = makeStudioDocument(person, setting, {
      timeCreated,
      timeEnded: end,
      bio: '',
      works,
      isPrivate: false,
      isEnded: true,
      isReady: false,
      endReason: 'user-ended',
    });
    const documents = { [`studios/${id}`]: studio, ...toPlaylistDocuments(id, works, timeCreated) };
    store.write(Object.entries(documents).map(([path, data]) => ({ kind: 'set', path, data })));
    completeStudio(services, id);
  };

  jobs.add({
    name: 'quiet practice',
    every: HOUR,
    missed: 'each',
    run(due) {
      if (clock.now() - due.getTime() > LONGEST_GAP) return;
      const live = actors.findLive().map(({ studio }) => studio.authorId);
      for (const person of PEOPLE) {
        const { uid, practice } = person;
        const hour = new Date(getTimeForUserInMillis(due.getTime(), person)).getUTCHours();
        const random = createRandom(`${uid} at ${due.getTime()}`);
        if (hour !== practice.hour || !random.isLikely(practice.days / 7)) continue;
        if (actors.isFree(uid) && !live.includes(uid)) practise(person, due, random);
      }
    },
  });
}
