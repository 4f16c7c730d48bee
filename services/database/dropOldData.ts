import { DAY, HOUR } from '@/format/durations';
import { PREVIEWS } from '../access/tokens';
import { toRepliesPath } from '../functions/FunctionRegistry';
import { OUTBOX } from '../mail/Outbox';
import type { StoredStudio } from '../records';
import type { Services } from '../Services';

/** After a long downtime, what is old goes in several runs, since deleting everything would block the services. */
const MOST_AT_ONCE = 5000;

const CHANNELS = ['studio', 'studio.player', 'studio.listeners'];

/** Deletes what nobody reads any more, so that the data doesn't grow with every studio. */
export function dropOldData({ store, clock, jobs }: Pick<Services, 'store' | 'clock' | 'jobs'>): void {
  const findOld = (collection: string, days: number) =>
    store
      .all<{ timeCreated: Date }>(collection)
      .filter(({ data }) => clock.now() - data.timeCreated.getTime() > days * DAY);

  const findEnded = () =>
    store
      .all<StoredStudio>('studios')
      .filter(
        ({ data: { isEnded, timeEnded, timeCreated } }) =>
          isEnded && clock.now() - (timeEnded ?? timeCreated).getTime() > DAY,
      );

  const run = () => {
    const old = [
      ...findOld(OUTBOX, 7),
      ...findOld(PREVIEWS, 1),
      ...store.all('users').flatMap(({ id }) => [
        // The feed shows the last seven days.
        ...findOld(`users/${id}/user_activity_notifications`, 7),
        ...findOld(`users/${id}/activities`, 7),
        ...findOld(toRepliesPath(id), 1),
      ]),
      ...findEnded().flatMap(({ id }) =>
        CHANNELS.flatMap((channel) => store.all(`channels/${channel}.${id}/messages`)),
      ),
    ];
    store.write(old.slice(0, MOST_AT_ONCE).map(({ path }) => ({ kind: 'delete', path })));
  };
  jobs.add({ name: 'old data', every: HOUR, missed: 'last', run });
}
