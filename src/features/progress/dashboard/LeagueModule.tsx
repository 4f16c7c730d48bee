import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { formatRankToString } from '@/data/progress/contract/leagues';
import { formatLevel } from '@/data/progress/contract/levels';
import { MY_LEAGUE_POSITION_KEY, useLeaguePositionQuery } from '@/data/progress/leagues';
import { useMe } from '@/data/users/MeContext';
import { LeagueIntroSheet } from '@/features/progress/ranks/LeagueIntroSheet';
import { LevelInfoSheet } from '@/features/progress/ranks/LevelInfoSheet';
import { formatNumberToString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { IMG_LEAGUES, IMG_LEVEL } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { SHARED_ROW } from './SHARED_ROW';

interface Props {
  xpCount: number;
  rank: number;
  /** Whether the user hasn't seen the league yet. */
  isFTE: boolean;
}

export function LeagueModule({ xpCount, rank, isFTE }: Props) {
  const { setId, isOptOutLeague } = useMe().me;
  const [openSheet, setOpenSheet] = useState<'level' | 'league'>();
  const level = formatLevel(xpCount);
  const close = () => setOpenSheet(undefined);
  const openLeague = () => (isFTE ? setOpenSheet('league') : goTo('League'));
  const [title, subtitle] = getPausedTexts({ rank, isFTE, isOptOutLeague });
  return (
    <View style={styles.row}>
      <Cell
        pictureUrl={IMG_LEVEL.LevelLightningMed}
        title={`Level ${level.levelCount}`}
        subtitle={`${formatNumberToString(level.levelXpCount)} XP`}
        onPress={() => setOpenSheet('level')}
      />
      {setId ? (
        <LeaguePosition onPress={openLeague} />
      ) : (
        <Cell
          pictureUrl={isOptOutLeague ? IMG_LEAGUES.ZenMode : IMG_LEAGUES.gem(isFTE ? 0 : rank)}
          title={title}
          subtitle={subtitle}
          onPress={openLeague}
        />
      )}
      <LevelInfoSheet
        {...level}
        totalXpCount={xpCount}
        modalVisible={openSheet === 'level'}
        setModalVisible={close}
        onPress={() => {
          close();
          goTo('Level');
        }}
      />
      {isFTE && (
        <LeagueIntroSheet
          modalVisible={openSheet === 'league'}
          setModalVisible={close}
          onPress={() => {
            close();
            goTo('League');
          }}
        />
      )}
    </View>
  );
}

function getPausedTexts({
  rank,
  isFTE,
  isOptOutLeague,
}: Omit<Props, 'xpCount'> & { isOptOutLeague: boolean }) {
  if (isFTE) return ['Leagues', 'Start ranking'] as const;
  if (isOptOutLeague) return ['Zen mode', 'Leagues paused'] as const;
  return ['Start ranking', `${formatRankToString(rank)} league`] as const;
}

/** The user's position, while they compete in a league. */
function LeaguePosition({ onPress }: { onPress: PressHandler }) {
  const queryClient = useQueryClient();
  const { uid, setId, rank, isOptOutLeague } = useMe().me;
  const { data, isSuccess, isFetching } = useLeaguePositionQuery({
    args: { meId: uid, setId, rankId: String(rank) },
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each set and league has its own order
  useEffect(() => invalidateKeys(queryClient, [MY_LEAGUE_POSITION_KEY]), [queryClient, setId, rank]);
  // A cached 0 may be from before the week's first studio.
  const unplaced = isSuccess && !isFetching ? 'Start ranking' : '# –';
  return (
    <Cell
      pictureUrl={isOptOutLeague ? IMG_LEAGUES.ZenMode : IMG_LEAGUES.gem(rank)}
      title={data ? `# ${data}` : unplaced}
      subtitle={`${formatRankToString(rank)} league`}
      onPress={onPress}
    />
  );
}

interface CellProps {
  pictureUrl: string;
  title: string;
  subtitle: string;
  onPress: PressHandler;
}

const Cell = ({ pictureUrl, title, subtitle, onPress }: CellProps) => (
  <PlainPressable aria-label={`${title}, ${subtitle}`} onPress={onPress} style={styles.cell}>
    <OKA.Image asset={{ uri: pictureUrl }} width={Width.ImageXS} height={Width.ImageXS} />
    <View style={styles.texts}>
      <OKA.Text.H5>{title}</OKA.Text.H5>
      <OKA.Text.Desc1 color="Pebble">{subtitle}</OKA.Text.Desc1>
    </View>
  </PlainPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.XS, paddingHorizontal: Space.M },
  cell: {
    ...SHARED_ROW,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XS,
    padding: Space.S,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
  },
  texts: { flex: 1 },
});
