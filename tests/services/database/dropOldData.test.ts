/*
 * Loads documents slightly younger and slightly older than the age limits, lets the recurring
 * clean-up run by moving the clock, and compares the paths that are left. Both kinds are loaded
 * together, so a limit that is too short or too long shows up.
 */
import { DAY, HOUR } from '@/format/durations';
import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { dropOldData } from '../../../services/database/dropOldData';
import { RecurringJobs } from '../../../services/RecurringJobs';

const NOW = 100 * DAY;

test('old entries of feeds and channels of past studios go, and everything else stays', () => {
  const clock = new Clock(() => NOW);
  const store = new DocumentStore(clock);
  const ago = (days: number) => ({ timeCreated: new Date(NOW - days * DAY) });
  // Ended studios were all created nine days ago, so only the time of their end decides: 2 days is
  // past, 0.9 is recent.
  const ended = (days: number) => ({ ...ago(9), isEnded: true, timeEnded: new Date(NOW - days * DAY) });
  const kept = {
    'users/ann': { name: 'Ann' },
    'users/ann/user_activity_notifications/new': ago(6.9),
    'users/ann/activities/new': ago(6.9),
    'users/ann/notifications/old': ago(90),
    'users/ann/kept_replies/new': ago(0.9),
    'studios/past': ended(2),
    'studios/recent': ended(0.9),
    'studios/live': { ...ago(2), isEnded: false, timeEnded: null },
    'channels/studio.recent/messages/1': {},
    'channels/studio.live/messages/1': {},
    'channels/group.past/messages/1': {},
    'channels/chatroom.past/messages/1': {},
  };
  store.load({
    ...kept,
    'users/ann/user_activity_notifications/old': ago(7.1),
    'users/ann/activities/old': ago(7.1),
    'users/ann/kept_replies/old': ago(1.1),
    'studio_previews/old': ago(1.1),
    'channels/studio.past/messages/1': {},
    'channels/studio.player.past/messages/1': {},
    'channels/studio.listeners.past/messages/1': {},
  });
  const jobs = new RecurringJobs(clock, store);
  dropOldData({ store, clock, jobs });
  // The hour makes the job due but adds just 0.04 days to the ages, so 6.9 stays below seven.
  clock.moveTo(NOW + HOUR);
  clock.stop();
  expect(Object.keys(store.dump()).filter((path) => !path.startsWith('jobs/'))).toEqual(Object.keys(kept));
});
