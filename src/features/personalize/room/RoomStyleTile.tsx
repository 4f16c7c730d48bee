import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { useMe } from '@/data/users/MeContext';
import { EarnSheet } from '@/features/personalize/EarnSheet';
import { Colors } from '@/theme/Colors';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { GIVEN_ROOM, getRoomInfo } from './roomSteps';

export const TILE = Math.round((DIM_WIDTH * 3) / 5);
const LAST_STEP = '6';

interface Props {
  id: string;
  selectedId: string;
  onSelect: (id: string) => void;
  themeId: string;
  /** From "1" to "6". */
  progress: string;
}

/** An unlocked room. Pressing the selected one explains it. */
export function RoomStyleSelect({ id, selectedId, onSelect, themeId, progress }: Props) {
  const { xpCount } = useMe().me;
  const [isSheetOpen, setSheetOpen] = useState(false);
  const isSelected = id === selectedId;
  const isGiven = id === GIVEN_ROOM;
  const picture = IMG_PERSONALIZE.room(id, themeId, LAST_STEP);
  const { name, start, end } = getRoomInfo(id);
  const isGrowing = start < xpCount && xpCount < end;
  const press = () => {
    if (!isSelected) onSelect(id);
    else if (!isGiven) setSheetOpen(true);
  };
  return (
    <>
      <PlainPressable
        role="radio"
        aria-label={isGiven ? 'Zipper' : name}
        aria-checked={isSelected}
        onPress={press}
        style={[styles.tile, isSelected && styles.selected]}
      >
        <OKA.Image asset={{ uri: picture }} width={TILE - 4} height={TILE - 4} />
        <OKA.Image
          asset={{ uri: IMG_PERSONALIZE.roomProgress(progress) }}
          width={TILE - 2 * Space.M}
          height={Space.L}
          containerStyle={progress === LAST_STEP && styles.unseen}
        />
      </PlainPressable>
      {!isGiven && (
        <EarnSheet
          isOpen={isSheetOpen}
          onClose={() => setSheetOpen(false)}
          picture={picture}
          overline={isGrowing ? 'In progress' : 'Room unlocked'}
          title={name}
          goalXp={xpCount <= end ? end : undefined}
          body={isGrowing ? 'Keep playing to evolve your room.' : undefined}
        />
      )}
    </>
  );
}

export function RoomStyleLocked({ id }: { id: string }) {
  const [isSheetOpen, setSheetOpen] = useState(false);
  const picture = IMG_PERSONALIZE.room(id, 'aurora', LAST_STEP);
  const { name, start } = getRoomInfo(id);
  return (
    <>
      <PlainPressable aria-label={`${name}, locked`} onPress={() => setSheetOpen(true)} style={styles.tile}>
        <OKA.Image asset={{ uri: picture }} width={TILE - 4} height={TILE - 4} style={styles.dim} />
        <OKA.Image
          asset={{ uri: IMG_PERSONALIZE.LockSimple }}
          width={Space.L}
          height={Space.L}
          containerStyle={styles.lock}
        />
      </PlainPressable>
      <EarnSheet
        isOpen={isSheetOpen}
        onClose={() => setSheetOpen(false)}
        hasLock
        picture={picture}
        overline="Start building"
        title={name}
        goalXp={start}
        body="Keep playing to unlock this room."
      />
    </>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    width: TILE,
    paddingBottom: Space.XS,
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: Colors.Transparent,
    borderRadius: Radius.M,
    backgroundColor: Colors.Cosmic,
  },
  selected: { borderColor: Colors.Paper },
  unseen: { opacity: 0 },
  dim: { opacity: 0.5 },
  lock: { position: 'absolute', right: Space.S, top: Space.S },
});
