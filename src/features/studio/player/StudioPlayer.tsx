import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { type LayoutChangeEvent, type LayoutRectangle, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { services } from '@/base/services';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { StudioSceneRoom } from '@/features/personalize/public/StudioSceneRoom';
import { useChatContext, useDecision, useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { BoostedXpIndicatorPill } from '@/features/studio/player/boosts/BoostedXpIndicatorPill';
import { BoostedXpMessageList } from '@/features/studio/player/boosts/BoostedXpMessageList';
import { GlowOverlay } from '@/features/studio/player/boosts/GlowOverlay';
import { ChatMessages } from '@/features/studio/player/chat/ChatMessages';
import { PlayerEndSheet } from '@/features/studio/player/end/PlayerEndSheet';
import { ChallengeInfo } from '@/features/studio/player/listener/ChallengeInfo';
import { StudioNowPlaying } from '@/features/studio/player/playing/StudioNowPlaying';
import { ControlTimer } from '@/features/studio/timer/public/ControlTimer';
import { SoloTimerSheet } from '@/features/studio/timer/public/SoloTimerSheet';
import { useKeepAwake } from '@/platform/keepAwake/useKeepAwake';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { Spotlight } from '@/ui/pictures/Spotlight';
import { ActiveStudioPerformance } from './ActiveStudioPerformance';
import { DecisionNotice } from './DecisionNotice';
import { NavShade } from './NavShade';
import { RoomFrame, useRoomHeight } from './RoomFrame';
import { StudioIdForStaff } from './StudioIdForStaff';
import { StudioVideoBackground } from './StudioVideoBackground';
import { useMicCheck } from './useMicCheck';
import { useStudioWelcome } from './useStudioWelcome';
import { useTakeBreak } from './useTakeBreak';

const NOWHERE: LayoutRectangle = { x: 0, y: 0, width: 0, height: 0 };
/** With more listeners than this, the chat updates less often to avoid constant rendering. */
const LARGE_AUDIENCE = 100;

interface Props {
  studio: StudioRecord;
  nowPlayingSong?: SongMinRecord;
}

/** What players see in their own studio, the demo included. */
export function StudioPlayer({ studio, nowPlayingSong }: Props) {
  const [sceneRect, setSceneRect] = useState(NOWHERE);
  const [nowPlayingHeight, setNowPlayingHeight] = useState(0);
  const roomHeight = useRoomHeight();
  const [openSheet, setOpenSheet] = useState<'end' | 'timer'>();
  const setOpen = (sheet: 'end' | 'timer') => (isOpen: boolean) => setOpenSheet(isOpen ? sheet : undefined);
  const onLayout = useCallback((event: LayoutChangeEvent) => setSceneRect(event.nativeEvent.layout), []);
  const isGoldenHourOn = useFeatureFlagEnabled(FeatureFlagKey.GoldenHour);
  const { trackBreak } = useStudioUpdate();
  const startBreak = useTakeBreak(studio);
  const isOnBreak = Boolean(studio.timeBreaked);
  const isDeciding = useDecision() !== 'none';

  useStudioInstrumentation(studio);
  useStudioWelcome(studio);
  useKeepAwake();
  useMicCheck(studio);
  useChatPace(studio.listenerCount ?? 0);
  useEffect(() => {
    if (isOnBreak) setOpenSheet(undefined);
  }, [isOnBreak]);

  const takeBreak = () => {
    setOpenSheet(undefined);
    trackBreak(studio, true);
    void startBreak();
  };

  const boosts = studio.activeXpBoosts ?? [];
  return (
    <>
      <StudioBackground studio={studio}>
        <View style={isDeciding && styles.waiting}>
          <RoomFrame>
            <Scene studio={studio} onLayout={onLayout} />
          </RoomFrame>
        </View>
      </StudioBackground>
      <ChatMessages studio={studio} sceneRect={sceneRect} nowPlayingHeight={nowPlayingHeight}>
        <StudioHeader studio={studio} onPressClose={() => setOpenSheet('end')}>
          {studio.challengeId !== '' && <ChallengeInfo studio={studio} />}
          {studio.isPerformance ? (
            <BoostPill onPress={() => setOpenSheet('timer')} />
          ) : (
            <ControlTimer studio={studio} onPressTimer={() => setOpenSheet('timer')} />
          )}
        </StudioHeader>
        <View
          style={[styles.nowPlaying, { top: roomHeight + Space.L }]}
          pointerEvents="box-none"
          onLayout={({ nativeEvent }) => setNowPlayingHeight(nativeEvent.layout.height)}
        >
          {boosts.length > 0 && (
            <View style={styles.boosts} pointerEvents="box-none">
              <BoostedXpMessageList />
              <BoostedXpIndicatorPill activeBoosts={boosts} />
            </View>
          )}
          <StudioNowPlaying studio={studio} nowPlayingSong={nowPlayingSong} />
        </View>
        {studio.goldenHourEventId && isGoldenHourOn && <GlowOverlay />}
        {isDeciding && <DecisionNotice />}
      </ChatMessages>
      <PlayerEndSheet studio={studio} isOpen={openSheet === 'end'} setOpen={setOpen('end')} />
      <SoloTimerSheet
        studio={studio}
        isOpen={openSheet === 'timer'}
        setIsOpen={setOpen('timer')}
        initialViewState={studio.isPerformance ? 'consume_potion_sheet' : 'timer_default'}
        onPressTakeBreak={takeBreak}
      />
    </>
  );
}

const StudioBackground = ({ studio, children }: { studio: StudioRecord; children: ReactNode }) => (
  <>
    <StudioVideoBackground studio={studio} />
    <View style={styles.sceneArea}>{children}</View>
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <Spotlight />
    </View>
  </>
);

interface SceneProps {
  studio: StudioRecord;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** In a player's first studio, the sound only starts once they have agreed to use the microphone. */
function Scene({ studio, onLayout }: SceneProps) {
  const { onboardPlayerState } = useMe().me;
  if (studio.isDemo) return <StudioSceneRoom studio={studio} onLayout={onLayout} />;
  if (studio.isFirst && onboardPlayerState < ONB_PLAY_STATE.MIC) return null;
  return <ActiveStudioPerformance studio={studio} onLayout={onLayout} />;
}

interface StudioHeaderProps {
  studio: StudioRecord;
  onPressClose: () => void;
  children?: ReactNode;
}

function StudioHeader({ studio, onPressClose, children }: StudioHeaderProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top + Space.XS }]} pointerEvents="box-none">
      <NavShade sceneTop={Space.L} />
      <View>
        <OKA.Svg icon="X" color="Pebble" aria-label="Close studio" onPress={onPressClose} />
        <StudioIdForStaff studioId={studio.id} />
      </View>
      <View style={styles.headerRight} pointerEvents="box-none">
        {children}
      </View>
    </View>
  );
}

const BoostPill = ({ onPress }: { onPress: () => void }) => (
  <OKA.PillIconLabel
    icon="Lightning_S"
    label="Boost"
    fontType="Overline"
    color="Clay"
    iconColor="Clay"
    backgroundColor="Transparent"
    borderColor="Clay"
    onPress={onPress}
  />
);

/** Adds the studio to error reports. */
function useStudioInstrumentation({ id, authorId }: Pick<StudioRecord, 'id' | 'authorId'>): void {
  const isHostingStudio = useStudioIsMine({ authorId });
  useEffect(() => {
    const { errors } = services();
    errors.setContext('studio', { isHostingStudio, id, authorId });
    return () => errors.setContext('studio', null);
  }, [isHostingStudio, id, authorId]);
}

function useChatPace(listenerCount: number) {
  const chat = useChatContext();
  const interval = listenerCount > LARGE_AUDIENCE ? 3000 : 800;
  useEffect(() => chat.setChatUpdateInterval(interval), [chat, interval]);
}

const styles = StyleSheet.create({
  waiting: { opacity: 0.4 },
  nowPlaying: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  boosts: { position: 'absolute', right: Space.M, bottom: '100%', alignItems: 'flex-end' },
  sceneArea: { ...StyleSheet.absoluteFill, paddingTop: Space.L },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingHorizontal: Space.M,
  },
  headerRight: { flexDirection: 'row', alignItems: 'flex-start', gap: Space.XS },
});
