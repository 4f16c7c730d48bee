import { defaultAvatarConfiguration } from '@/data/scenes/contract/vectors';
import type { DocumentData } from '@/platform/database/Database';
import type { StudioRecord } from './StudioRecord';
import { studioFromFirestore } from './studioFromFirestore';

/** For the player who has just opened the studio: complete before any reply tells the rest. */
export function studioConverter(data: DocumentData | undefined, id: string): StudioRecord {
  const studio = studioFromFirestore(data, id);
  return {
    ...studio,
    author: { uid: studio.authorId },
    avatarConfiguration: studio.avatarConfiguration ?? defaultAvatarConfiguration(studio.vectorAvatar),
    listenerCount: Number(data?.listenerCount ?? 0),
    songIndex: Math.round(Number(data?.songIndex ?? 0)),
  };
}
