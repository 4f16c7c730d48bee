import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

/** How many times the user has completed a quest, in the corner of its badge. */
export const CompletionCountBadge = ({ completionCount }: { completionCount: number }) => (
  <View style={styles.pill}>
    <OKA.Svg icon="X" xxs />
    <OKA.Text.Button3>{completionCount}</OKA.Text.Button3>
  </View>
);

const styles = StyleSheet.create({
  pill: {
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
