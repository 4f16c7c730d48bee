import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { MinimumListenerStudioDuration } from '@/data/studios/contract/studioLimits';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { OnboardListenerState } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { useDockedStudio } from '@/features/studio/engine/public/studioHooks';
import { GoldenHourInfoButton } from '@/features/studio/lobby/public/GoldenHourInfoButton';
import { useListenOnboardComplete } from '@/features/studio/lobby/public/useListenOnboardComplete';
import { useEndPerformance } from '@/features/studio/player/end/useEndPerformance';
import { NavShade } from '@/features/studio/player/NavShade';
import { useMakeStudioPublic } from '@/features/studio/player/useMakeStudioPublic';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { FINGER, ICON_GAP } from '@/theme/touchSizes';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { ChallengeInfo } from './ChallengeInfo';
import { CloseStudioListenerSheet } from './CloseStudioListenerSheet';
import { CloseStudioPlayerSheet } from './CloseStudioPlayerSheet';
import { SoloOptionsSheet } from './SoloOptionsSheet';

interface Props {
  studio: StudioRecord;
  /** Closes the chat. */
  onPressClose: () => void;
}

/** Top bar of the listener's page. */
export function SoloNav({ studio, onPressClose }: Props) {
  const { top } = useSafeAreaInsets();
  const isMine = useStudioIsMine(studio);
  const [timeJoined] = useState(() => Date.now());
  const [openSheet, setOpenSheet] = useState<'menu' | 'close'>();
  const leave = useLeave(studio);
  const minimize = useMinimize(timeJoined);
  const open = (sheet: 'menu' | 'close') => {
    dismissKeyboard();
    setOpenSheet(sheet);
  };
  const close = () => setOpenSheet(undefined);
  const leaveAndClose = () => {
    close();
    leave();
  };

  return (
    <>
      <TapArea onPress={onPressClose} style={[styles.bar, { paddingTop: top, minHeight: top + FINGER }]}>
        <NavShade />
        {isMine ? (
          <OKA.Svg icon="Exit" color="Pebble" aria-label="Exit studio?" onPress={() => open('close')} />
        ) : (
          <OKA.Svg
            icon="ChevronDown_S"
            small
            color="Pebble"
            aria-label="Minimize studio"
            accessibilityHint="Tap to minimize studio and use the rest of Virel without leaving"
            onPress={() => {
              dismissKeyboard();
              if (!minimize()) open('close');
            }}
          />
        )}
        <View style={styles.right}>
          {studio.isPrivate ? (
            <PrivateStudioButton studio={studio} />
          ) : (
            studio.challengeId !== '' && <ChallengeInfo studio={studio} />
          )}
          <GoldenHourInfoButton
            isDark
            color="Gravity"
            isVisible={Boolean(studio.goldenHourEventId)}
            title="Golden Hour"
            body="This studio will generate more tokens and items for its player and listeners."
          />
          <OKA.Svg
            icon="DotsHorizontal"
            color="Pebble"
            aria-label="Studio menu"
            onPress={() => open('menu')}
          />
        </View>
      </TapArea>
      <SoloOptionsSheet
        studio={studio}
        isOpen={openSheet === 'menu'}
        setIsOpen={(isOpen) => setOpenSheet(isOpen ? 'menu' : undefined)}
        onPressLeave={() => open('close')}
      />
      {isMine ? (
        <CloseStudioPlayerSheet
          studio={studio}
          isOpen={openSheet === 'close'}
          onClose={close}
          onLeave={leaveAndClose}
        />
      ) : (
        <CloseStudioListenerSheet
          isOpen={openSheet === 'close'}
          timeJoined={timeJoined}
          onClose={close}
          onLeave={leaveAndClose}
        />
      )}
    </>
  );
}

function PrivateStudioButton({ studio }: { studio: StudioRecord }) {
  const [isOpen, setIsOpen] = useState(false);
  const isMine = useStudioIsMine(studio);
  const makePublic = useMakeStudioPublic(studio);
  return (
    <>
      <OKA.Svg
        icon="Lock"
        color="Pebble"
        aria-label="This is a private studio"
        accessibilityHint="Activate to view info about private studios"
        onPress={() => setIsOpen(true)}
      />
      <OKA.Sheet.Info
        isDark
        modalVisible={isOpen}
        setModalVisible={setIsOpen}
        title="Private studio"
        body="This studio is private, which means only those invited can find it and enter."
        numberOfLines={4}
        buttonText="Got it"
        onPress={() => setIsOpen(false)}
        buttonTextSecondary="Make Public"
        onPressSecondary={isMine ? makePublic : undefined}
      />
    </>
  );
}

/** Players who leave their own studio end it, which also ends the stay. */
function useLeave(studio: StudioRecord) {
  const isMine = useStudioIsMine(studio);
  const { leaveStudio } = useDockedStudio();
  const { end } = useEndPerformance(studio);
  return () => (isMine ? end('user-ended') : leaveStudio());
}

/** Returns whether the studio was minimized. New listeners are asked to stay instead. */
function useMinimize(timeJoined: number) {
  const { onboardListenerState } = useMe().me;
  const { updateOnboardListenerState } = useConnectOnboard();
  const { updateDockState } = useDockedStudio();
  const isExperienced = useListenOnboardComplete();
  return () => {
    if (!isExperienced) return false;
    const hasStayed = Date.now() - timeJoined > MinimumListenerStudioDuration * 60_000;
    if (hasStayed || onboardListenerState === OnboardListenerState.Join) {
      updateOnboardListenerState(OnboardListenerState.Finished);
    }
    updateDockState('docked');
    return true;
  };
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    /** Above the studio, which is read after it. */
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Space.M,
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: ICON_GAP },
});
