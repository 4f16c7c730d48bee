import { serverNow } from '@/base/serverTime';
import { type StudioRecord, studioFromFirestore } from '@/data/studios/contract/StudioRecord';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';

/** The studio in which new users try things out. It only exists in the cache. */
export const makeDemoStudio = (me: MeRecord): StudioRecord => ({
  ...studioFromFirestore({ timeCreated: new Date(serverNow()) }, STUDIO_DEMO_ID),
  authorId: me.uid,
  author: me,
  tag: me.studioMedia[0] ?? 'music',
  bio: 'Demo studio',
  isPrivate: false,
  avatarConfiguration: me.avatarConfiguration,
  vectorAvatar: me.vectorAvatar,
  vectorRoom: me.vectorRoom,
  isInitialized: true,
  isDemo: true,
});
