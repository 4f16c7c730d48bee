/*
 * Draws the player's room with running boosts over it, then name, bio and current song below. The
 * room, the info area and the name share one press function, which closes an open chat or else
 * opens the author's profile sheet. During a break the content is marked as covered, and
 * PlayerBreak takes the place of the spotlight. Beside the drawing, a hook connects the audio
 * check with the docked studio and the Agora state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import { DIM_WIDTH } from '@/app/base/screen';
import { getFirstName } from '@/data/format/getFirstName';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { StudioSceneRoom } from '@/personalize/public/StudioSceneRoom';
import { CoverableView } from '@/platform/cover/CoverableView';
import { StudioFollowButton } from '@/studio/complete/public/StudioFollowButton';
import { useConnectAgora } from '@/studio/engine/public/useConnectAgora';
import { useDockedStudio } from '@/studio/engine/public/useDockedStudio';
import { useStudioIsMine } from '@/studio/engine/public/useStudioIsMine';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { IMG_SYSTEM } from '@/ui/theme/IMG_SYSTEM';
import { Space } from '@/ui/theme/Space';
import { BoostedXpIndicatorPill } from '../boosts/BoostedXpIndicatorPill';
import { BoostedXpMessageList } from '../boosts/BoostedXpMessageList';
import { PlayerBreak } from '../PlayerBreak';
import { StudioNowPlaying } from '../playing/StudioNowPlaying';
import { StudioIdForStaff } from '../StudioIdForStaff';
import { useAudioCheck } from '../useAudioCheck';

interface Props {
  studio: StudioRecord;
  nowPlayingSong?: SongMinRecord;
  /**
   * The parent owns this state; a press here can only ask for the chat to be closed.
   */
  isChatOpen: boolean;
  onCloseChat: () => void;
}

/** The player in the room, with name, words and music. */
export function SoloAmps({ studio, nowPlayingSong, isChatOpen, onCloseChat }: Props) {
  const isMine = useStudioIsMine(studio);
  const { onboardPlayerState } = useMe().me;
  // True in the user's own studio while their onboarding state is below START. A press then opens
  // no profile sheet.
  const isOwnFirst = isMine && onboardPlayerState < ONB_PLAY_STATE.START;
  useMicrophoneCheck();
  // A record without boosts gives an empty list, which leaves out the whole overlay.
  const boosts = studio.activeXpBoosts ?? [];
  // The chat comes first: while it is open a press only closes it, in a first studio of one's own
  // too, and the profile takes another press.
  const press = () => {
    if (isChatOpen) return onCloseChat();
    if (isOwnFirst) return;
    const { id: studioId, authorId: userId } = studio;
    goTo('ProfileSheet', { isDark: true, studioId, userId });
  };
  // The spotlight comes after the content and so is drawn over it; pointerEvents "none" lets
  // touches through to the room and the name. It is as high as the screen is wide, less XXXS, and
  // in somebody else's studio less XL as well.
  return (
    <View>
      <CoverableView isCovered={Boolean(studio.timeBreaked)}>
        <View>
          <StudioSceneRoom studio={studio} onPress={press} />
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
        <View style={styles.playing}>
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
            height={DIM_WIDTH - Space.XXXS - (isMine ? 0 : Space.XL)}
          />
        </View>
      )}
    </View>
  );
}

/** Concerns only players who opened their own studio here. */
function useMicrophoneCheck() {
  // When useAudioCheck calls back, the docked studio is left first and isAudio is set to true
  // after that.
  const { leaveStudio } = useDockedStudio();
  const { isAudio, setIsAudio } = useConnectAgora();
  useAudioCheck(isAudio, () => {
    leaveStudio();
    setIsAudio(true);
  });
}

/**
 * Cuts the bio to one line and opens a sheet with the whole text on press. The label carries the
 * full bio, so a screen reader gets it without the sheet.
 */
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

/**
 * The boosts are placed against the inner view that wraps only the room, so their offsets count
 * from the room's corner and not from the info below. Their "box-none" lets touches beside the
 * pills reach the room.
 */
const styles = StyleSheet.create({
  boosts: { position: 'absolute', right: Space.M, bottom: Space.XS, alignItems: 'flex-end' },
  info: { paddingHorizontal: Space.M },
  author: { flexDirection: 'row', alignItems: 'center', gap: Space.M },
  bio: { paddingVertical: Space.XXS },
  playing: { alignItems: 'center', paddingTop: Space.XS },
});
