import type { Done, Page, ServerCursor } from '@/data/contract/replies';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { Instant } from '@/format/dates';
import type { NewRecording, SentRecording, SongWithRecordings } from './Recording';
import type { SongMinRecord } from './SongRecord';
import type { SentWorkPost, SentWorkQuestion, Vote } from './WorkPostItem';

export interface WorkPlayerRow extends PublicUser {
  timeUpdated: Date;
  totalMinutes: number;
}

interface SentWorkPlayer extends Omit<PublicUser, 'uid'> {
  /** The player's uid. */
  id: string;
  timeUpdated?: Instant;
  totalMinutes?: number;
}

export interface WorkFunctions {
  /** Clips are private, so the functions for them only reach the caller's own. */
  'http-getRecordings': {
    /**
     * An empty `songId` selects the clips without a work. Without `songId` and `studioId`, the reply contains
     * all of the user's clips.
     */
    request: {
      songId?: string;
      studioId?: string;
      passage?: string;
      isFavorite?: boolean;
      cursor?: ServerCursor;
    };
    /** `passages` are those of all clips of the work or studio, whatever `passage` and `isFavorite` say. */
    reply: Page<'recordings', SentRecording> & { passages?: string[] };
  };
  'http-getSongsWithRecordings': {
    request: { cursor?: ServerCursor; excludeRecordingsWithoutSong: boolean };
    reply: Page<'songs', SongWithRecordings>;
  };
  'http-postCreateRecording': {
    request: { studioId: string; instrument: string; tags: string[]; songId: string; isPrivate: boolean };
    reply: NewRecording;
  };
  'http-postDeleteRecording': { request: { recordingId: string }; reply: Done };
  /** Fields that are missing stay as they are. An empty `songId` leaves the clip without a work. */
  'http-postEditRecording': {
    request: {
      recordingId: string;
      passage?: string;
      note?: string;
      songId?: string;
      isFavorite?: boolean;
    };
    reply: Done;
  };
  'http-getSongPosts': {
    /** `parentPostId` selects the comments on a post, `questionId` the answers to a question. */
    request: { songId: string; parentPostId?: string; questionId?: string; cursor?: ServerCursor };
    reply: Page<'posts', SentWorkPost>;
  };
  'http-getSongQuestions': {
    request: { songId: string; cursor?: ServerCursor };
    reply: Page<'questions', SentWorkQuestion>;
  };
  'http-getSongPlayers': {
    request: { songId: string; orderBy: 'totalMinutes' | 'timeUpdated'; cursor?: ServerCursor };
    reply: Page<'players', SentWorkPlayer>;
  };
  'http-postAddSongPost': {
    /** A comment has a `parentPostId` and an answer a `questionId`. Otherwise these are empty. */
    request: {
      body: string;
      songId: string;
      parentPostId: string;
      questionId: string;
      mediaUrls: string[];
      relatedWorks: string[];
      tags: string[];
      instrument: string;
      requestId?: string;
    };
    reply: Done;
  };
  'http-postAddSongQuestion': {
    request: { body: string; instrument?: string; songId: string; requestId?: string };
    /** The id of the new question. */
    reply: string;
  };
  /** Only its author deletes a post. Its comments go too. */
  'http-postDeleteSongPost': { request: { postId: string }; reply: Done };
  /** Only its author deletes a question. The answers stay, as posts about the work. */
  'http-postDeleteSongQuestion': { request: { questionId: string }; reply: Done };
  /** The vote replaces an earlier one. 0 takes it back. */
  'http-postVoteSongPost': { request: { postId: string; vote: Vote }; reply: Done };
  'http-postVoteSongQuestion': { request: { questionId: string; vote: Vote }; reply: Done };
  /**
   * Adds a work to the caller's library. Without an id it creates one that only the caller can use. An unknown id
   * that begins with "SP-" is a track of "http-getSpotifySearch", and is added to the catalogue as that service
   * describes it.
   */
  'http-postUserSong': {
    request: { songData: Partial<SongMinRecord>; requestId?: string };
    reply: { song?: SongMinRecord };
  };
  'http-getSpotifySearch': { request: { query: string }; reply: { tracks?: { items?: Track[] } } };
}

interface Track {
  id: string;
  name: string;
  artists: { id: string; name: string }[];
  album: { images: { url: string }[] };
}
