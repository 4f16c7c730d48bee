/*
 * Builds the documents for works that members have added themselves and for the settled user's
 * recordings. Each entry of `OWN_WORKS` becomes a song, a record of its player and a copy in the
 * owner's list. Each entry of `CLIPS` is matched with one of the user's studios, from which it
 * takes its work and time. That match relies on the studios of an author being passed oldest
 * first.
 */
import { WorkType } from '@/data/works/contract/WorkType';
import { DAY, MINUTE } from '@/format/durations';
import type { StoredRecording } from '../records';
import { getSoundPath, getSoundSeconds } from '../sounds/practiceClip';
import { MEMBERS, toPortraitAddress } from './people';
import type { PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

interface OwnWork {
  id: string;
  uid: string;
  name: string;
  composer: string;
  songType: WorkType;
  /** Whether everybody can use the work. */
  isPublic?: true;
  /**
   * Used as the total of the song, of its only player and of the owner's copy, so the three agree.
   */
  minutes: number;
  daysAgo: number;
}

/** Two works that people have added for themselves, and one without a type. */
const OWN_WORKS: readonly OwnWork[] = [
  {
    id: 'selma-lullaby',
    uid: 'selma',
    name: 'Lullaby for a Night Train',
    composer: 'Selma Brandt',
    songType: WorkType.Music,
    minutes: 64,
    daysAgo: 5,
  },
  {
    id: 'paolo-left-hand',
    uid: 'paolo',
    name: 'Left hand wakes up first',
    composer: 'General Technique',
    songType: WorkType.Technique,
    minutes: 35,
    daysAgo: 9,
  },
  {
    id: 'humming-game',
    uid: 'selma',
    name: 'The Humming Game',
    composer: 'Bow & Beyond',
    songType: WorkType.Unknown,
    isPublic: true,
    minutes: 22,
    daysAgo: 3,
  },
];

export function makeOwnWorkDocuments(now: Date): Documents {
  return Object.fromEntries(
    OWN_WORKS.flatMap(({ id, uid, minutes, daysAgo, isPublic, ...work }) => {
      const timeUpdated = new Date(now.getTime() - daysAgo * DAY);
      const song = {
        ...work,
        source: isPublic ? 'virel' : `user/${uid}`,
        imageUrl: '',
        totalMinutes: minutes,
        playCount: 2,
        timeUpdated,
      };
      // Kept apart from `song` because only the shared song document lists its players; the
      // owner's copy goes without them.
      const faces = { playerCount: 1, playerAvatars: [toPortraitAddress(uid)] };
      return [
        [`songs/${id}`, { ...song, ...faces, isActivated: false, facts: [] }],
        [`songs/${id}/song_players/${uid}`, { totalMinutes: minutes, timeUpdated, isAlert: false }],
        [`users/${uid}/user_songs/${id}`, { ...song, isRemoved: false }],
      ];
    }),
  );
}

interface Clip {
  /** The studio in which it was recorded, counted back from the latest. */
  studio: number;
  /**
   * Can only be switched off: if it is left out, the clip gets the first work of its studio.
   */
  hasWork?: false;
  /**
   * Chooses both the sound and its duration, so that the two belong together.
   */
  melody: number;
  passage?: string;
  note?: string;
  isFavorite?: true;
}

const CLIPS: readonly Clip[] = [
  { studio: 1, melody: 1, passage: 'coda', note: 'Shifts are late, but it sings', isFavorite: true },
  { studio: 1, melody: 0, passage: 'first movement' },
  { studio: 2, melody: 2, hasWork: false },
  { studio: 4, melody: 3, passage: 'coda', note: 'Before the lesson' },
  { studio: 4, melody: 1 },
  { studio: 7, melody: 0, hasWork: false, note: 'Which piece was this?' },
];

/** The settled user has recorded herself in some of her latest studios. */
export function makeRecordingDocuments(studios: readonly PlayedStudio[]): Documents {
  const person = MEMBERS.find(({ role }) => role === 'S');
  const own = studios.filter(({ author }) => author === person);
  return Object.fromEntries(
    CLIPS.flatMap(
      ({ studio: studiosAgo, hasWork = true, melody, passage = '', note = '', isFavorite }, index) => {
        // `at(-1)` is the last studio in the list and so the latest, which makes `studio: 4` the
        // fourth from the end. If there are fewer studios, the clip is left out, and the other
        // clips keep their numbers because these come from the position in `CLIPS`.
        const studio = own.at(-studiosAgo);
        if (!person || !studio) return [];
        const work = hasWork ? studio.works[0] : undefined;
        // The offset from the start grows with the index, so two clips of one studio differ in
        // time: the first is made after 2 minutes, the sixth after 7. The user's shortest studio
        // has 21 minutes, half of the usual 42, so all of them fall within it.
        const recording: StoredRecording = {
          studioId: studio.id,
          songId: work?.id ?? '',
          songName: work?.name ?? '',
          passage,
          note,
          isFavorite: isFavorite ?? false,
          duration: getSoundSeconds(melody),
          instrument: person.instrument,
          tags: [],
          mediaUrl: getSoundPath(person.instrument, melody),
          timeCreated: new Date(studio.start.getTime() + (index + 2) * MINUTE),
        };
        return [[`users/${person.uid}/user_recordings/clip-${index + 1}`, { ...recording }]];
      },
    ),
  );
}
