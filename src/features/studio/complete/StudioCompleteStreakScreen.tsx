import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { RootParams } from '@/base/navigation/RootParams';
import { DIM_WIDTH } from '@/base/screen';
import { Space } from '@/theme/Space';
import { VID_ONBOARD } from '@/theme/videos';
import { DaySelector } from '@/ui/dates/DaySelector';
import { getStreakWeek } from './getStreakWeek';
import { ResultFilm } from './ResultFilm';
import { LoadingResult, ResultPage, ResultText } from './ResultPage';
import { useShownResult } from './useShownResult';
import { useStudioAchievements } from './useStudioAchievements';

export function StudioCompleteStreakScreen() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioCompleteStreak'>>().params;
  const { hasPlayStats, streakCount, isLoading } = useStudioAchievements(studioId);
  const { shown, goOn } = useShownResult(hasPlayStats ? Math.max(streakCount, 1) : undefined, isLoading);
  if (!shown) return <LoadingResult />;
  return (
    <ResultPage hasSpotlight onContinue={goOn}>
      <ResultFilm
        uri={VID_ONBOARD.FireDark}
        poster={VID_ONBOARD.FireDarkPlaceholder}
        width={DIM_WIDTH - 3 * Space.L}
      />
      <ResultText title={`${shown} day streak`} body="Practice daily to keep up your streak!" />
      <View aria-hidden style={styles.week}>
        {getStreakWeek(shown, new Date().getDay()).map(({ label, isActive, isLast }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: seven fixed days, some with the same initial
          <DaySelector key={index} isDark label={label} active={isActive} selected={isLast} />
        ))}
      </View>
    </ResultPage>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', justifyContent: 'center', gap: Space.XXS, minHeight: Space.XXL },
});
