import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { handleError } from '@/base/handleError';
import { DIM_HEIGHT, DIM_WIDTH } from '@/base/screen';
import { TRK_SCREEN } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { useYearSummaryQuery } from '@/data/progress/practiceStats';
import { useMe } from '@/data/users/MeContext';
import { StudioSceneMine } from '@/features/personalize/public/StudioSceneMine';
import { formatDateYear } from '@/format/dates';
import { formatNumberToString } from '@/format/numbers';
import { saveViewPicture } from '@/platform/photos/saveViewPicture';
import { getTextScale } from '@/platform/textSize/getTextScale';
import { Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { IMG_YEAR_SUMMARY } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { Logo } from '@/ui/pictures/Logo';

/** The year of summaries that don't name one. */
const FIRST_YEAR = 2024;

/** The user's year on one card, made to be shared. */
export function YearSummaryScreen() {
  const { uid, streakCount } = useMe().me;
  const { top, bottom } = useSafeAreaInsets();
  const { onShowToast, onShowError } = useToasts();
  const { data, isError, refetch } = useYearSummaryQuery({
    args: { meUid: uid },
    options: { enabled: true },
  });
  const { year = FIRST_YEAR, totalMinutes, totalCount, totalJoinedCount, bracket } = data ?? {};
  const card = useRef<View>(null);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [hasControls, setHasControls] = useState(true);

  const share = () => {
    track(TRK_SCREEN.YearSummaryShare);
    setIsSheetOpen(true);
  };
  const save = async () => {
    setIsSheetOpen(false);
    setHasControls(false);
    try {
      if (await saveViewPicture(card.current)) onShowToast('Saved screenshot to photos');
      else onShowError('Enable media permissions to screenshot.');
    } catch (error) {
      handleError(error);
      onShowError('Unable to save the screenshot');
    } finally {
      setHasControls(true);
    }
  };

  return (
    <OKA.Page backgroundColor="DeepSpace">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <View ref={card} collapsable={false} style={[styles.card, { paddingBottom: bottom + Space.M }]}>
          <OKA.NavTop isDark hideBack={!hasControls} />
          <OKA.Image
            cover
            asset={{ uri: IMG_YEAR_SUMMARY.AuroraBackground }}
            width="100%"
            height="100%"
            containerStyle={StyleSheet.absoluteFill}
          />
          <View style={styles.avatar}>
            <StudioSceneMine withStars sceneType="avatar" />
          </View>
          <View style={[styles.heading, { paddingTop: top + HEADING_TOP }]}>
            <Logo color={Colors.White} />
            {data && <OKA.Text.Desc1 bold color="White">{`MY ${year} IN REVIEW`}</OKA.Text.Desc1>}
            {bracket && (
              <View style={styles.bracket}>
                <OKA.Svg xs icon="CrownFilled_XS" color="Lightning" />
                <OKA.PillIconLabel
                  bold
                  label={`TOP ${bracket}`}
                  backgroundColor="Lightning"
                  paddingH="S"
                  paddingTop="XXXS"
                  paddingBottom="XXXS"
                />
              </View>
            )}
          </View>
          <LinearGradient pointerEvents="none" colors={DUSK} style={styles.dusk} />
          <View style={styles.figures}>
            <SummaryBox isDark icon="Lightning_S" count={formatFigure(totalMinutes)} label="min played" />
            <SummaryBox icon="Flame_S" count={String(streakCount)} label="longest streak" />
            <SummaryBox icon="MusicNote_S" count={formatFigure(totalCount)} label="studios opened" />
            <SummaryBox icon="HandWaving_S" count={formatFigure(totalJoinedCount)} label="studios joined" />
          </View>
          {bracket && (
            <OKA.Text.H2 color="White">{`I’m in the top ${bracket} of musicians worldwide!`}</OKA.Text.H2>
          )}
          <View aria-hidden={!hasControls} style={[styles.footer, !hasControls && styles.unseen]}>
            {isError ? (
              <ReadFailed isDark onRetry={() => refetch()} />
            ) : (
              <>
                <OKA.Text.Desc2 color="White">{`*as of ${formatDateYear(new Date())}`}</OKA.Text.Desc2>
                <OKA.Button.Primary
                  isDark
                  icon={<OKA.Svg small icon="Share" color="Carbon" />}
                  disabled={!data || !hasControls}
                  onPress={share}
                >
                  Share your stats
                </OKA.Button.Primary>
              </>
            )}
          </View>
        </View>
      </ScrollView>
      <OKA.Sheet.Info
        title="Worthy of a share!"
        body="Save a screenshot of this achievement to share with friends or post on social media. Don't forget to tag us so we can tag you back 🏷️"
        numberOfLines={4}
        buttonText="Save screenshot"
        modalVisible={isSheetOpen}
        setModalVisible={setIsSheetOpen}
        onPress={save}
      />
    </OKA.Page>
  );
}

/** Darkens the background behind the white texts. */
const DUSK = ['#281d5800', '#281d58', '#281d58'] as const;

const HEADING_TOP = Space.XXXXL;

const formatFigure = (count = 0) => (count > 0 ? formatNumberToString(count) : '--');

interface SummaryBoxProps {
  icon: IconName;
  count: string;
  label: string;
  isDark?: boolean;
}

const SummaryBox = ({ icon, count, label, isDark }: SummaryBoxProps) => (
  <View style={[styles.box, isDark && styles.darkBox]}>
    {isDark && (
      <OKA.Image
        stretch
        asset={{ uri: IMG_YEAR_SUMMARY.AuroraMask }}
        width="100%"
        height="100%"
        containerStyle={styles.aurora}
      />
    )}
    <OKA.Svg small icon={icon} color={isDark ? 'Lightning' : 'Carbon'} />
    <OKA.Text.H1 role="none" color={isDark ? 'White' : 'Carbon'}>
      {count}
    </OKA.Text.H1>
    <OKA.Text.Desc1 color={isDark ? 'Clay' : 'Stone'}>{label}</OKA.Text.Desc1>
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  card: { flexGrow: 1, gap: Space.M, paddingHorizontal: Space.M, overflow: 'hidden' },
  avatar: { position: 'absolute', top: 0, left: -(DIM_WIDTH / 2 + Space.L), height: DIM_HEIGHT },
  dusk: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '55%' },
  // Keeps the avatar's face visible.
  heading: { flexGrow: 1, minHeight: 0.4 * DIM_HEIGHT, alignItems: 'flex-end', gap: Space.XS },
  bracket: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.XS, opacity: 0.92 },
  footer: { gap: Space.XS },
  unseen: { opacity: 0 },
  box: {
    flexGrow: 1,
    // Two boxes share a row, unless the figures need a whole one.
    flexBasis: 130 * getTextScale(),
    padding: Space.M,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
    overflow: 'hidden',
  },
  darkBox: { backgroundColor: Colors.DeepSpace },
  aurora: { position: 'absolute', top: 0, left: 0, right: 0, height: '60%' },
});
