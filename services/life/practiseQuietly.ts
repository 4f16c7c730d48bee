import type { VectorRoom } from '@/data/scenes/contract/vectors';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import { completeStudio } from '../progress/completeStudio';
import { createRandom, type Random } from '../random';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { Person } from '../seed/people';
import { getRepertoire } from '../seed/playStudios';
import { makeStudioDocument, toPlaylistDocuments } from '../seed/studioDocuments';
import { type Actors, getLocalHour } from './Actors';

/** After a longer downtime, only the last days are made up for, which is enough for this week's leagues. */
const LONGEST_GAP = 8 * DAY;
/** Until then, people may still be live, or could not have finished. */
const SHORTEST_GAP = 2 * HOUR;

/**
 * While the services are down, seeded people practise at their usual hour, so that logs and leagues go on. Nobody
 * could join them: their studios are written afterwards.
 */
export function practiseQuietly(services: Services, actors: Actors): void {
  const { clock, jobs, store } = services;

  const practise = (person: Person, timeCreated: Date, random: Random) => {
    const user = store.get<StoredUser & { vectorRoom: VectorRoom; currentChallenge?: string }>(
      `users/${person.uid}`,
    );
    if (!user) return;
    const usual = person.practice.minutes;
    const minutes = random.between(Math.round(usual * 0.5), Math.round(usual * 1.4));
    const works = random.sample(getRepertoire(person), random.between(1, 2));
    const id = `${person.uid}-${timeCreated.getTime()}`;
    const setting = { vectorRoom: user.vectorRoom, challengeId: user.currentChallenge ?? '' };
    const studio = makeStudioDocument(person, setting, {
      timeCreated,
      timeEnded: new Date(timeCreated.getTime() + minutes * MINUTE),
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
      const time = due.getTime();
      const age = clock.now() - time;
      if (age < SHORTEST_GAP || age > LONGEST_GAP) return;
      const live = actors.findLive().map(({ studio }) => studio.authorId);
      jobs.forEach(actors.findAwake(0, time), (person) => {
        const { uid, practice } = person;
        const random = createRandom(`${uid} at ${time}`);
        if (getLocalHour(person, time) !== practice.hour || !random.isLikely(practice.days / 7)) return;
        if (!live.includes(uid) && actors.hasRested(uid, time)) practise(person, due, random);
      });
    },
  });
}
