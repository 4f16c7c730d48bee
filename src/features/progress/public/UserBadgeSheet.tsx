/*
 * Shows one awarded badge in a sheet, with its picture, date and text, and below them an action.
 * The type of the badge picks the action, a link to the challenge or the fastest completion of the
 * quest, unless the caller passes children instead. Visibility is owned by the caller, and the
 * links close the sheet through the same setter before they navigate.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { ChallengeBadge, QuestBadge, UserBadge } from '@/data/progress/contract/badges';
import { formatDate } from '@/format/dates';
import { getDurationTimeComponentsFromMs } from '@/format/durations';
import { IMG_CHALLENGE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { TimeDisplay } from '@/ui/progress/TimeDisplay';

interface Props {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  badge: UserBadge | undefined;
  /** Replaces the link to where the badge was earned. */
  children?: ReactNode;
  isDisableBackdrop?: boolean;
}

/**
 * Leaves a margin of `Space.XXL` on both sides of the picture, which is square.
 */
const SIZE = Width.Screen - 2 * Space.XXL;

/** A badge that was awarded for a challenge or a quest. */
export function UserBadgeSheet({ modalVisible, setModalVisible, badge, children, isDisableBackdrop }: Props) {
  // Without a badge the whole sheet is gone at once. A caller has to keep passing the badge while
  // the sheet closes, as `NewUserBadgeSheet` does with the one it has marked as seen.
  if (!badge) return null;
  const close = () => setModalVisible(false);
  // `Number` turns a missing `xpCount` into NaN, which isn't above 0, so the pill is hidden then
  // as well as for 0. The fallback to a link applies if `children` is null or undefined, so
  // passing `false` would show neither.
  return (
    <OKA.Sheet.Base
      center
      modalVisible={modalVisible}
      setModalVisible={setModalVisible}
      isDisableBackdrop={isDisableBackdrop}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <OKA.Image asset={{ uri: badge.avatarUrl }} width={SIZE} height={SIZE} />
        {badge.badgeType === 'challenge' && badge.isShiny && (
          <OKA.Image asset={{ uri: IMG_CHALLENGE.ChallengeTop10 }} width="100%" height={Space.XXL} />
        )}
        <OKA.Space.S />
        <OKA.Text.H2 center>{badge.name}</OKA.Text.H2>
        <OKA.Text.Desc1 center color="Pebble">
          {formatDate(badge.timeCreated)}
        </OKA.Text.Desc1>
        <OKA.Space.S />
        <OKA.Text.Body1 center>{badge.bio}</OKA.Text.Body1>
        <OKA.Space.M />
        {badge.badgeType === 'challenge' && Number(badge.xpCount) > 0 && (
          <>
            <OKA.PillIconLabel icon="Lightning_S" label={`${badge.xpCount} XP Earned`} />
            <OKA.Space.M />
          </>
        )}
      </ScrollView>
      {children ??
        (badge.badgeType === 'challenge' ? (
          <ChallengeLink badge={badge} close={close} />
        ) : (
          <FastestQuest badge={badge} close={close} />
        ))}
    </OKA.Sheet.Base>
  );
}

function ChallengeLink({ badge: { challengeId }, close }: { badge: ChallengeBadge; close: () => void }) {
  const open = () => {
    // Closed first, so that the sheet isn't left open over the page that follows.
    close();
    goTo('Challenge', { challengeId });
  };
  return <OKA.Text.Button2 onPress={open}>View challenge history</OKA.Text.Button2>;
}

function FastestQuest({ badge, close }: { badge: QuestBadge; close: () => void }) {
  const { fastestCompletionDuration, fastestCompletionTeamId: teamId } = badge;
  // A quest without a recorded time, or with one of 0, gets no section at all, not even the
  // heading.
  if (!fastestCompletionDuration) return null;
  const open = () => {
    close();
    // The time can be known without a team. It is then shown without the link, and this check also
    // narrows the type for the route's params.
    if (teamId) goTo('QuestDetails', { teamId });
  };
  return (
    <>
      <OKA.Text.Overline color="Pebble">Fastest Completion</OKA.Text.Overline>
      <TimeDisplay {...getDurationTimeComponentsFromMs(fastestCompletionDuration)} size="S" />
      <OKA.Space.M />
      {teamId && <OKA.Text.Button2 onPress={open}>View fastest quest</OKA.Text.Button2>}
    </>
  );
}

/**
 * The scroll area may shrink but not grow, so a long text scrolls while the action below it stays
 * visible, and a short one leaves no gap.
 */
const styles = StyleSheet.create({
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center' },
});
