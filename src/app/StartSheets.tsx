import { memo } from 'react';
import { UpdateSheet } from '@/common/UpdateSheet';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { CampaignRewardSheet } from '@/features/personalize/public/CampaignRewardSheet';
import { NewBadgeSheet } from '@/features/progress/public/NewBadgeSheet';
import { NewUserBadgeSheet } from '@/features/progress/public/NewUserBadgeSheet';
import { useListenOnboardComplete } from '@/features/studio/lobby/public/useListenOnboardComplete';
import { AnnouncementSheet } from './AnnouncementSheet';

/** Sheets that open by themselves, one at a time. Newcomers only see the first of them. */
export const StartSheets = memo(function StartSheets({ isListening }: { isListening: boolean }) {
  const hasPlayed = useMe().me.onboardPlayerState >= ONB_PLAY_STATE.START;
  const hasListened = useListenOnboardComplete();
  return (
    <>
      {!isListening && <CampaignRewardSheet />}
      {(hasPlayed || hasListened) && (
        <>
          <UpdateSheet />
          <AnnouncementSheet />
          <NewBadgeSheet />
          <NewUserBadgeSheet />
        </>
      )}
    </>
  );
});
