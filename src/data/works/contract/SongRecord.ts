import { readStored } from '@/data/contract/fields';
import { type Stored, toWholeNumber } from '@/data/contract/storedValues';
import type { DocumentData } from '@/platform/database/Database';
import { SONG_FIELDS } from './songFields';
import { WorkType } from './WorkType';

/** A work as listed in playlists and among the trending works. */
export interface SongMinRecord {
  id: string;
  name: string;
  composer: string;
  songType: WorkType;
  imageUrl: string;
  /** "virel" for the app's own catalogue, "user/…" for a user's private work. */
  source: string;
}

/** A work with figures about how it is played. */
export interface SongRecord extends SongMinRecord {
  timeUpdated: Date;
  playerAvatars: string[];
  totalMinutes: number;
}

/** A work as shown on its own page. */
export interface Work extends SongRecord {
  playCount: number;
  playerCount: number;
  /** The work is featured. */
  isActivated: boolean;
  /** Trivia of one or two sentences each. */
  facts: string[];
}

export function songMinConverter(data: DocumentData, id: string): SongMinRecord {
  const song = readStored<SongMinRecord>(data, SONG_FIELDS);
  return {
    id,
    name: song.name ?? '',
    composer: song.composer ?? '',
    songType: song.songType ?? WorkType.Music,
    imageUrl: song.imageUrl ?? '',
    source: song.source ?? '',
  };
}

export function songConverter(data: DocumentData, id: string): SongRecord {
  const song = data as Stored<SongRecord>;
  return {
    ...songMinConverter(data, id),
    timeUpdated: song.timeUpdated ?? new Date(),
    playerAvatars: song.playerAvatars ?? [],
    totalMinutes: toWholeNumber(song.totalMinutes),
  };
}

export function workConverter(data: DocumentData, id: string): Work {
  const work = data as Stored<Work>;
  return {
    ...songConverter(data, id),
    playCount: work.playCount ?? 0,
    playerCount: work.playerCount ?? 0,
    isActivated: work.isActivated ?? false,
    facts: work.facts ?? [],
  };
}

/** The work as stored in a playlist. */
export const toSongDocument = (song: Stored<SongMinRecord & { authorId: string }>) => ({
  name: song.name ?? '',
  composer: song.composer ?? '',
  songType: song.songType ?? WorkType.Music,
  source: song.source ?? 'virel',
  authorId: song.authorId ?? 'virel',
  imageUrl: song.imageUrl ?? '',
});
