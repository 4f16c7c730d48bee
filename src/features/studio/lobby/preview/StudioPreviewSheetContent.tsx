import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { WorkType } from '@/data/works/contract/WorkType';
import { useDockedStudioContext, useStudioActionQuery } from '@/features/studio/engine/public/studioHooks';
import { useListenOnboardComplete } from '@/features/studio/lobby/public/useListenOnboardComplete';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { DIM_WIDTH } from '@/theme/deviceSize';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { AvatarStreakPill } from '@/ui/people/AvatarStreakPill';
import { getSpokenName } from '@/ui/people/UserName';
import { NowPlaying } from './NowPlaying';
import { PreviewStatusText } from './PreviewStatusText';
import { StudioAudioPreview } from './StudioAudioPreview';

interface Props {
  studio: LiveNowStudio;
  /** Called with the seconds that the user has listened to the preview. */
  joinStudio: (previewTime: number) => void;
  /** Called just before another screen opens. */
  onPreNavigate: () => void;
}

export function StudioPreviewSheetContent({ studio, joinStudio, onPreNavigate }: Props) {
  const isListenOnboardComplete = useListenOnboardComplete();
  const isListening = useDockedStudioContext().studioId !== undefined;
  const [wasListening] = useState(isListening);
  const preview = useStudioActionQuery({
    args: { studioId: studio.id, action: 'preview', omitAudio: isListening },
    // Each preview needs a fresh token, which must not change while it plays.
    options: { enabled: !isListening, staleTime: Number.POSITIVE_INFINITY, gcTime: 0 },
  });
  // This is a ref, because state would re-render the sheet every second.
  const timeElapsed = useRef(0);

  return (
    <View style={{ alignItems: 'center', width: '100%' }}>
      {isListening ? (
        // There is no text while the sheet closes after joining.
        <PreviewStatusText body={wasListening ? 'Cannot preview audio while in a studio' : ''} />
      ) : preview.data?.agoraToken && preview.data.agoraTokenExpiryTs ? (
        <StudioAudioPreview
          studio={studio}
          token={preview.data.agoraToken}
          tokenExpiry={preview.data.agoraTokenExpiryTs}
          joinStudio={joinStudio}
          timeElapsed={timeElapsed}
        />
      ) : (
        <PreviewStatusText body={preview.isPending ? '' : 'Join to continue listening'} />
      )}
      <OKA.Space.M />
      <Author studio={studio} onPreNavigate={onPreNavigate} />
      <OKA.Space.L />
      <View style={{ alignSelf: 'stretch', alignItems: isListenOnboardComplete ? 'flex-start' : 'center' }}>
        <AboutStudio studio={studio} isCentred={!isListenOnboardComplete} />
        <PreviewListeners count={studio.listenerCount} avatars={preview.data?.studio.listenerAvatars} />
      </View>
      <OKA.Button.Primary onPress={() => joinStudio(timeElapsed.current)}>Join studio now</OKA.Button.Primary>
    </View>
  );
}

function Author({ studio, onPreNavigate }: Pick<Props, 'studio' | 'onPreNavigate'>) {
  const { author, isNew } = studio;
  const { data: stats } = usePlayStatsQuery({ args: { meUid: author.uid } });
  const openProfile = () => {
    onPreNavigate();
    goTo('Profile', { userId: author.uid });
  };
  return (
    <>
      <OKA.Avatar
        uri={author.isRedacted ? IMG_SYSTEM.Redacted : author.avatarUrl}
        width={Width.ImageXL}
        aria-label={`Profile of ${getSpokenName(author)}`}
        onPress={openProfile}
      />
      <AvatarStreakPill streaksCount={stats?.streakOfConsecutiveDays} />
      <OKA.Space.XS />
      {author.name ? (
        <OKA.UserName user={author} size="H2" isNew={isNew} center onPress={openProfile} />
      ) : null}
      {author.bio ? (
        <OKA.Text.Body2 center color="Pebble" numberOfLines={3}>
          {author.bio}
        </OKA.Text.Body2>
      ) : null}
    </>
  );
}

const AboutStudio = ({ studio, isCentred }: { studio: LiveNowStudio; isCentred: boolean }) => (
  <>
    <OKA.Text.Overline>About studio</OKA.Text.Overline>
    {studio.bio ? (
      <OKA.Text.Desc1 color="Pebble" numberOfLines={2}>
        {studio.bio}
      </OKA.Text.Desc1>
    ) : null}
    <OKA.Space.XS />
    <NowPlaying
      name={studio.songName || 'Just jamming'}
      composer={studio.songComposer}
      songType={studio.songType ?? WorkType.Music}
      width={DIM_WIDTH - 4 * Space.L}
      center={isCentred}
    />
  </>
);

interface PreviewListenersProps {
  count?: number;
  avatars?: readonly (string | null | undefined)[];
}

function PreviewListeners({ count = 0, avatars = [] }: PreviewListenersProps) {
  if (count <= 0) return <OKA.Space.L />;
  return (
    <OKA.Flex row start align style={styles.listeners}>
      {avatars
        .filter(Boolean)
        .slice(0, count)
        .map((uri, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two people may have the same picture
          <View key={index} style={[styles.listener, index > 0 && styles.overlapping]}>
            <OKA.Avatar uri={uri} width={Width.ImageXXXS} />
          </View>
        ))}
      <OKA.Text.Desc1 color="Pebble">{formatPluralString(count, 'listener')}</OKA.Text.Desc1>
    </OKA.Flex>
  );
}

const styles = StyleSheet.create({
  listeners: { alignSelf: 'auto', paddingVertical: Space.M },
  listener: {
    borderWidth: 2,
    borderRadius: Radius.Round,
    borderColor: Colors.White,
    marginRight: Space.XXS,
  },
  overlapping: { marginLeft: -(Space.M + Space.XXXS) },
});
