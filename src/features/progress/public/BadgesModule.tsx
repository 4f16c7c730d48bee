/*
 * Shows a user's achievements as a row of pictures under a line of counts. Two kinds of data are
 * brought into one cell shape: the badges of challenges and quests, sorted by time, and after them
 * the earned badges in the order in which they arrive. The data is refetched whenever the screen
 * gains focus, and nothing is rendered while it is pending or if there are no badges.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { getBadgePicture } from '@/data/progress/badges';
import { isQuestBadge, type UserBadge } from '@/data/progress/contract/badges';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { useBadges } from '@/features/progress/badges/useBadges';
import { toDate } from '@/format/dates';
import { formatPluralString } from '@/format/numbers';
import type { SpaceSize } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { ProfileModule } from '@/ui/layout/ProfileModule';
import { OKA } from '@/ui/OKA';

interface Props {
  user: UserRecord | MeRecord;
  padding?: SpaceSize;
}

interface Cell {
  key: string;
  title: string;
  picture: string;
  isCover: boolean;
}

/**
 * The time of the last update wins over that of creation. A badge without a usable date counts as
 * 0 and so sorts last.
 */
const timeOf = ({ timeUpdated, timeCreated }: UserBadge) =>
  toDate(timeUpdated ?? timeCreated)?.getTime() ?? 0;

const toCell = (badge: UserBadge): Cell => ({
  key: badge.id,
  title: badge.name,
  picture: badge.avatarUrl,
  isCover: !isQuestBadge(badge),
});

export function BadgesModule({ user, padding }: Props) {
  const { earned, challenges, quests, isPending, refetch } = useBadges(user);
  const isFocused = useScreenFocus();
  useEffect(() => {
    // With `cancelRefetch` off, a request that is already running is kept instead of being started
    // again, for example when the first load coincides with the focus.
    if (isFocused) void refetch({ cancelRefetch: false });
  }, [isFocused, refetch]);

  // The spread makes a new array. Sorting in place would otherwise reorder the arrays that the
  // hook handed out.
  const newestFirst = [...challenges, ...quests].sort((a, b) => timeOf(b) - timeOf(a));
  const cells: Cell[] = [
    ...newestFirst.map(toCell),
    ...earned.map((badge) => ({
      key: badge.tag,
      title: badge.title,
      picture: getBadgePicture(badge),
      isCover: false,
    })),
  ];
  // Awarded badges come first. If the others were shown before those have loaded, the list would jump.
  if (isPending || cells.length === 0) return null;

  // Kinds with a count of 0 are dropped from the text: 2 earned, 0 challenges and 1 quest give two
  // parts with a comma between them, without a mention of challenges.
  const counts = [
    { count: earned.length, word: 'badge' },
    { count: challenges.length, word: 'challenge' },
    { count: quests.length, word: 'quest' },
  ];
  return (
    <ProfileModule
      title="Achievements"
      body={counts
        .filter(({ count }) => count > 0)
        .map(({ count, word }) => formatPluralString(count, word))
        .join(', ')}
      padding={padding}
      onPressAll={() => goTo('ProfileBadges')}
      listData={cells}
      renderItem={({ key, title, picture, isCover }) => (
        <View key={key} style={styles.cell}>
          <OKA.Image cover={isCover} asset={{ uri: picture }} width={Width.ImageL} height={Width.ImageL} />
          <OKA.Text.Desc2 center numberOfLines={2}>
            {title}
          </OKA.Text.Desc2>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ cell: { width: Width.ImageL, alignItems: 'center' } });
