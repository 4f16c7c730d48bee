import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closePage } from '@/base/navigation/navigate';
import { DIM_WIDTH } from '@/base/screen';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { IMG_PERSONALIZE } from '@/theme/IMG_PERSONALIZE';
import { Space } from '@/theme/Space';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { SheetBaseStickyHeader } from '@/ui/sheets/SheetBaseStickyHeader';
import { RoomStyleLocked, RoomStyleSelect, TILE } from './RoomStyleTile';
import { getRoomStep, getRoomStyles, isRoomUnlocked, toVector } from './roomSteps';

export function PersonalizeRoom() {
  const { xpCount, vectorRoom, earnedItems } = useMe().me;
  const { onUpdateBasic } = useUserUpdate();
  const { onShowError } = useToasts();
  const [selected, setSelected] = useState(vectorRoom[1]);
  const [, , color] = vectorRoom;

  const save = async () => {
    closePage();
    const outcome = await onUpdateBasic(toVector(vectorRoom, selected, xpCount), 'vectorRoom');
    if (outcome === 'failed') onShowError('Unable to save your room');
  };
  return (
    <OKA.Page backgroundColor="DeepSpace">
      <SheetBaseStickyHeader isDark onCancel={closePage} buttonText="Save" onPress={save} />
      <OKA.Scroll>
        <OKA.Image
          asset={{ uri: IMG_PERSONALIZE.room(selected, color, getRoomStep(xpCount, selected)) }}
          width={DIM_WIDTH}
          height={DIM_WIDTH}
        />
        <View role="radiogroup" aria-label="Room">
          <OKA.Scroll
            horizontal
            snapToInterval={TILE + Space.S}
            decelerationRate="fast"
            contentContainerStyle={styles.strip}
          >
            {getRoomStyles(earnedItems).map((id) =>
              isRoomUnlocked(xpCount, id) ? (
                <RoomStyleSelect
                  key={id}
                  id={id}
                  selectedId={selected}
                  themeId={color}
                  progress={getRoomStep(xpCount, id)}
                  onSelect={setSelected}
                />
              ) : (
                <RoomStyleLocked key={id} id={id} />
              ),
            )}
          </OKA.Scroll>
        </View>
      </OKA.Scroll>
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  strip: { alignItems: 'flex-start', gap: Space.S, padding: Space.M, paddingBottom: Space.XXL },
});
