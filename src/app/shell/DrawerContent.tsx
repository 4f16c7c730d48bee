import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppVersionString } from '@/app/base/AppVersion';
import { logout } from '@/app/base/session/logout';
import { useMe } from '@/data/me/MeContext';
import { OKA } from '@/ui/OKA';

export function DrawerContent(_: DrawerContentComponentProps) {
  const { me } = useMe();
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.panel, { paddingTop: insets.top + 24, paddingBottom: insets.bottom + 24 }]}>
      <OKA.Text.H3>{me.name}</OKA.Text.H3>
      <View style={styles.gap} />
      <OKA.Button.Tertiary onPress={() => logout()}>Sign out</OKA.Button.Tertiary>
      <OKA.Space.M />
      <OKA.Text.Desc2 color="Pebble">{AppVersionString}</OKA.Text.Desc2>
    </View>
  );
}

const styles = StyleSheet.create({ panel: { flex: 1, padding: 24 }, gap: { flex: 1 } });
