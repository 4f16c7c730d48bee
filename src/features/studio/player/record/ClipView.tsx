import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Recording } from '@/data/works/contract/Recording';
import { useRecordingUpdate } from '@/data/works/recordings';
import { AudioPlayer } from '@/features/works/public/AudioPlayer';
import { RecordingLabelEditor } from '@/features/works/public/RecordingLabelEditor';
import { Space } from '@/theme/Space';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';

interface Props {
  recording: Recording;
  onClose: () => void;
}

export function ClipView({ recording, onClose }: Props) {
  const [isFavorite, setIsFavorite] = useState(recording.isFavorite ?? false);
  const [passage, setPassage] = useState(recording.passage);
  const passageSheet = useRef<SheetModalHandle>(null);
  const { onDeleteRecording, onToggleRecordingFavorite, onEditRecordingNote } = useRecordingUpdate();
  const { onShowToast, onShowError } = useToasts();

  const toggleFavorite = async () => {
    if ((await onToggleRecordingFavorite(recording, !isFavorite)) === 'failed') showNotSaved(true);
    else setIsFavorite(!isFavorite);
  };
  const writeNote = async (note: string) => {
    if ((await onEditRecordingNote(recording, note)) === 'failed') showNotSaved(true);
  };
  const remove = async () => {
    if ((await onDeleteRecording(recording)) === 'failed') {
      return onShowError('Unable to delete your clip', true);
    }
    onShowToast('Recording deleted', true);
    onClose();
  };
  const { openPopover } = usePopoverScreen({
    isDark: true,
    alignContent: 'left',
    title: { children: 'Delete this recording?' },
    body: { children: 'Are you sure you want to delete this recording? This action cannot be undone.' },
    buttons: [
      { text: 'Yes, delete work', onPress: remove },
      { text: 'Never mind', type: 'secondary' },
    ],
  });

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <View style={styles.bar}>
        <OKA.Svg icon="ArrowLeft" color="White" onPress={onClose} />
        <View style={styles.actions}>
          <OKA.Svg
            icon={isFavorite ? 'StarFilled' : 'Star'}
            aria-label={isFavorite ? 'Remove from favorites' : 'Add to favorites'}
            color="White"
            onPress={toggleFavorite}
          />
          <OKA.Svg icon="Trash" color="White" onPress={openPopover} />
        </View>
      </View>
      <AudioPlayer
        isDark
        hideSongName
        recording={{ ...recording, passage }}
        onOpenSheet={() => passageSheet.current?.present()}
      />
      <OKA.Textfield
        isDark
        value={recording.note ?? ''}
        onChangeText={writeNote}
        numberOfLines={2}
        placeholder="Add a note"
      />
      <RecordingLabelEditor isDark sheetRef={passageSheet} recording={recording} setPassage={setPassage} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: Space.M, paddingBottom: Space.L, gap: Space.M },
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  actions: { flexDirection: 'row', gap: Space.XS },
});
