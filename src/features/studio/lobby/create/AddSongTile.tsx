import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

export const AddSongTile = ({ onPress }: { onPress: () => void }) => (
  <PlainPressable aria-label="Add a piece or technique" onPress={onPress} style={styles.add}>
    <View style={styles.plus}>
      <OKA.Svg icon="Plus_S" small color="Paper" />
    </View>
    <OKA.Text.Body2 shrink color="Gravity">
      Add a piece or technique
    </OKA.Text.Body2>
  </PlainPressable>
);

const styles = StyleSheet.create({
  add: { flexDirection: 'row', alignItems: 'center', gap: Space.S, paddingVertical: Space.S },
  plus: {
    width: Width.ImageXS,
    height: Width.ImageXS,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.Default,
    backgroundColor: Colors.CosmicHaze,
  },
});
