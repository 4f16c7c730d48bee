import { StyleSheet, View } from 'react-native';
import { goToTab } from '@/base/navigation/navigate';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import {
  getKnownRelation,
  useFollowStatsQuery,
  useUserFollow,
  useUsersFollowQuery,
} from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { Space } from '@/theme/Space';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { getDisplayName } from '@/ui/people/UserName';

/** Chooses whose studios the user is notified about. */
export function StudioAlertsScreen() {
  const { uid } = useMe().me;
  const query = useUsersFollowQuery({ args: { userId: uid, followType: 'following' } });
  return (
    <NavListScreen
      {...usePagedList(query)}
      title="Studio alerts"
      ListHeaderComponent={
        <View style={styles.header}>
          <OKA.Text.H1>Studio alerts</OKA.Text.H1>
          <OKA.Text.Body2 color="Pebble">
            You receive a notification when someone opens a public studio.
          </OKA.Text.Body2>
        </View>
      }
      keyExtractor={(user) => user.uid}
      renderItem={({ item }) => <StudioAlertItem item={item} />}
      emptyTitle="No alerts, yet!"
      emptyBody="Explore studios to connect with people you're interested in."
      emptyButtonText="Explore studios"
      emptyOnPress={() => goToTab('Live')}
    />
  );
}

function StudioAlertItem({ item }: { item: PublicUser }) {
  const { data: relation } = useFollowStatsQuery({
    args: { userId: item.uid },
    options: { initialData: () => getKnownRelation(item) },
  });
  const { onAlertUpdate } = useUserFollow();
  const { onShowToast } = useToasts();
  const isOn = relation?.isAlert ?? false;
  const name = getDisplayName(item);

  const toggle = async () => {
    const outcome = await onAlertUpdate(item.uid, !isOn);
    if (outcome === 'written') onShowToast(`Notifications ${isOn ? 'off' : 'on'} for ${name}.`);
    else showNotSaved();
  };
  return (
    <View style={styles.row}>
      <View style={styles.user}>
        <OKA.User size="M" user={item} footer={item.username && `@${item.username}`} />
      </View>
      {relation && (
        <OKA.Svg
          small
          circle
          role="switch"
          aria-checked={isOn}
          aria-label={`Studio alerts for ${name}`}
          icon={isOn ? 'Bell_S' : 'BellDisabled_S'}
          onPress={toggle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: Space.S, paddingBottom: Space.M },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S, paddingVertical: Space.XS },
  user: { flex: 1 },
});
