import { useCallback, useState } from 'react';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { MainNav } from '@/common/MainNav';
import type { RewardsList } from '@/data/shop/contract/Reward';
import { useRewardsQuery } from '@/data/shop/rewards';
import { type LiveTab, TAB_LABELS } from '@/data/studios/contract/liveCategories';
import { DailyGiftSheet } from '@/features/personalize/public/DailyGiftSheet';
import { useToasts } from '@/ui/notices/useToasts';
import { SheetSingleSelect } from '@/ui/sheets/SheetSingleSelect';
import { chooseLiveTab, LIVE_TABS } from './liveTabs';

interface Props {
  filterType: LiveTab;
  setFilterType: (filterType: LiveTab) => void;
}

const hasDailyGift = (list: RewardsList | undefined): boolean =>
  list?.rewards.some(({ source }) => source === 'daily') ?? false;

/** Top bar of the "Live" tab, with the daily gift. */
export function StudiosHeader({ filterType, setFilterType }: Props) {
  const hasFilterSheet = useFeatureFlagEnabled(FeatureFlagKey.LiveNowFilterSheet);
  const { data, isFetching, isPaused, isError, refetch } = useRewardsQuery();
  const hasGift = hasDailyGift(data);
  const { onShowError } = useToasts();
  const [isOpeningGift, setOpeningGift] = useState(false);
  const [isCountdownOpen, setCountdownOpen] = useState(false);
  const [isFilterOpen, setFilterOpen] = useState(false);
  const pressGift = useCallback(async () => {
    // Today's gift may be missing until the list has been loaded.
    const isUnread = !hasGift && (isFetching || isError);
    const rewards = isUnread ? await refetch({ cancelRefetch: false }) : { data, isPaused, isError };
    if (hasDailyGift(rewards.data)) setOpeningGift(true);
    else if (rewards.isPaused || rewards.isError) onShowError('Unable to open your daily gift');
    else setCountdownOpen(true);
  }, [data, hasGift, isFetching, isPaused, isError, refetch, onShowError]);
  const pressFilter = useCallback(() => setFilterOpen(true), []);
  // Once a gift is claimed, tomorrow's must not open by itself.
  if (isOpeningGift && !hasGift) setOpeningGift(false);

  return (
    <>
      <MainNav
        title="Live now"
        titleIcon={hasFilterSheet ? 'Filter' : undefined}
        onPressTitleIcon={pressFilter}
        icon="Gift"
        mark={hasGift ? 'ready' : undefined}
        onPress={pressGift}
        backgroundColor="White"
      />
      <DailyGiftSheet
        hasReward={isOpeningGift}
        onLeave={() => setOpeningGift(false)}
        showCountdown={isCountdownOpen}
        setShowCountdown={setCountdownOpen}
      />
      <SheetSingleSelect
        title="Filter live studios"
        modalVisible={isFilterOpen}
        setModalVisible={setFilterOpen}
        itemSelected={TAB_LABELS[filterType]}
        actionItems={LIVE_TABS.map((key) => ({
          label: TAB_LABELS[key],
          onPress: () => chooseLiveTab(key, setFilterType),
        }))}
      />
    </>
  );
}
