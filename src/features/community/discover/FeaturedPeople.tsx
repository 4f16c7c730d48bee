import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { URL_NOMINATE } from '@/base/pages';
import { formatInstrument } from '@/data/users/contract/instruments';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { useUsersExploreInfiniteQuery } from '@/data/users/userLists';
import { LeagueBadge } from '@/features/progress/public/LeagueBadge';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { CardRow } from '@/ui/lists/CardRow';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { describeUser } from '@/ui/people/UserName';
import { handleHref } from '@/ui/texts/handleHref';
import { usePeople } from './usePeople';

export function FeaturedPeople() {
  const list = usePagedList(useUsersExploreInfiniteQuery({ args: { lookupType: 'featured' } }));
  return (
    <CardRow
      {...list}
      gap="S"
      data={usePeople(list.data)}
      keyExtractor={({ uid }) => uid}
      renderItem={renderPerson}
    >
      <Nomination />
    </CardRow>
  );
}

const renderPerson = ({ item }: { item: PublicUser }) => <PeopleFeaturedPreviewCard user={item} />;

function PeopleFeaturedPreviewCard({ user }: { user: PublicUser }) {
  const instrument = formatInstrument(user.instrument);
  return (
    <PlainPressable
      aria-label={describeUser(user, instrument)}
      onPress={() => goTo('Profile', { userId: user.uid })}
      style={[styles.card, styles.person]}
    >
      <OKA.Avatar uri={user.avatarUrl} width={Space.XXXXL} />
      <View style={styles.texts}>
        <OKA.UserName start user={user} size="H4" />
        <OKA.Text.Body2 color="Pebble">{instrument}</OKA.Text.Body2>
        {(user.rank ?? 0) > 0 && (
          <View style={styles.league}>
            <LeagueBadge user={user} backgroundColor="Paper" />
          </View>
        )}
      </View>
    </PlainPressable>
  );
}

const Nomination = () => (
  <View style={[styles.card, styles.nomination]}>
    <OKA.Text.Body2 center>Know of someone who should be featured?</OKA.Text.Body2>
    <OKA.Button.Tertiary isSmall onPress={() => handleHref(URL_NOMINATE)}>
      Nominate
    </OKA.Button.Tertiary>
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    width: 0.75 * Width.Screen,
    padding: Space.M,
    borderWidth: 1,
    borderColor: Colors.Clay,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
  },
  person: { flexGrow: 1, flexDirection: 'row', gap: Space.S },
  texts: { flex: 1, gap: Space.XXS },
  league: { alignSelf: 'flex-start' },
  nomination: { flexGrow: 1, justifyContent: 'center', gap: Space.S },
});
