import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DIM_WIDTH, shareOfHeight, useScreenHeight } from '@/base/screen';
import { useMe } from '@/data/users/MeContext';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { SheetBaseGradient } from '@/ui/sheets/SheetBaseGradient';
import { SongCardSwipeable } from '@/ui/songs/SongCardSwipeable';
import { AddSongTile } from './AddSongTile';
import { CreatePublicIntroSheet } from './CreatePublicIntroSheet';
import { CreateStudioOptionsSheet } from './CreateStudioOptionsSheet';
import { InstrumentButton } from './InstrumentButton';
import type { StudioForm } from './useStudioForm';

/** In a lower window, smaller gaps keep the button at the bottom from covering what adds a piece. */
const LOW_HEIGHT = 350;

interface Props {
  form: StudioForm;
  onOpenSongSheet: () => void;
}

export function CreatePracticePage({ form, onOpenSongSheet }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { studioMedia, hasPublicStudio } = useMe().me;
  const [openSheet, setOpenSheet] = useState<'options' | 'intro'>();
  const isLow = useScreenHeight() < LOW_HEIGHT;
  const { isPrivate, isDisabled, songs, submit, removeSong } = form;
  const open = () => {
    if (isPrivate || hasPublicStudio) return submit();
    setOpenSheet('intro');
  };
  return (
    <>
      <OKA.List
        isEnded
        data={songs}
        keyExtractor={({ id }) => id}
        height={shareOfHeight(0.5, -top)}
        ItemSeparatorComponent={OKA.Space.XS}
        contentContainerStyle={styles.list}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <TapArea onPress={dismissKeyboard} style={!isLow && styles.heading}>
            <OKA.TitleBody.H2
              isDark
              title="What are you practicing?"
              body="Add what you’re playing to track your time and progress."
            />
          </TapArea>
        }
        ListEmptyComponent={<View />}
        ListFooterComponent={<AddSongTile onPress={onOpenSongSheet} />}
        renderItem={({ item }) => (
          <SongCardSwipeable
            song={item}
            width={DIM_WIDTH - 2 * Space.M}
            onPressDelete={() => removeSong(item.id)}
          />
        )}
      />
      <View style={[styles.foot, { paddingBottom: bottom + (isLow ? Space.XS : Space.L) }]}>
        <SheetBaseGradient isSpace />
        <InstrumentButton
          tag={studioMedia[0]}
          aria-label="More studio options"
          onPress={() => setOpenSheet('options')}
        />
        <View style={styles.button}>
          <OKA.Button.Primary isDark isInactive={isDisabled} onPress={open}>
            {isPrivate ? 'Open private studio' : 'Open public studio'}
          </OKA.Button.Primary>
        </View>
      </View>
      <CreateStudioOptionsSheet
        form={form}
        isOpen={openSheet === 'options'}
        onClose={() => setOpenSheet(undefined)}
      />
      <CreatePublicIntroSheet
        isOpen={openSheet === 'intro'}
        onClose={() => setOpenSheet(undefined)}
        onSubmit={submit}
      />
    </>
  );
}

const styles = StyleSheet.create({
  /** The last row can be scrolled out of the fade above the button. */
  list: { paddingHorizontal: Space.M, paddingBottom: 2 * Space.XXXXL },
  heading: { paddingBottom: Space.M },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    paddingHorizontal: Space.M,
  },
  button: { flex: 1 },
});
