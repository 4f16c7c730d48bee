import { getFeedbackGroups } from '@/features/studio/past/getFeedbackGroups';
import { getStudioTime } from '@/features/studio/past/getStudioTime';

const timeCreated = new Date('2024-03-06T00:05:00Z');
const player = { timeZone: 'Europe/Berlin' };
const mine = (timeZone: string) => ({ isAuthor: true, timeZone });

test.each([
  ['played at home', '', mine('Europe/Berlin'), 'March 6, 2024 • 1:05 am'],
  ['played abroad', 'America/New_York', mine('Europe/Berlin'), 'March 5, 2024 • 7:05 pm EST'],
  ['seen by a listener', 'America/New_York', { isAuthor: false }, 'March 5, 2024 • 7:05 pm'],
  ['in a zone with two names', 'Asia/Kolkata', mine('Asia/Calcutta'), 'March 6, 2024 • 5:35 am'],
])('the time of a studio %s', (_, timeZone, viewer, text) => {
  expect(getStudioTime({ timeCreated, timeZone }, player, viewer)).toBe(text);
});

test('without any time zone, none is shown', () => {
  const studio = { timeCreated, timeZone: '' };
  expect(getStudioTime(studio, {}, mine('Europe/Berlin'))).toBe('March 6, 2024 • 12:05 am');
});

test('feedback is counted by question', () => {
  const answers = ['', 'A', 'A', 'B'].map((request, id) => ({
    id: String(id),
    request,
    body: '',
    uid: '',
    name: '',
    avatarUrl: '',
  }));
  expect(getFeedbackGroups(answers)).toEqual([
    { request: 'A', count: 2 },
    { request: 'B', count: 1 },
  ]);
});
