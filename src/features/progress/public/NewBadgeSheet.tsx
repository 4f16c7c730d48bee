/*
 * Opens a sheet when a listening badge is reached. Two effects watch for the two causes, the
 * onboarding state and the number of days, and each picks a badge before it asks to open.
 * `useSheetTurn` then decides when the sheet is really shown, and closing it also moves the
 * onboarding on if it was at the badge step.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { goTo, goToTab } from '@/base/navigation/navigate';
import { useSheetTurn } from '@/common/useSheetTurn';
import { BADGE_INFO, getBadgePicture, LISTEN_BADGES } from '@/data/progress/badges';
import { useListenStatsQuery } from '@/data/progress/practiceStats';
import { ONB_PLAY_STATE, OnboardListenerState } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

const SIZE = 2 * Width.ImageXXL;

/** Announces badges for listening: one for the first studio, the others for certain numbers of days. */
export function NewBadgeSheet() {
  const { uid, onboardListenerState, onboardPlayerState } = useMe().me;
  const { updateOnboardListenerState } = useConnectOnboard();
  const days = useListenStatsQuery({ args: { meUid: uid } }).data?.totalNumberOfDays ?? 0;
  const isFirst = onboardListenerState === OnboardListenerState.Badge;
  const [badgeKey, setBadgeKey] = useState('social');
  const [isOpen, setIsOpen] = useState(false);
  // A ref, because remembering the last count must not cause another render.
  const lastDays = useRef(0);

  useEffect(() => {
    if (!isFirst) return;
    setBadgeKey('social');
    setIsOpen(true);
  }, [isFirst]);
  useEffect(() => {
    // A larger step means that the days have only just been loaded.
    const isNew = days === lastDays.current + 1 && LISTEN_BADGES.includes(days);
    // Stored on each run, even if nothing is announced, so that the next step is measured from the
    // current count. Going from 0 to 7 on loading is a step of 7 and stays silent. Going from 7 to
    // 8 later is a step of 1 and opens the sheet if 8 is in `LISTEN_BADGES`.
    lastDays.current = days;
    if (!isNew) return;
    setBadgeKey(`listen${days}`);
    setIsOpen(true);
  }, [days]);

  const hasTurn = useSheetTurn(isOpen);
  const badge = BADGE_INFO[badgeKey];
  const close = () => {
    setIsOpen(false);
    // Badges for days end here. Just the first badge completes the onboarding and leads to the
    // dashboard.
    if (!isFirst) return;
    updateOnboardListenerState(OnboardListenerState.Complete);
    goToTab('Dashboard');
  };
  const openBadges = () => {
    // Closing comes first because it may switch to the dashboard tab. In the other order, that
    // switch would come after the badges had been opened.
    close();
    goTo('ProfileBadges');
  };
  // A key without an entry in `BADGE_INFO` shows nothing. The hooks are all above this line, so
  // they run either way.
  if (!badge) return null;
  return (
    <OKA.Sheet.Base center modalVisible={hasTurn} setModalVisible={close}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <OKA.Image asset={{ uri: getBadgePicture(badge) }} width={SIZE} height={SIZE} />
        {isFirst && <OKA.Text.Overline color="Pebble">First Listening Badge</OKA.Text.Overline>}
        <OKA.Space.XXS />
        <OKA.Text.H2 center>{badge.title}</OKA.Text.H2>
        <OKA.Space.XS />
        <OKA.Text.Body1 center color="Pebble">
          {badge.description}
        </OKA.Text.Body1>
      </ScrollView>
      <OKA.Space.M />
      {onboardPlayerState >= ONB_PLAY_STATE.WELCOME && (
        <>
          <OKA.Button.Secondary onPress={openBadges}>View in achievements</OKA.Button.Secondary>
          <OKA.Space.S />
        </>
      )}
      <OKA.Button.Primary onPress={close}>Sounds good</OKA.Button.Primary>
    </OKA.Sheet.Base>
  );
}

const styles = StyleSheet.create({
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center' },
});
