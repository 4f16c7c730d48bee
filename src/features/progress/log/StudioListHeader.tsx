import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DIM_HEIGHT } from '@/base/screen';
import { StudioListItem } from '@/features/progress/public/StudioListItem';
import { formatHHMMfromMins } from '@/format/durations';
import { formatPluralString } from '@/format/numbers';
import type { StudioWeekSection } from '@/format/studioWeeks';
import { Colors, GradientColors } from '@/theme/Colors';
import { HEX } from '@/theme/HEX';
import { IMG_DASHBOARD } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { OKA } from '@/ui/OKA';
import { CircularProgress } from '@/ui/progress/CircularProgress';

type Week = Omit<StudioWeekSection<unknown>, 'data'>;

interface Modes {
  onPressCal: () => void;
  onPressList: () => void;
}

/** Header of a month in the calendar. */
const Cal = (props: Modes & { title: string; body: string }) => <Header {...props} />;

interface WeeklyProps extends Modes {
  section: Week & { goalCount: number };
  isMine: boolean;
  onNavCreate: () => void;
}

/** Header of a week in a practice log. */
function Weekly({ section, isMine, onNavCreate, ...modes }: WeeklyProps) {
  const { index, title, label, weekCount, goalCount, isEmpty } = section;
  const isFirst = index === 0;
  const days = formatPluralString(weekCount, 'day');
  return (
    <WeekFrame isFirst={isFirst} invitation={isEmpty && isMine && <Start onPress={onNavCreate} />}>
      <Header
        {...modes}
        isList
        hideListToggle={!isFirst}
        progressStatus={<ProgressStatus weekCount={weekCount} goalCount={goalCount} index={index} />}
        title={title}
        body={label > 0 ? `${days}  •  ${formatHHMMfromMins(label)} played` : days}
      />
    </WeekFrame>
  );
}

interface SimpleProps {
  section: Week;
  onNav: () => void;
}

/** Header of a week of practice times. */
const Time = ({ section, onNav }: SimpleProps) => (
  <Simple section={section} label={`${formatHHMMfromMins(section.label)} played`}>
    <Start onPress={onNav} />
  </Simple>
);

/** Header of a week of listening. */
const Visited = ({ section, onNav }: SimpleProps) => (
  <Simple section={section} label={`${section.label} joined`}>
    <StudioListItem.Empty title="Drop in to listen" buttonText="Discover studios" onPress={onNav} />
  </Simple>
);

export const StudioListHeader = { Cal, Weekly, Time, Visited };

const Start = ({ onPress }: { onPress: () => void }) => (
  <StudioListItem.Empty title="Let's get started" buttonText="Open a studio" onPress={onPress} />
);

interface HeaderProps extends Modes {
  title: string;
  body: string;
  isList?: boolean;
  hideListToggle?: boolean;
  progressStatus?: ReactNode;
}

const Header = ({
  title,
  body,
  isList = false,
  hideListToggle,
  progressStatus,
  onPressCal,
  onPressList,
}: HeaderProps) => (
  <View style={styles.header}>
    {progressStatus}
    <View style={styles.texts}>
      <OKA.Text.H4>{title}</OKA.Text.H4>
      <OKA.Text.Desc1 color="Stone">{body}</OKA.Text.Desc1>
    </View>
    {!hideListToggle && (
      <View role="tablist" style={styles.toggle}>
        <Mode icon="List" label="List" isCurrent={isList} onPress={onPressList} />
        <Mode icon="CalendarSimple" label="Calendar" isCurrent={!isList} onPress={onPressCal} />
      </View>
    )}
  </View>
);

interface ModeProps {
  icon: 'List' | 'CalendarSimple';
  label: string;
  isCurrent: boolean;
  onPress: () => void;
}

const Mode = ({ icon, label, isCurrent, onPress }: ModeProps) => (
  <OKA.Svg
    small
    icon={icon}
    role="tab"
    aria-label={label}
    aria-selected={isCurrent}
    color={isCurrent ? 'Carbon' : 'Gravity'}
    onPress={onPress}
    style={[styles.mode, isCurrent && styles.current]}
  />
);

/** Shows whether the weekly goal is unset, in progress or reached. */
function ProgressStatus({
  weekCount,
  goalCount,
  index,
}: {
  weekCount: number;
  goalCount: number;
  index: number;
}) {
  if (goalCount !== 0 && weekCount < goalCount) {
    return (
      <CircularProgress
        size={Space.LL}
        strokeWidth={3}
        percentComplete={weekCount / goalCount}
        colors={GradientColors.StudioMinimum}
        trackColor={HEX.gray}
        segments={{ count: goalCount, color: index === 0 ? HEX.paper100 : HEX.paper600 }}
      />
    );
  }
  const ring = goalCount === 0 ? 'ProgressRingNoneSmall' : 'ProgressRingCompleteSmall';
  return <OKA.Image asset={{ uri: IMG_DASHBOARD[ring] }} width={Space.LL} height={Space.LL} />;
}

const Simple = ({ section, label, children }: { section: Week; label: string; children: ReactNode }) => (
  <WeekFrame isFirst={section.index === 0} invitation={section.isEmpty && children}>
    <View style={styles.header}>
      <OKA.Text.H4 shrink>{section.title}</OKA.Text.H4>
      <OKA.Text.Desc1 color="Stone">{section.isEmpty ? '' : label}</OKA.Text.Desc1>
    </View>
  </WeekFrame>
);

interface WeekFrameProps {
  isFirst: boolean;
  /** Shown below the first week while it is empty. */
  invitation: ReactNode;
  children: ReactNode;
}

/** A sticky header. The first one continues the white head of the list with a gradient. */
const WeekFrame = ({ isFirst, invitation, children }: WeekFrameProps) => (
  <>
    <View style={styles.week}>
      {isFirst && <OKA.GradientPaper height={DIM_HEIGHT / 6} />}
      {children}
    </View>
    {isFirst && invitation && <View style={styles.invitation}>{invitation}</View>}
  </>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.S,
    padding: Space.M,
    paddingVertical: Space.S,
  },
  week: { overflow: 'hidden', backgroundColor: Colors.Paper },
  invitation: { paddingHorizontal: Space.M },
  texts: { flex: 1, gap: Space.XXXS },
  toggle: {
    flexDirection: 'row',
    padding: Space.XXXS,
    borderRadius: Radius.Default,
    backgroundColor: Colors.Clay,
  },
  mode: { width: FINGER, alignItems: 'center', padding: Space.XXS, borderRadius: Radius.XS },
  current: { backgroundColor: Colors.White },
});
