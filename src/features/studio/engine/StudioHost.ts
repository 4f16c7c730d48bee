import type { QueryClient } from '@tanstack/react-query';
import type { AgoraEngineSettings } from '@/base/flags/AgoraEngineSettings';
import type { MessagingStatus } from '@/base/handleError';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { StudioActionRequest, StudioActionResult } from '@/data/studios/studioActions';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { EventProperties } from '@/platform/analytics/Analytics';
import type { MessagingClient } from '@/platform/messaging/Messaging';
import type { Voice } from '@/platform/voice/Voice';
import type { Clock } from './Clock';

/** The parts of the app that the engine depends on, for one signed-in user. */
export interface StudioHost {
  clock: Clock;
  queryClient: QueryClient;
  messaging: MessagingClient;
  voice: Voice;
  getVoiceSettings(): AgoraEngineSettings;
  getMe(): MeRecord;
  makeId(): string;
  isAppActive(): boolean;
  watchAppState(onChange: (isActive: boolean) => void): () => void;
  postStudioAction(request: StudioActionRequest): Promise<StudioActionResult>;
  /** The id of the user's studio that has opened without an answer to this device. */
  findUnansweredStudio(): Promise<string | undefined>;
  /** Reads the document from the database, bypassing the cache and without its author. */
  readStudio(studioId: string): Promise<StudioRecord>;
  /** The latest listeners who are still in the studio. */
  readListeners(studioId: string, limit: number): Promise<StudioListener[]>;
  /** Undefined if there is no such user. */
  readUser(uid: string): Promise<PublicUser | undefined>;
  track(event: string, properties?: EventProperties): void;
  handleError(error: unknown): void;
  handleErrorPubnub(status: MessagingStatus): void;
}
