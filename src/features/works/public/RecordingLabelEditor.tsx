/*
 * Lets the user pick or type a passage and stores it on a clip. `PassageSearch` filters the work's
 * known passages by the typed text and hands the pressed one, in lower case, to `choose`. That
 * function waits for the write, and tells the parent and closes the sheet only if it succeeded.
 * The text belongs to the search part and the explanation to the sheet, which drops it when the
 * field gets focus.
 */
import { type RefObject, useState } from 'react';
import { View } from 'react-native';
import type { Recording } from '@/data/works/contract/Recording';
import { useRecordingsBySong, useRecordingUpdate } from '@/data/works/recordings';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { SheetModal, type SheetModalHandle } from '@/ui/sheets/SheetModal';

interface Props {
  sheetRef: RefObject<SheetModalHandle | null>;
  isDark?: boolean;
  recording: Pick<Recording, 'id' | 'songId' | 'studioId'>;
  /** Called with the passage once it is stored. */
  setPassage: (passage: string) => void;
}

/** A sheet that labels a clip with one of the work's passages, or with a new one. */
export function RecordingLabelEditor({ sheetRef, isDark, recording, setPassage }: Props) {
  // Nothing sets it back to true, so the explanation stays away for as long as this component is
  // mounted, even if the sheet is opened again.
  const [isExplained, setExplained] = useState(true);
  const { onAddRecordingPassage } = useRecordingUpdate();
  const { onShowToast } = useToasts();

  const choose = async (passage: string) => {
    // Failure arrives as a return value here. The early return leaves the sheet open with the
    // typed text, so the user can press the passage again.
    if ((await onAddRecordingPassage(recording, passage)) === 'failed') {
      showNotSaved(isDark);
      return;
    }
    onShowToast('Passage added', true);
    setPassage(passage);
    sheetRef.current?.dismiss();
  };

  return (
    <SheetModal sheetRef={sheetRef} isTall isDark={isDark}>
      {isExplained && (
        <>
          <OKA.Text.H2 white={isDark}>Add a passage label</OKA.Text.H2>
          <OKA.Space.XS />
          <OKA.Text.Body2 color={isDark ? 'Gravity' : 'Pebble'}>
            Create a passage to label your audio clips and keep track of what you've practiced.
          </OKA.Text.Body2>
          <OKA.Space.M />
        </>
      )}
      <PassageSearch
        songId={recording.songId}
        isDark={isDark}
        onFocus={() => setExplained(false)}
        onChoose={choose}
      />
    </SheetModal>
  );
}

interface PassageSearchProps {
  songId?: string;
  isDark?: boolean;
  onFocus: () => void;
  onChoose: (passage: string) => Promise<void>;
}

/** Mounted only while the sheet is open, so that the text is empty each time. */
function PassageSearch({ songId, isDark, onFocus, onChoose }: PassageSearchProps) {
  const [text, setText] = useState('');
  const clips = useRecordingsBySong({ args: { songId } });
  // Passages are read from the first page only. Until it has loaded the list is empty, so typed
  // text counts as new unless it is blank.
  const known = clips.data?.pages[0]?.passages ?? [];
  return (
    <View style={{ flex: 1, alignSelf: 'stretch' }}>
      <OKA.SearchInput
        hideLabelButton
        value={text}
        onChangeText={setText}
        placeholder="ex. coda, cadenza, page 2"
        isDark={isDark}
        onFocus={onFocus}
      />
      <OKA.Space.M />
      <OKA.List
        isEnded
        data={getPassageChoices(known, text)}
        keyExtractor={(passage) => passage}
        renderItem={({ item }) => (
          <OKA.Box
            row
            center
            full
            paddingV="S"
            aria-label={`Add ${item}`}
            style={{ justifyContent: 'space-between' }}
            onPress={() => onChoose(item.toLowerCase())}
          >
            <OKA.Text.Body2 shrink white={isDark}>
              {item}
            </OKA.Text.Body2>
            <OKA.Svg icon="Plus_S" small color={isDark ? 'Paper' : 'Carbon'} />
          </OKA.Box>
        )}
        ListEmptyComponent={<View />}
        keyboardShouldPersistTaps="handled"
        width="100%"
        height="auto"
        style={{ flex: 1 }}
      />
    </View>
  );
}

/** The known passages that contain the text, followed by the text itself if it is new. */
function getPassageChoices(known: readonly string[], text: string): string[] {
  const wanted = text.trim();
  const search = wanted.toLowerCase();
  // An empty search is contained in every string, so a blank field offers all known passages.
  const found = known.filter((passage) => passage.toLowerCase().includes(search));
  // Compared without case, so that "CODA" isn't offered beside a known "coda". With "coda" and
  // "cadenza" known, " Ca " gives "cadenza" and then "Ca", which is passed on as "ca" when
  // pressed.
  const isNew = search !== '' && !known.some((passage) => passage.toLowerCase() === search);
  return isNew ? [...found, wanted] : found;
}
