import { CampaignRewardSheet } from '@/personalize/public/CampaignRewardSheet';

/** The sheets that open by themselves, one after another. */
export function StartSheets({ isStudioActive }: { isStudioActive: boolean }) {
  return <>{!isStudioActive && <CampaignRewardSheet />}</>;
}
