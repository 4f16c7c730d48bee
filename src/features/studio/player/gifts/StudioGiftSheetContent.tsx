import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { cacheForSession } from '@/data/cache/cachePolicies';
import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import { Consumable } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';
import { useStudioQuery } from '@/data/studios/studioRecord';
import { getStudioActiveXpBoosts, XpBoostType } from '@/features/studio/engine/public/studioBoosts';
import { useConsumeStudioXpBoostMutation } from '@/features/studio/engine/public/studioHooks';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { NumberStepper } from '@/ui/fields/NumberStepper';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

const MOST_AT_ONCE = 10;
const PICTURE = 100;

const VERBS: Partial<Record<Consumable, string>> = {
  [Consumable.Firework]: 'Light',
  [Consumable.FireglowOrb]: 'Release',
};

interface Props {
  studioId: string;
  itemType: Consumable;
  onLoadingChange: (isLoading: boolean) => void;
  onGiven: () => void;
  onGoToShop: () => void;
}

export function StudioGiftSheetContent({ studioId, itemType, onLoadingChange, onGiven, onGoToShop }: Props) {
  const [chosen, setChosen] = useState(1);
  const { data } = useStudioQuery({ args: { studioId }, options: cacheForSession });
  const { mutateAsync, isPending, isSuccess, variables } = useConsumeStudioXpBoostMutation();
  const { onShowError } = useToasts();
  const tellLoading = useEffectEvent(onLoadingChange);
  useEffect(() => tellLoading(isPending), [isPending]);

  // The given items still count while the sheet closes, so that its figures don't change.
  const stock = useStudioGiftCount(itemType) + (isSuccess ? variables.quantity : 0);
  const isBusy = isPending || isSuccess;
  const isEmpty = stock === 0;
  const isOrb = itemType === Consumable.FireglowOrb;
  const isBlocked =
    isOrb && !isSuccess && getStudioActiveXpBoosts(data?.data ?? {}, XpBoostType.Audience).length > 0;
  const most = Math.min(stock, isOrb ? 1 : MOST_AT_ONCE);
  // The stock may have shrunk since the choice.
  const quantity = Math.max(1, Math.min(chosen, most));

  const { title = '', bio, image } = INVENTORY_MAP[itemType] ?? {};
  const verb = VERBS[itemType] ?? 'Throw';
  const give = () =>
    mutateAsync({ studioId, itemType, quantity }).then(onGiven, (error: Error) =>
      onShowError(error.message, true),
    );

  return (
    <>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <OKA.Text.H2 center white>{`${verb} a ${title}`}</OKA.Text.H2>
        <OKA.Text.Body2 center color="Paper">
          {bio}
        </OKA.Text.Body2>
        <OKA.Image asset={{ uri: image }} width={PICTURE} height={PICTURE} />
        <NumberStepper
          value={isEmpty ? 0 : quantity}
          onValueChange={setChosen}
          max={most}
          disabled={isBusy}
        />
        <OKA.Text.Desc2 center color="Gravity">
          {isEmpty ? 'You have 0 remaining.' : `You will have ${stock - quantity} remaining.`}
        </OKA.Text.Desc2>
        {isEmpty && (
          <OKA.Button.Secondary isDark disabled={isBusy} onPress={onGoToShop}>
            Go to shop
          </OKA.Button.Secondary>
        )}
      </ScrollView>
      <View style={styles.foot}>
        <OKA.Button.Primary isDark disabled={isEmpty || isBusy || isBlocked} onPress={give}>
          {`${verb} ${formatPluralString(quantity, title.toLowerCase())}`}
        </OKA.Button.Primary>
        {isBlocked && (
          <OKA.Text.Desc2 center color="Gravity">
            {`Only one ${title} can be active at a time.`}
          </OKA.Text.Desc2>
        )}
      </View>
    </>
  );
}

const useStudioGiftCount = (itemType: Consumable): number => useInventoryQuery().data?.[itemType]?.count ?? 0;

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: Space.M, paddingHorizontal: Space.L },
  foot: { alignItems: 'center', gap: Space.M, paddingTop: Space.M, paddingHorizontal: Space.L },
});
