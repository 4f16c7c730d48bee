import { MINUTE } from '@/format/durations';
import { getBoostedMinutes } from '../../../services/progress/xpBoosts';
import type { StoredStudio } from '../../../services/records';

test('a boost pays a listener from their arrival to their last ping, except during breaks', () => {
  const at = (minute: number) => new Date(minute * MINUTE);
  const orb = { itemType: 'FIREGLOW_ORB', boostFactor: 1, quantity: 1, userId: 'player' };
  const studio = {
    xpBoosts: [{ ...orb, timeCreated: at(0), timeExpires: at(10) }],
    breaks: [{ timeStarted: at(2), timeEnded: at(3) }],
    timeBreaked: at(7),
  } as StoredStudio;
  const boosted = (arrival: number, departure: number) =>
    getBoostedMinutes(studio, 'audience', departure * MINUTE, arrival * MINUTE);
  expect([boosted(0, 5), boosted(1, 9), boosted(8, 9)]).toEqual([4, 5, 0]);
});
