import type { Done, Page, ServerCursor } from '@/data/contract/replies';
import type { NewRecording, SentRecording, SongWithRecordings } from './Recording';
import type { SongMinRecord } from './SongRecord';
import type { SentWorkPlayer } from './WorkPlayerRow';
import type { SentWorkPost, SentWorkQuestion, Vote } from './WorkPostItem';

export interface WorkFunctions {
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
    request: {
      body: string;
      songId: string;
      parentPostId: string;
      questionId: string;
      mediaUrls: string[];
      relatedWorks: string[];
      tags: string[];
      instrument: string;
    };
    reply: Done;
  };
  'http-postAddSongQuestion': {
    request: { body: string; instrument?: string; songId: string };
    /** The id of the new question. */
    reply: string;
  };
  'http-postDeleteSongPost': { request: { postId: string }; reply: Done };
  'http-postDeleteSongQuestion': { request: { questionId: string }; reply: Done };
  /** The vote replaces an earlier one. 0 takes it back. */
  'http-postVoteSongPost': { request: { postId: string; vote: Vote }; reply: Done };
  'http-postVoteSongQuestion': { request: { questionId: string; vote: Vote }; reply: Done };
  'http-postUserSong': {
    request: { songData: Partial<SongMinRecord> };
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
