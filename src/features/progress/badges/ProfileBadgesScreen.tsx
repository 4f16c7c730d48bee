import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import { BADGE_INFO, BADGE_MAP, type BadgeInfo, getBadgePicture } from '@/data/progress/badges';
import type { ChallengeBadge } from '@/data/progress/contract/badges';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { useMe } from '@/data/users/MeContext';
import { useUserProfileQuery, useUserStore } from '@/data/users/viewedUser';
import { UserBadgeSheet } from '@/features/progress/public/UserBadgeSheet';
import { isDefined } from '@/format/values';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { QueryResult } from '@/ui/layout/QueryResult';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { OKA } from '@/ui/OKA';
import { useBadges } from './useBadges';

const LOCAL_SECTIONS = [
  { type: 'Milestone', title: 'Milestones' },
  { type: 'Day', title: 'Practice Days' },
  { type: 'Listen', title: 'Listening Days' },
  { type: 'Streak', title: 'Practice Streaks' },
] as const;

const GOALS = BADGE_MAP.map((key) => BADGE_INFO[key])
  .filter(isDefined)
  .filter(({ isHidden }) => !isHidden);

/** The badges of the viewed user, or of the signed-in user if no profile is open, and those still to earn. */
export function ProfileBadgesScreen() {
  const { me } = useMe();
  // Kept in state, because another profile may be opened above this page.
  const [userId] = useState(() => useUserStore.getState().uid || me.uid);
  return userId === me.uid ? <Badges isOwn user={me} /> : <TheirBadges userId={userId} />;
}

function TheirBadges({ userId }: { userId: string }) {
  const query = useUserProfileQuery({ args: { userId } });
  if (query.data) return <Badges user={query.data.data} />;
  return (
    <OKA.Screen>
      <OKA.NavTop />
      <QueryResult queries={[query]} loading={<OKA.Loading />} />
    </OKA.Screen>
  );
}

type ShownBadge = BadgeInfo & { isLocked?: boolean };

function Badges({ user, isOwn }: { user: UserRecord | MeRecord; isOwn?: boolean }) {
  const { earned, challenges, quests, hasFailed, refetch } = useBadges(user);
  const { top } = useSafeAreaInsets();
  const { isPast, handleScroll } = useScrolledPast(Space.XL + Space.XXXS);
  // The badge is kept while its sheet slides away.
  const [openSheet, setOpenSheet] = useState<'info' | 'challenge'>();
  const [info, setInfo] = useState<ShownBadge>();
  const [challenge, setChallenge] = useState<ChallengeBadge>();

  const locked = GOALS.filter((badge) => !earned.includes(badge)).map((badge) => ({
    ...badge,
    isLocked: true,
  }));
  const badges: ShownBadge[] = [...earned, ...locked];
  return (
    <OKA.Screen>
      <OKA.NavTop title="Achievements" isSmall={isPast} />
      <OKA.Scroll
        onScroll={handleScroll}
        contentContainerStyle={[styles.content, { paddingTop: top + NAV_TOP_HEIGHT + Space.S }]}
      >
        <OKA.Text.H1 maxFontSizeMultiplier={1.5}>Achievements</OKA.Text.H1>
        {hasFailed && <ReadFailed onRetry={() => refetch()} />}
        {quests.length > 0 && (
          <Section title="Quests">
            {quests.map((badge) => (
              <Cell
                key={badge.id}
                title={badge.name}
                label={
                  badge.completionCount > 1 ? `${badge.name}, ${badge.completionCount} times` : badge.name
                }
                picture={badge.avatarUrl}
                onPress={() => goTo('QuestBadgeDetail', { badge, userId: user.uid })}
              >
                {badge.completionCount > 1 && (
                  <CompletionCountBadge completionCount={badge.completionCount} />
                )}
              </Cell>
            ))}
          </Section>
        )}
        {challenges.length > 0 && (
          <Section title="Challenges">
            {challenges.map((badge) => (
              <Cell
                key={badge.id}
                isCover
                title={badge.name}
                picture={badge.avatarUrl}
                onPress={() => {
                  setChallenge(badge);
                  setOpenSheet('challenge');
                }}
              />
            ))}
          </Section>
        )}
        {LOCAL_SECTIONS.map(({ type, title }) => (
          <Section key={type} title={title}>
            {badges
              .filter((badge) => badge.type === type)
              .map((badge) => (
                <Cell
                  key={badge.tag}
                  title={badge.title}
                  label={badge.isLocked ? `${badge.title}, not earned yet` : badge.title}
                  picture={getBadgePicture(badge, !badge.isLocked)}
                  onPress={() => {
                    setInfo(isOwn ? badge : { ...badge, description: badge.publicDescription });
                    setOpenSheet('info');
                  }}
                />
              ))}
          </Section>
        ))}
      </OKA.Scroll>
      <BadgeInfoSheet
        badge={info}
        modalVisible={openSheet === 'info'}
        setModalVisible={() => setOpenSheet(undefined)}
      />
      <UserBadgeSheet
        badge={challenge}
        modalVisible={openSheet === 'challenge'}
        setModalVisible={() => setOpenSheet(undefined)}
      />
    </OKA.Screen>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <OKA.Text.H4>{title}</OKA.Text.H4>
    <View style={styles.grid}>{children}</View>
  </View>
);

interface CellProps {
  title: string;
  /** Label for screen readers, if the picture says more than the title. */
  label?: string;
  picture: string;
  isCover?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

const Cell = ({ title, label = title, picture, isCover, onPress, children }: CellProps) => (
  <PlainPressable aria-label={label} onPress={onPress} style={styles.cell}>
    <View>
      <OKA.Image cover={isCover} asset={{ uri: picture }} width={CELL} height={CELL} />
      {children}
    </View>
    <OKA.Text.Desc1 center>{title}</OKA.Text.Desc1>
  </PlainPressable>
);

const CELL = Math.floor((Width.Screen - 4 * Space.M) / 3);

/** How many times the user has completed a quest, in the corner of its badge. */
const CompletionCountBadge = ({ completionCount }: { completionCount: number }) => (
  <View style={styles.completionCount}>
    <OKA.Svg icon="X" xxs />
    <OKA.Text.Button3>{completionCount}</OKA.Text.Button3>
  </View>
);

interface BadgeInfoSheetProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  badge: ShownBadge | undefined;
}

const BadgeInfoSheet = ({ modalVisible, setModalVisible, badge }: BadgeInfoSheetProps) => (
  <OKA.Sheet.Base center modalVisible={modalVisible} setModalVisible={setModalVisible}>
    {badge && (
      <>
        <OKA.Image asset={{ uri: getBadgePicture(badge, !badge.isLocked) }} width={LARGE} height={LARGE} />
        <OKA.Text.H2 center>{badge.title}</OKA.Text.H2>
        <OKA.Space.S />
        <OKA.Text.Body1 center>{badge.isLocked ? badge.publicDescription : badge.description}</OKA.Text.Body1>
        <OKA.Space.M />
      </>
    )}
  </OKA.Sheet.Base>
);

const LARGE = Width.Screen - 2 * Space.XL;

const styles = StyleSheet.create({
  content: { gap: Space.L, paddingHorizontal: Space.M, paddingBottom: Space.XXXXL },
  section: { gap: Space.M },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.M },
  cell: { width: CELL, alignItems: 'center', gap: Space.XXS },
  completionCount: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XXXS,
    paddingHorizontal: Space.XS,
    borderWidth: 1,
    borderColor: Colors.White,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Translucent,
  },
});
