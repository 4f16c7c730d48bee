import { StyleSheet, View } from 'react-native';
import { useMe } from '@/data/users/MeContext';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { OKA } from '@/ui/OKA';
import { TabBarButton, type TabBarButtonProps } from './TabBarButton';

export function TabBarMeButton(button: Pick<TabBarButtonProps, 'active' | 'label' | 'onPress'>) {
  const { avatarUrl } = useMe().me;
  return (
    <TabBarButton {...button}>
      <View style={[styles.ring, button.active && styles.active]}>
        <OKA.Avatar uri={avatarUrl} width={27} xs />
      </View>
    </TabBarButton>
  );
}

const styles = StyleSheet.create({
  ring: {
    marginBottom: 3,
    borderWidth: 1,
    borderRadius: Radius.Round,
    borderColor: Colors.Transparent,
  },
  active: { borderColor: Colors.Carbon },
});
