import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DIM_WIDTH } from '@/base/screen';
import { TRK_DEMO_STUDIO, TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { Spotlight } from '@/ui/pictures/Spotlight';

const PICTURE = (DIM_WIDTH * 2) / 3;

interface Props {
  onPressBack: () => void;
  onStart: () => void;
}

/** Introduces a new player's first studio, which is a demo. */
export function StudioIntroPage({ onPressBack, onStart }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  useEffect(() => track(TRK_DEMO_STUDIO.DemoIntro), []);
  const start = () => {
    onStart();
    track(TRK_ONBOARD.FTEFirstStudioStarted);
  };
  return (
    <OKA.Page backgroundColor="DeepSpace">
      <View style={[styles.page, { paddingTop: top + Space.XS, paddingBottom: bottom + Space.L }]}>
        <OKA.Svg icon="ArrowLeft" color="Paper" aria-label="Back" onPress={onPressBack} />
        <View style={styles.content}>
          <OKA.Image
            asset={{ uri: IMG_PERSONALIZE.room('room_01', 'aurora', '1') }}
            width={PICTURE}
            height={PICTURE}
          />
          <OKA.Space.L />
          <OKA.TitleBody.H1
            isDark
            center
            title="Welcome to your studio"
            body={
              "Get familiar with playing in a Virel studio.\nAfterwards, you'll be able to open live studios, play for an audience, and track your progress. "
            }
          />
        </View>
        <OKA.Button.Primary isDark onPress={start}>
          Start demo studio
        </OKA.Button.Primary>
      </View>
      <Spotlight />
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'flex-start', paddingHorizontal: Space.M },
  content: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
});
