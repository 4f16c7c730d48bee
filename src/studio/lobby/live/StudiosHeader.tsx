/*
 * Draws the top bar of the live studios together with the two sheets it opens, one for the daily
 * gift and one for the filter. A tap on the gift is only remembered at first and settled during a
 * render, once the rewards tell whether a gift is there. It then opens either the gift or the
 * countdown. The chosen filter belongs to the caller.
 */
import { useCallback, useState } from 'react';
import { FeatureFlagKey } from '@/app/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/app/base/flags/useFeatureFlag';
import { MainNav } from '@/app/common/MainNav';
import { useRewardsQuery } from '@/data/shop/rewards';
import { type LiveTab, TAB_LABELS } from '@/data/studios/contract/liveCategories';
import { DailyGiftSheet } from '@/personalize/public/DailyGiftSheet';
import { SheetSingleSelect } from '@/ui/sheets/SheetSingleSelect';
import { chooseLiveTab } from './chooseLiveTab';
import { LIVE_TABS } from './LIVE_TABS';

interface Props {
  filterType: LiveTab;
  setFilterType: (filterType: LiveTab) => void;
}

/** The top bar with the gift of the day. */
export function StudiosHeader({ filterType, setFilterType }: Props) {
  const hasFilterSheet = useFeatureFlagEnabled(FeatureFlagKey.LiveNowFilterSheet);
  const { data, isFetching } = useRewardsQuery();
  // False until rewards have arrived, so neither the dot nor the gift shows before then.
  const hasGift = data?.rewards.some(({ source }) => source === 'daily') ?? false;
  // A tap not yet answered. If it comes during the first read, it waits; if a gift is already
  // known, it is answered at once, even while the list is being read again.
  const [isPressed, setPressed] = useState(false);
  const [isOpeningGift, setOpeningGift] = useState(false);
  const [isCountdownOpen, setCountdownOpen] = useState(false);
  const [isFilterOpen, setFilterOpen] = useState(false);
  const pressGift = useCallback(() => setPressed(true), []);
  const pressFilter = useCallback(() => setFilterOpen(true), []);
  // today's gift may not be in the list before it has been read
  if (isPressed && (hasGift || !isFetching)) {
    // State set during rendering makes React render again at once. Clearing the tap first makes
    // the condition false next time, without which this would loop.
    setPressed(false);
    if (hasGift) setOpeningGift(true);
    else setCountdownOpen(true);
  }
  // tomorrow's gift waits for a tap of its own
  if (isOpeningGift && !hasGift) setOpeningGift(false);

  return (
    <>
      <MainNav
        title="Live now"
        titleIcon={hasFilterSheet ? 'Filter' : undefined}
        onPressTitleIcon={pressFilter}
        icon="Gift"
        hasDot={hasGift}
        onPress={pressGift}
        backgroundColor="White"
      />
      <DailyGiftSheet
        hasReward={isOpeningGift}
        onFailed={() => setOpeningGift(false)}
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
          // The sheet shows labels, but the choice is passed on as the tab's key, the form
          // filterType has.
          onPress: () => chooseLiveTab(key, setFilterType),
        }))}
      />
    </>
  );
}
