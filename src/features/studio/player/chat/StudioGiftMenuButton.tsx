import { memo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { goTo } from '@/base/navigation/navigate';
import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import { Consumable } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';
import { EDGE_FADE } from '@/features/studio/player/fades';
import { FadeMask } from '@/platform/fadeMask/FadeMask';
import { Colors } from '@/theme/Colors';
import { IMG_STUDIO } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { RowContext } from '@/ui/controls/rowContexts';
import { OKA } from '@/ui/OKA';

interface Props {
  studioId: string;
  isDark: boolean;
  isOpen: boolean;
  onPress: () => void;
}

export const StudioGiftMenuButton = memo(function StudioGiftMenuButton({
  studioId,
  isDark,
  isOpen,
  onPress,
}: Props) {
  const gifts = useSupportedGifts();
  return (
    <View style={[styles.menu, isOpen && styles.open]}>
      {/* One button for both, which gets the focus back from a gift's sheet. A double tap still presses it only once. */}
      <RowContext value={isOpen ? 'open' : 'closed'}>
        <StudioGiftButton
          aria-label={isOpen ? 'Close studio gift menu' : 'Open studio gift menu'}
          isDark={isDark}
          isTransparent={isOpen}
          iconUri={isOpen ? undefined : IMG_STUDIO.GiftHeart}
          onPress={onPress}
        >
          {isOpen && <OKA.Svg icon="X" color="Stone" />}
        </StudioGiftButton>
      </RowContext>
      {isOpen && (
        <FadeMask from="right" stops={EDGE_FADE} style={styles.gifts}>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.giftRow}
          >
            {gifts.map((giftType) => (
              <StudioGiftButton
                key={giftType}
                aria-label={`Open ${INVENTORY_MAP[giftType]?.title} menu`}
                isDark={isDark}
                iconUri={INVENTORY_MAP[giftType]?.image}
                onPress={() => {
                  onPress();
                  goTo('StudioGiftSheet', { studioId, giftType });
                }}
              />
            ))}
          </ScrollView>
        </FadeMask>
      )}
    </View>
  );
});

/** Bouquets and fireworks are offered even if the user has none, because the gift's sheet links to the shop. */
function useSupportedGifts(): Consumable[] {
  const { data: inventory } = useInventoryQuery();
  const hasOrb = useFeatureFlagEnabled(FeatureFlagKey.StudioListenerFireflowOrbUse);
  const hasFlowers = (inventory?.[Consumable.Flowers]?.count ?? 0) > 0;
  return [
    ...(hasFlowers ? [Consumable.Flowers] : []),
    Consumable.BlueBouquet,
    Consumable.YellowBouquet,
    Consumable.PinkBouquet,
    Consumable.Firework,
    ...(hasOrb ? [Consumable.FireglowOrb] : []),
  ];
}

interface StudioGiftButtonProps {
  'aria-label': string;
  iconUri?: string;
  isDark: boolean;
  isTransparent?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

function StudioGiftButton({ iconUri, isDark, isTransparent, children, ...control }: StudioGiftButtonProps) {
  const tone = Colors[isDark ? 'Galactic' : 'CosmicHaze'];
  return (
    <PlainPressable
      {...control}
      style={[
        styles.button,
        { borderColor: tone, backgroundColor: isTransparent ? Colors.Transparent : tone },
      ]}
    >
      {iconUri && <OKA.Image asset={{ uri: iconUri }} width={Space.LL} height={Space.LL} />}
      {children}
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  /** The gifts are read after the button that has shown them. */
  menu: { flexDirection: 'row-reverse', alignItems: 'flex-end', gap: Space.XS },
  open: { flex: 1 },
  gifts: { flex: 1 },
  giftRow: { gap: Space.XS, paddingRight: Space.XL },
  button: { padding: Space.XXS, borderWidth: 2, borderRadius: Radius.Round },
});
