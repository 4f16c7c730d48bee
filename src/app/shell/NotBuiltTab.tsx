/*
 * Draws the Community tab while it has no content of its own: a top bar with a bell above a
 * centred notice. The alerts hook supplies a count for the bell's dot, and a press on the bell
 * leads to the Notifications route.
 */
import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import { MainNav } from '@/app/common/MainNav';
import { useNotificationAlerts } from '@/app/common/useNotificationAlerts';
import { invalidateNotifications } from '@/data/cache/invalidations';
import { NotBuiltText } from '@/ui/notices/NotBuiltText';

/** The tab whose content comes with a later version. */
export function NotBuiltTab() {
  const queryClient = useQueryClient();
  const { notificationCount } = useNotificationAlerts();
  // Invalidates before it navigates, so that notifications cached earlier already count as out of
  // date when the page opens.
  const openNotifications = () => {
    invalidateNotifications(queryClient);
    goTo('Notifications');
  };
  return (
    <View style={styles.page}>
      <MainNav
        title="Community"
        backgroundColor="White"
        icon="Bell"
        hasDot={notificationCount > 0}
        onPress={openNotifications}
      />
      <NotBuiltText name="Community" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
});
