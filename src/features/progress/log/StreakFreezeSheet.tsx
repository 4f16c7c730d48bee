import { useQueryClient } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Consumable } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';
import { refetchStudioPlayStats } from '@/data/studios/studioEnd';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { formatDateUTC } from '@/format/dates';
import { Colors } from '@/theme/Colors';
import { IMG_INVENTORY } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

const CAN_FREEZE = {
  title: 'Use streak freeze?',
  text: "Freeze this day so your streak doesn't break. Frozen days do not count towards your streak. Streak freezes may be chained.",
  close: 'Never mind',
};
const HAS_NONE = {
  title: 'Need a freeze?',
  text: 'You can freeze this day to prevent your streak from breaking. Practice in studios to earn and collect streak freezes.',
  close: 'Go back',
};

interface Props {
  /** The day without practice, for example "2024-03-05". */
  day: string;
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
}

export function StreakFreezeSheet({ day, isOpen, setOpen }: Props) {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onUseStreakSaver } = useUserUpdate();
  const { onShowError } = useToasts();
  const inventory = useInventoryQuery().data;
  const count = inventory && (inventory[Consumable.StreakSaver]?.count ?? 0);
  // Until the count has loaded, the freeze is offered and the backend decides.
  const hasNone = count === 0;
  const { title, text, close } = hasNone ? HAS_NONE : CAN_FREEZE;

  const freeze = async () => {
    const outcome = await onUseStreakSaver(day);
    // After a refusal too: the freeze may have been used on another phone.
    refetchStudioPlayStats(queryClient, uid);
    if (outcome !== 'written') {
      onShowError(outcome.error);
      return;
    }
    setOpen(false);
  };

  return (
    <OKA.Sheet.Base center modalVisible={isOpen} setModalVisible={setOpen}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        style={styles.scroll}
      >
        <OKA.Text.H2 center>{title}</OKA.Text.H2>
        <OKA.Space.S />
        <OKA.Text.Body2 center color="Pebble">
          {text}
        </OKA.Text.Body2>
        <OKA.Space.M />
        <View>
          <OKA.Image
            asset={{ uri: IMG_INVENTORY.ItemStreakFreeze }}
            width={Width.ImageXL}
            height={Width.ImageXL}
          />
          {count !== undefined && (
            <View style={styles.count}>
              <OKA.Text.H6>{`x${count}`}</OKA.Text.H6>
            </View>
          )}
        </View>
        <OKA.Space.L />
        {!hasNone && (
          <>
            <OKA.Button.Secondary onPress={freeze}>{`Freeze ${formatDateUTC(day)}`}</OKA.Button.Secondary>
            <OKA.Space.XS />
          </>
        )}
        <OKA.Button.Primary onPress={() => setOpen(false)}>{close}</OKA.Button.Primary>
      </ScrollView>
    </OKA.Sheet.Base>
  );
}

const styles = StyleSheet.create({
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center' },
  count: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: Space.LL,
    alignItems: 'center',
    padding: Space.XXS,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Vapor,
  },
});
