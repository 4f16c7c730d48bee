import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Consumable } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { SheetBaseGradient } from '@/ui/sheets/SheetBaseGradient';

export function CreatePerformancePage({ onSubmit }: { onSubmit: () => void }) {
  const { bottom } = useSafeAreaInsets();
  const { data: inventory } = useInventoryQuery();
  const passCount = inventory && (inventory[Consumable.StagePass]?.count ?? 0);
  const hasNone = passCount === 0;
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.texts}>
        <OKA.TitleBody.H2
          isDark
          title="Perform on Virel"
          body="Play on a special stage! Performances show at the top of Live now and earn extra XP."
        />
        <OKA.Text.Body2 color="Gravity">
          You’ll need a pass to open a performance studio. Passes may be earned or purchased through the shop.
        </OKA.Text.Body2>
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + Space.L }]}>
        <SheetBaseGradient isSpace />
        <OKA.Button.Primary isDark disabled={!passCount} onPress={onSubmit}>
          Get started
        </OKA.Button.Primary>
        <View aria-hidden={!hasNone} style={{ opacity: hasNone ? 1 : 0 }}>
          <OKA.Text.Desc1 center color="Gravity">
            You don't have any passes yet.
          </OKA.Text.Desc1>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  texts: { gap: Space.M, paddingHorizontal: Space.M, paddingBottom: Space.M },
  foot: { alignItems: 'center', gap: Space.XS, paddingHorizontal: Space.M },
});
