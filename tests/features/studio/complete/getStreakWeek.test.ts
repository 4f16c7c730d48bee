import { getStreakWeek } from '@/features/studio/complete/getStreakWeek';

const [SUNDAY, WEDNESDAY] = [0, 3];

/** Active days are in capitals, and the last one has a dot. */
const draw = (streak: number, today: number) =>
  getStreakWeek(streak, today)
    .map(({ label, isActive, isLast }) => (isActive ? label : label.toLowerCase()) + (isLast ? '.' : ''))
    .join(' ');

test.each([
  [1, WEDNESDAY, 'W. t f s s m t'],
  [3, WEDNESDAY, 'M T W. t f s s'],
  [3, SUNDAY, 'F S S. m t w t'],
  [7, WEDNESDAY, 'T F S S M T W.'],
  [8, WEDNESDAY, 'M. T W T F S S'],
  [10, WEDNESDAY, 'S S M. T W T F'],
  [14, SUNDAY, 'M T W T F S S.'],
])('a streak of %i days on weekday %i', (streak, today, expected) => {
  expect(draw(streak, today)).toBe(expected);
});
