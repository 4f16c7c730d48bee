import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { DIM_WIDTH } from '@/base/screen';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { ENDS_FADE } from '@/features/studio/player/fades';
import { getSongText } from '@/features/studio/player/nowPlayingSong';
import { FadeMask } from '@/platform/fadeMask/FadeMask';
import { GradientColors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { AudienceSummary } from './AudienceSummary';
import { Marquee } from './Marquee';
import { NowPlayingBox } from './NowPlayingBox';
import { VolumeIndicator } from './VolumeIndicator';

const CHARACTER_MS = 700;
const TEXT_WIDTH = DIM_WIDTH - 2 * Space.XXL - Space.S - Width.ImageXXS;

interface Props {
  studio: StudioRecord;
  nowPlayingSong?: SongMinRecord;
}

export const StudioNowPlaying = memo(function StudioNowPlaying({ studio, nowPlayingSong }: Props) {
  const { id, listenerCount, isPerformance, activeXpBoosts } = studio;
  return (
    <View style={styles.strip}>
      <NowPlayingBox
        colors={isPerformance ? GradientColors.Performance : undefined}
        aria-label={`Now ${isPerformance ? 'performing' : 'practicing'}: ${getSongText(nowPlayingSong)}. Show playlist`}
        onPress={() => goTo('StudioPlaylist', { studioId: id })}
        style={styles.song}
      >
        <View style={styles.header}>
          <OKA.Text.Overline color="Gravity">{`Now ${isPerformance ? 'Performing' : 'Practicing'}`}</OKA.Text.Overline>
          <VolumeIndicator />
        </View>
        <SongName song={nowPlayingSong} />
      </NowPlayingBox>
      <AudienceSummary id={id} listenerCount={listenerCount} activeXpBoosts={activeXpBoosts} />
    </View>
  );
});

/** The name of a piece scrolls, that of a technique doesn't. */
function SongName({ song }: { song?: SongMinRecord }) {
  const text = getSongText(song);
  if (song?.songType !== WorkType.Music) {
    return (
      <OKA.Text.H5 white numberOfLines={1}>
        {text}
      </OKA.Text.H5>
    );
  }
  const passing = `     ${text}      • `;
  return (
    <FadeMask from="left" stops={ENDS_FADE} style={styles.text}>
      <Marquee key={passing} duration={passing.length * CHARACTER_MS}>
        <OKA.Text.H5 white style={styles.passing}>
          {passing}
        </OKA.Text.H5>
      </Marquee>
    </FadeMask>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: Space.XS, width: DIM_WIDTH - 2 * Space.M },
  song: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
  text: { width: '100%', maxWidth: TEXT_WIDTH },
  passing: { whiteSpace: 'pre' } as object,
});
