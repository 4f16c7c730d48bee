import {
  formatLeaderPosition,
  formatNumberToString,
  formatNumberToStringRounded,
  formatPluralString,
  formatStringfromCount,
} from '@/format/numbers';

test.each([
  [0, 'day', '0 days'],
  [1, 'day', '1 day'],
  [1.5, 'day', '1.5 days'],
  [2, 'class', '2 class'],
  [999, 'play', '999 plays'],
  [1000, 'day', '1k days'],
  [1050, 'day', '1k days'],
  [1150, 'play', '1.2k plays'],
  [1999, 'play', '2.0k plays'],
  [1_000_000, 'play', '1000k plays'],
  [5, undefined, '5 '],
])('%s of "%s" are "%s"', (count, word, text) => {
  expect(formatPluralString(count, word)).toBe(text);
});

test.each([
  [-1234, '-1234', '-1234', '-1234'],
  [999, '999', '999', '999'],
  [1000, '1,000', '1K', '1000'],
  [1999, '1,999', '1K', '2k'],
  [1_000_005, '1,000,005', '1M', '1m'],
  [2_500_000, '2,500,000', '2M', '3m'],
  [1_000_000_000, '1000000000', '1000000000', '1000m'],
])('%s in full, rounded down and rounded', (count, full, roundedDown, rounded) => {
  expect(formatNumberToString(count)).toBe(full);
  expect(formatNumberToStringRounded(count)).toBe(roundedDown);
  expect(formatStringfromCount(count)).toBe(rounded);
});

test('positions have ordinals', () => {
  const positions = [0, 1, 2, 3, 4, 11, 12, 13, 21, 101, 111, 122, 213].map(formatLeaderPosition);
  expect(positions.join(' ')).toBe('0th 1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th 122nd 213th');
});
