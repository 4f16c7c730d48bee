import type { Instant } from '@/format/dates';
import type { WorkType } from './WorkType';

interface RecordingFields {
  /** Like `songName`, empty or missing for a clip without a work. */
  songId?: string;
  songName?: string;
  studioId?: string;
  note?: string;
  isFavorite?: boolean;
  /** In seconds. */
  duration?: number;
  tags?: string[];
}

/** An audio clip that was recorded in a studio. */
export interface Recording extends RecordingFields {
  id: string;
  /** The address of the audio file. */
  uri: string;
  /** In lower case; empty if the clip has none. */
  passage: string;
  instrument: string;
  timeCreated: Date;
}

export interface SentRecording extends RecordingFields {
  recordingId: string;
  mediaUrl?: string;
  passage?: string;
  instrument?: string;
  timeCreated?: Instant;
}

/** A new clip, whose audio is then uploaded to `uploadUrl`. */
export interface NewRecording extends RecordingFields {
  id: string;
  passage?: string;
  uploadUrl: string;
}

/** A work with the number of clips that the user has of it. */
export interface SongWithRecordings {
  /** Absent in the entry for all clips without a work. */
  id?: string;
  name?: string;
  composer?: string;
  songType?: WorkType;
  avatarUrl?: string;
  source?: string;
  recordingCount: number;
}
