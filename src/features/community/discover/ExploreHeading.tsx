import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

export const ExploreHeading = ({ title, onPressAll }: { title: string; onPressAll?: () => void }) => (
  <View style={styles.row}>
    <OKA.Text.H3 shrink role="heading">
      {title}
    </OKA.Text.H3>
    {onPressAll && (
      <OKA.Text.Button3 color="Cobalt" aria-label={`See all, ${title}`} onPress={onPressAll}>
        See all
      </OKA.Text.Button3>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: {
    zIndex: 1, // so that what follows doesn't cover the touch area of "See all"
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.S,
    paddingHorizontal: Space.M,
    paddingTop: Space.L,
    paddingBottom: Space.S,
  },
});
