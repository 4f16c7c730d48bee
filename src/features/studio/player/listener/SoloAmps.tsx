import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { DIM_WIDTH } from '@/base/screen';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { StudioSceneRoom } from '@/features/personalize/public/StudioSceneRoom';
import { StudioFollowButton } from '@/features/studio/complete/public/StudioFollowButton';
import { useConnectAgora, useDockedStudio } from '@/features/studio/engine/public/studioHooks';
import { BoostedXpIndicatorPill } from '@/features/studio/player/boosts/BoostedXpIndicatorPill';
import { BoostedXpMessageList } from '@/features/studio/player/boosts/BoostedXpMessageList';
import { PlayerBreak } from '@/features/studio/player/PlayerBreak';
import { StudioNowPlaying } from '@/features/studio/player/playing/StudioNowPlaying';
import { RoomFrame, useRoomHeight } from '@/features/studio/player/RoomFrame';
import { StudioIdForStaff } from '@/features/studio/player/StudioIdForStaff';
import { useAudioCheck } from '@/features/studio/player/useAudioCheck';
import { getFirstName } from '@/format/names';
import { CoverableView } from '@/platform/cover/CoverableView';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { getSpokenName } from '@/ui/people/UserName';

interface Props {
  studio: StudioRecord;
  nowPlayingSong?: SongMinRecord;
  isChatOpen: boolean;
  onCloseChat: () => void;
}

/** The listener's view of the player: the room, the name, the bio and the music. */
export function SoloAmps({ studio, nowPlayingSong, isChatOpen, onCloseChat }: Props) {
  const isMine = useStudioIsMine(studio);
  const { onboardPlayerState } = useMe().me;
  const isOwnFirst = isMine && onboardPlayerState < ONB_PLAY_STATE.START;
  useMicrophoneCheck();
  const roomHeight = useRoomHeight();
  const boosts = studio.activeXpBoosts ?? [];
  const profile = `Profile of ${studio.author ? getSpokenName(studio.author) : 'the player'}`;
  const press = () => {
    if (isChatOpen) return onCloseChat();
    if (isOwnFirst) return;
    const { id: studioId, authorId: userId } = studio;
    goTo('ProfileSheet', { isDark: true, studioId, userId });
  };
  return (
    <View>
      <CoverableView isCovered={Boolean(studio.timeBreaked)}>
        <View>
          <RoomFrame>
            <StudioSceneRoom
              studio={studio}
              onPress={press}
              pressLabel={isChatOpen ? 'Close chat' : profile}
            />
          </RoomFrame>
          {boosts.length > 0 && (
            <View style={styles.boosts} pointerEvents="box-none">
              <BoostedXpMessageList />
              <BoostedXpIndicatorPill activeBoosts={boosts} />
            </View>
          )}
        </View>
        <TapArea onPress={press} style={styles.info}>
          <View style={styles.author}>
            {studio.author && (
              <OKA.UserName
                user={{ ...studio.author, name: getFirstName(studio.author.name) }}
                size="H2"
                isDark
                start
                onPress={press}
              />
            )}
            <StudioFollowButton studio={studio} />
          </View>
          {studio.bio !== '' && <StudioAuthorBio bio={studio.bio} />}
          <StudioIdForStaff studioId={studio.id} />
        </TapArea>
        <View pointerEvents="box-none" style={styles.playing}>
          <StudioNowPlaying studio={studio} nowPlayingSong={nowPlayingSong} />
        </View>
      </CoverableView>
      {studio.timeBreaked ? (
        <PlayerBreak studio={studio} />
      ) : (
        <View style={StyleSheet.absoluteFill} pointerEvents="none">
          <OKA.Image
            stretch
            asset={{ uri: IMG_SYSTEM.Spotlight }}
            width={DIM_WIDTH}
            height={roomHeight - Space.XXXS - (isMine ? 0 : Space.XL)}
          />
        </View>
      )}
    </View>
  );
}

/** Only matters to players who opened their own studio on the listener's page. */
function useMicrophoneCheck() {
  const { leaveStudio } = useDockedStudio();
  const { isAudio, setIsAudio } = useConnectAgora();
  useAudioCheck(isAudio, () => {
    leaveStudio();
    setIsAudio(true);
  });
}

function StudioAuthorBio({ bio }: { bio: string }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <PlainPressable
        aria-label={`About this studio: ${bio}`}
        onPress={() => setIsOpen(true)}
        style={styles.bio}
      >
        <OKA.Text.Body2 color="Paper" numberOfLines={1}>
          {bio}
        </OKA.Text.Body2>
      </PlainPressable>
      <OKA.Sheet.Info
        isDark
        modalVisible={isOpen}
        setModalVisible={setIsOpen}
        title="About this Studio"
        body={bio}
        numberOfLines={6}
      >
        <OKA.Space.XXXL />
      </OKA.Sheet.Info>
    </>
  );
}

const styles = StyleSheet.create({
  boosts: { position: 'absolute', right: Space.M, bottom: Space.XS, alignItems: 'flex-end' },
  info: { paddingHorizontal: Space.M },
  author: { flexDirection: 'row', alignItems: 'center', gap: Space.M },
  /** As high as a finger, so that its touch area doesn't cover the name. Below, it reaches into an empty space. */
  bio: { minHeight: FINGER, marginBottom: -Space.XS, paddingTop: Space.XXS },
  playing: { alignItems: 'center', paddingTop: Space.XS },
});
