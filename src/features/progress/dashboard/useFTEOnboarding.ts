import { useEffect, useMemo, useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { DIM_HEIGHT, DIM_WIDTH } from '@/base/screen';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { useSheetTurn } from '@/common/useSheetTurn';
import type { OnboardingJourneyEntry } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { useUserCountWithInstumentQuery } from '@/data/users/userLists';
import { formatNumberToString } from '@/format/numbers';
import { IMG_ONBOARD } from '@/theme/pictures';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';

/** Lets the page finish its transition first. */
const REST_MS = 600;

const isNudge = ({ type }: OnboardingJourneyEntry) => type === 'FTE_NUDGE_GROUPS_FRIENDS';

/** The added time makes the date local. Without it, the date would mean midnight UTC. */
const isDueNudge = (entry: OnboardingJourneyEntry) =>
  entry.type === 'FTE_NUDGE_GROUPS_FRIENDS' && new Date(`${entry.dueDateISO}T00:00`) < new Date();

/** From the day after signing up, shows a dialog that leads to groups and friends, until it has been seen. */
export function useFTEOnboarding(): void {
  const { studioMedia, onboardingJourney } = useMe().me;
  const instrument = studioMedia[0] ?? 'music';
  const isFocused = useScreenFocus();
  // Memoized, so that the dialog doesn't interrupt somebody who stays past midnight.
  const isWanted = useMemo(() => Boolean(onboardingJourney?.some(isDueNudge)), [onboardingJourney]);
  const [step, setStep] = useState<'waiting' | 'counted' | 'shown'>('waiting');
  const { data, refetch } = useUserCountWithInstumentQuery({
    args: { instrument },
    options: { enabled: false },
  });

  useEffect(() => {
    if (!isFocused || !isWanted || step !== 'waiting') return;
    const timer = setTimeout(async () => {
      await refetch();
      setStep('counted');
    }, REST_MS);
    return () => clearTimeout(timer);
  }, [isFocused, isWanted, step, refetch]);

  const { onUpdateStored } = useUserUpdate();
  const { openPopover } = usePopoverScreen({
    title: { children: 'Make music friends' },
    body: { children: getInvitation(data?.data ?? 0, instrument), color: 'Pebble' },
    assetUrl: IMG_ONBOARD.MakeFriends,
    assetSize: { width: 0.8 * DIM_WIDTH, height: 0.3 * DIM_HEIGHT },
    buttons: [{ text: 'Next', onPress: () => goTo('FTEGroupsForYou') }],
    onPop: () =>
      void onUpdateStored('onboardingJourney', (stored = []) => stored.filter((entry) => !isNudge(entry))),
  });
  const hasTurn = useSheetTurn(step === 'counted');
  useEffect(() => {
    if (!hasTurn) return;
    setStep('shown');
    openPopover();
    track(TRK_ONBOARD.FTEGroupsFriendsNudge);
  }, [hasTurn, openPopover]);
}

function getInvitation(count: number, instrument: string): string {
  const hundreds = 100 * Math.floor(count / 100);
  return hundreds > 100
    ? `Meet more than **${formatNumberToString(hundreds)}** people practicing ${instrument} on Virel.`
    : `Meet other people practicing ${instrument} on Virel.`;
}
