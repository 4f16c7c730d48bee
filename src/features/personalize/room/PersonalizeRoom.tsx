import { useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { closePage } from '@/base/navigation/navigate';
import { DIM_WIDTH } from '@/base/screen';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { SheetBaseStickyHeader } from '@/ui/sheets/SheetBaseStickyHeader';
import { RoomStyleLocked, RoomStyleSelect, TILE } from './RoomStyleTile';
import { getRoomStep, getRoomStyles, isRoomUnlocked, toVector } from './roomSteps';

const PITCH = TILE + Space.S;

export function PersonalizeRoom() {
  const { xpCount, vectorRoom, earnedItems } = useMe().me;
  const { onUpdateAtOnce } = useUserUpdate();
  const { onShowError } = useToasts();
  const [selected, setSelected] = useState(vectorRoom[1]);
  const [, , color] = vectorRoom;
  const edited = toVector(vectorRoom, selected, xpCount);
  const rooms = getRoomStyles(earnedItems);

  const strip = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the page opens
  useLayoutEffect(() => strip.current?.scrollTo({ x: rooms.indexOf(selected) * PITCH, animated: false }), []);

  const save = async () => {
    closePage();
    const outcome = await onUpdateAtOnce({ vectorRoom: edited });
    if (outcome === 'failed') onShowError('Unable to save your room');
  };
  return (
    <OKA.Page label="Your room" backgroundColor="DeepSpace">
      <SheetBaseStickyHeader
        isDark
        onCancel={closePage}
        buttonText="Save"
        // A room that has grown since it was stored differs too.
        isInactive={String(edited) === String(vectorRoom)}
        onPress={save}
      />
      <OKA.Scroll>
        <OKA.Image
          asset={{ uri: IMG_PERSONALIZE.room(selected, color, getRoomStep(xpCount, selected)) }}
          width={DIM_WIDTH}
          height={DIM_WIDTH}
        />
        <View role="radiogroup" aria-label="Room">
          <ScrollView
            ref={strip}
            horizontal
            showsHorizontalScrollIndicator={false}
            snapToInterval={PITCH}
            decelerationRate="fast"
            contentContainerStyle={styles.strip}
          >
            {rooms.map((id) =>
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
          </ScrollView>
        </View>
      </OKA.Scroll>
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  strip: { alignItems: 'flex-start', gap: Space.S, padding: Space.M, paddingBottom: Space.XXL },
});
