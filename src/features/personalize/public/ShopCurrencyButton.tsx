import { type ComponentProps, useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { track } from '@/base/tracking/track';
import { useInventoryQuery } from '@/data/shop/inventory';
import { IMG_SHOP } from '@/theme/pictures';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { tokenCountFormatter, useTokenCount } from './ownedItems';

const TOKEN = { uri: IMG_SHOP.CurrencyToken, width: 18, height: 18 };

/** Without tokens, a press explains how to get some instead of calling `onPress`. */
export function ShopCurrencyButton({ onPress, ...pill }: ComponentProps<typeof OKA.PillIconLabel>) {
  const isKnown = useInventoryQuery().data !== undefined;
  const count = useTokenCount();
  const [isHelpShown, setHelpShown] = useState(false);
  const press: PressHandler = (event) => {
    if (!isKnown || count > 0) return onPress?.(event);
    track('Empty Tokens Viewed');
    setHelpShown(true);
  };
  return (
    <>
      <OKA.PillIconLabel
        aria-label={isKnown ? `${count} tokens` : 'Tokens'}
        icon={TOKEN}
        label={isKnown ? tokenCountFormatter(count) : '–'}
        bold
        paddingLeft="S"
        paddingRight="S"
        onPress={press}
        {...pill}
      />
      <OKA.Sheet.Info
        modalVisible={isHelpShown}
        setModalVisible={setHelpShown}
        title="Need some tokens?"
        body="Play in studios or support others to get tokens. You can use them to buy stuff in the Shop!"
        numberOfLines={4}
        buttonTextSecondary="View inventory"
        onPressSecondary={() => {
          setHelpShown(false);
          goTo('Inventory');
        }}
        onPress={() => setHelpShown(false)}
      />
    </>
  );
}
