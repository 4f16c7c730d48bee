import type { Instant } from '@/format/dates';
import type { WorkType } from './WorkType';

interface RecordingFields {
  /** Empty or missing for a clip without a work, as is the name. */
  songId?: string;
  songName?: string;
  studioId?: string;
  note?: string;
  isFavorite?: boolean;
  /** Seconds. */
  duration?: number;
  tags?: string[];
}

/** An audio clip, recorded in a studio. */
export interface Recording extends RecordingFields {
  id: string;
  /** Address of the sound. */
  uri: string;
  /** In lower case; empty when the clip has none. */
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

/** What a new clip is given; its bytes go to `uploadUrl`. */
export interface NewRecording extends RecordingFields {
  id: string;
  passage?: string;
  uploadUrl: string;
}

/** A work with the number of the user's clips of it. */
export interface SongWithRecordings {
  /** Absent for the entry of the clips without a work. */
  id?: string;
  name?: string;
  composer?: string;
  songType?: WorkType;
  avatarUrl?: string;
  source?: string;
  recordingCount: number;
}
