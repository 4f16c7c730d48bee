import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { shareOfHeight } from '@/base/screen';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { GlowOverlay } from '@/features/studio/player/boosts/GlowOverlay';
import { ABOVE_DRAWER, SoloChatSheet } from '@/features/studio/player/chat/SoloChatSheet';
import { useStudioWelcome } from '@/features/studio/player/useStudioWelcome';
import { getFirstName } from '@/format/names';
import { useKeepAwake } from '@/platform/keepAwake/useKeepAwake';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { SoloAmps } from './SoloAmps';
import { SoloNav } from './SoloNav';
import { StudioWelcomeSheet } from './StudioWelcomeSheet';

const LOWEST_CHAT = 100;

interface Props {
  studio: StudioRecord;
  nowPlayingSong?: SongMinRecord;
}

/** A running studio as its listeners see it. */
export function StudioDuring({ studio, nowPlayingSong }: Props) {
  const isMine = useStudioIsMine(studio);
  const isGoldenHourOn = useFeatureFlagEnabled(FeatureFlagKey.GoldenHour);
  const [isChatOpen, setIsChatOpen] = useState(false);
  const [chatHeight, setChatHeight] = useState(0);
  useKeepAwake();
  useStudioWelcome(studio);
  const isOnBreak = Boolean(studio.timeBreaked);
  const closeChat = () => {
    dismissKeyboard();
    setIsChatOpen(false);
  };
  return (
    <>
      <TapArea style={styles.content} onPress={isChatOpen ? closeChat : undefined}>
        {!(isMine && studio.isFocus) && <SoloNav studio={studio} onPressClose={closeChat} />}
        <SoloAmps
          studio={studio}
          nowPlayingSong={nowPlayingSong}
          isChatOpen={isChatOpen}
          onCloseChat={closeChat}
        />
        <View
          style={styles.chatSpace}
          onLayout={({ nativeEvent }) => setChatHeight(nativeEvent.layout.height)}
        />
      </TapArea>
      {studio.goldenHourEventId && !isOnBreak && isGoldenHourOn && <GlowOverlay />}
      {isOnBreak && <View pointerEvents="none" style={[styles.foot, { height: chatHeight }]} />}
      <SoloChatSheet
        studio={studio}
        isOpen={isChatOpen}
        setIsOpen={setIsChatOpen}
        unexpandedChatHeight={chatHeight}
      />
      {isOnBreak && isChatOpen && <StudioCoffeePill name={studio.author?.name} />}
      {!isMine && <StudioWelcomeSheet />}
    </>
  );
}

/** Mentions the break while the open chat covers it. */
const StudioCoffeePill = ({ name }: { name?: string }) => (
  <View pointerEvents="none" style={styles.pill}>
    <OKA.PillIconLabel
      isDark
      icon="CoffeeFilled"
      backgroundColor="Cosmic"
      label={`${getFirstName(name) || 'The player'} is taking a break`}
    />
  </View>
);

const styles = StyleSheet.create({
  content: { flex: 1 },
  chatSpace: { flexGrow: 1, minHeight: LOWEST_CHAT },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: Colors.DeepSpace },
  pill: {
    position: 'absolute',
    left: 20,
    right: 20,
    bottom: shareOfHeight(1, Space.S - ABOVE_DRAWER),
    alignItems: 'center',
  },
});
