import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import {
  FTE_LEAGUE,
  formatRankToString,
  getLeagueEnd,
  LEAGUES,
  type LeagueMember,
  RANK_CUTTOFF,
} from '@/data/progress/contract/leagues';
import { useLeagueMembersQuery, useLeaguePositionQuery } from '@/data/progress/leagues';
import { formatInstrument } from '@/data/users/contract/instruments';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { formatTimeLeft } from '@/format/dates';
import { formatLeaderPosition } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { IMG_LEAGUES } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { useTimeText } from '@/ui/dates/useTimeText';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { OKA } from '@/ui/OKA';
import { UserRankListItem } from '@/ui/people/UserRankListItem';

/** This week's leaderboard of the user's league, or the reason why there is none. */
export function LeagueScreen() {
  const { me } = useMe();
  const { top } = useSafeAreaInsets();
  useIntroductionSeen(me.earnedItems);
  // Refreshes the position that the dashboard shows.
  useLeaguePositionQuery({ args: { meId: me.uid, setId: me.setId, rankId: String(me.rank) } });
  return (
    <OKA.Screen>
      <OKA.NavTop
        backgroundColor="White"
        icon="Info"
        onPressLabel={() => goTo('League', { screen: 'LeagueRules' })}
      />
      <View style={{ flex: 1, paddingTop: top + NAV_TOP_HEIGHT }}>
        {me.setId ? <Board me={me} /> : <NoBoard me={me} />}
      </View>
    </OKA.Screen>
  );
}

function useIntroductionSeen(earnedItems: readonly string[]) {
  const { onEarnItem } = useUserUpdate();
  const isNew = !earnedItems.includes(FTE_LEAGUE);
  useEffect(() => {
    if (isNew) void onEarnItem(FTE_LEAGUE);
  }, [isNew, onEarnItem]);
}

function Board({ me }: { me: MeRecord }) {
  const { data, isLoadingError, refetch } = useLeagueMembersQuery();
  const timeLeft = useTimeText((now) => formatTimeLeft(getLeagueEnd(new Date(now)), now));
  const cutoff = RANK_CUTTOFF[me.rank - 1];
  const canRise = me.rank < LEAGUES.length;
  return (
    <OKA.List
      height="100%"
      data={data}
      isEnded={Boolean(data)}
      onRetry={isLoadingError ? () => refetch() : undefined}
      keyExtractor={({ uid }) => uid}
      renderItem={({ item, index }) => (
        <>
          {canRise && index === cutoff?.top && <Zone isRising />}
          {index === cutoff?.bottom && <Zone />}
          <Member member={item} place={index + 1} isMe={item.uid === me.uid} />
        </>
      )}
      ListHeaderComponent={
        <View style={styles.head}>
          <LeagueStrip {...me} />
          <OKA.Text.H2 center>{`${formatRankToString(me.rank)} league`}</OKA.Text.H2>
          {canRise && cutoff && <OKA.Text.Body2 color="Pebble">{`Top ${cutoff.top} advance`}</OKA.Text.Body2>}
          <OKA.Text.Desc1 bold color="Cobalt">
            {timeLeft}
          </OKA.Text.Desc1>
        </View>
      }
      ListEmptyComponent={null}
    />
  );
}

function Zone({ isRising = false }) {
  return (
    <OKA.Image
      accessible
      role="img"
      aria-label={isRising ? 'Those above advance' : 'Those below fall'}
      asset={{ uri: isRising ? IMG_LEAGUES.RiseZone : IMG_LEAGUES.FallZone }}
      width={Width.Screen}
      height={Space.XL}
    />
  );
}

function Member({ member, place, isMe }: { member: LeagueMember; place: number; isMe: boolean }) {
  return (
    <View style={isMe && styles.me}>
      <UserRankListItem
        user={member}
        rank={place}
        isOnPaper={isMe}
        footer={formatInstrument(member.instrument)}
        xpCount={member.progressXp}
      />
    </View>
  );
}

/** Leagues reached so far are gems, in full colour up to the current one. The others are locked. */
const LeagueStrip = ({ rank, rankMax }: Pick<MeRecord, 'rank' | 'rankMax'>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.leagues}
  >
    {LEAGUES.map((league, index) => (
      <View
        key={league}
        accessible
        role="img"
        aria-label={`${league}${index < rankMax ? '' : ', locked'}`}
        style={styles.tile}
      >
        {index < rankMax ? (
          <OKA.Image
            asset={{ uri: IMG_LEAGUES.gem(index + 1) }}
            width={Width.ImageXXS}
            height={Width.ImageXXS}
            style={{ opacity: index < rank ? 1 : 0.15 }}
          />
        ) : (
          <OKA.Svg small icon="Lock" color="Gravity" />
        )}
      </View>
    ))}
  </ScrollView>
);

function NoBoard({ me }: { me: MeRecord }) {
  const { rank, setPosition, isOptOutLeague } = me;
  const wouldAdvance = setPosition > 0 && setPosition < (RANK_CUTTOFF[rank - 2]?.top ?? 0);
  const hasAdvanced = me.hasAdvanced ?? wouldAdvance;
  const league = formatRankToString(rank);
  const getText = () => {
    if (isOptOutLeague) return "You're taking a break from leagues. Jump back in at any time!";
    return hasAdvanced
      ? `You placed ${formatLeaderPosition(setPosition)} and advanced to the ${league} league. Way to go!`
      : 'Complete a studio to join this week’s leaderboard.';
  };
  const picture = hasAdvanced
    ? IMG_LEAGUES.gem(rank)
    : isOptOutLeague
      ? IMG_LEAGUES.ZenMode
      : IMG_LEAGUES.Cactus;
  return (
    <OKA.Scroll height={undefined} contentContainerStyle={styles.without}>
      <LeagueStrip {...me} />
      <View style={styles.message}>
        <OKA.Image asset={{ uri: picture }} width={Width.ImageXXL} height={Width.ImageXXL} />
        <OKA.Text.H2 center>{isOptOutLeague ? 'Zen mode' : `${league} league`}</OKA.Text.H2>
        <OKA.Text.Body2 center color="Pebble">
          {getText()}
        </OKA.Text.Body2>
        <OKA.Button.Primary
          isSmall
          buttonStyle={styles.button}
          onPress={() =>
            isOptOutLeague ? goTo('League', { screen: 'LeagueRules' }) : goTo('CreateStudio', {})
          }
        >
          {isOptOutLeague ? 'Rejoin leagues' : 'Open studio'}
        </OKA.Button.Primary>
      </View>
    </OKA.Scroll>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: Space.XXS, paddingBottom: Space.M },
  strip: { flexGrow: 0, width: Width.Screen },
  leagues: { gap: Space.XS, paddingHorizontal: Space.M, paddingVertical: Space.S },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: Space.XXL,
    height: Space.XXL,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Paper,
  },
  me: {
    paddingVertical: Space.XXS,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.Clay,
    backgroundColor: Colors.Paper,
  },
  without: { paddingBottom: Space.XXXL },
  message: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.S,
    paddingHorizontal: Space.L,
  },
  button: { alignSelf: 'center' },
});
