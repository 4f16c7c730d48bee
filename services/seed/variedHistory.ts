/*
 * Edits an already filled map of documents in place so that one member's history holds some rarer
 * cases. It picks three of that person's older public studios, patches each one's studio document
 * together with its log entries, and then adds feedback and a freeze. The studio documents must be
 * in the map before the call, since patches to absent paths are dropped.
 */
import { DAY } from '@/format/durations';
import { actualDayForUser } from '@/format/timeZones';
import { toFreeze } from '../progress/practiceLog';
import { getGoal, MEMBERS } from './people';
import type { PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

const QUESTION = 'Does the slow middle carry?';
const ANSWERS = [
  'Every bar of it.',
  'It did for me, the run before it felt rushed.',
  'More bow, less hurry!',
];

/** Adds one of each to the settled user's past weeks: a performance, a studio abroad, a class and a frozen day. */
export function varyHistory(documents: Documents, studios: readonly PlayedStudio[], now: Date): void {
  const person = MEMBERS.find(({ role }) => role === 'S');
  if (!person) return;
  const own = studios.filter(({ author }) => author === person);
  // The filter returns a new array, so reverse leaves the caller's list alone. The three studios
  // are the last ones in the list that qualify; with fewer than three, the remaining names are
  // undefined and change skips them.
  const [performance, abroad, lesson] = own
    .filter(({ start, isPrivate }) => !isPrivate && now.getTime() - start.getTime() > 15 * DAY)
    .reverse();

  const change = (studio: PlayedStudio | undefined, fields: object) => {
    if (!studio) return;
    const { id, visits } = studio;
    const logs = [
      `users/${person.uid}/user_studios_played`,
      ...visits.map((visit) => `users/${visit.person.uid}/user_studios_listened`),
    ];
    // The same facts are stored in the studio, the player's log and each listener's log, so all
    // the copies are patched together.
    for (const path of ['studios', ...logs]) Object.assign(documents[`${path}/${id}`] ?? {}, fields);
  };
  change(performance, { isPerformance: true, bio: 'The whole partita, in one go' });
  if (performance) {
    Object.assign(documents[`studios/${performance.id}`] ?? {}, { request: QUESTION });
    for (const [index, { uid, name }] of MEMBERS.filter((member) => member !== person).entries()) {
      const body = ANSWERS[index];
      // Stops when the answers run out: at most three members reply, in the order of MEMBERS.
      if (!body) break;
      documents[`studios/${performance.id}/studio_feedbacks/answer-${index + 1}`] = {
        body,
        request: QUESTION,
        authorId: uid,
        authorName: name,
        timeCreated: performance.end,
      };
    }
  }
  change(abroad, { timeZone: 'America/New_York', bio: 'A hotel room in New York, with mute' });
  change(lesson, { isSession: true, sessionId: 'slow-bows', sessionAuthorName: 'Hannah Weiss' });

  // Goes by the person's own calendar day, not UTC, and turns it into a day number, so that
  // subtracting 1 means the day before.
  const toDay = (time: number) => Date.parse(actualDayForUser(time, person)) / DAY;
  const playedDays = new Set(own.map(({ start }) => toDay(start.getTime())));
  let frozen = toDay(now.getTime()) - 15;
  // A freeze belongs on a day without playing, so this walks back from 15 days ago: if days 100
  // and 99 were played and 98 wasn't, it settles on 98.
  while (playedDays.has(frozen)) frozen--;
  const { path, data } = toFreeze(person.uid, frozen, { ...person, goalCount: getGoal(person) });
  documents[path] = data;
}
