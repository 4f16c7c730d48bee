import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

/** The player's notes about a studio, saved while typing. */
export function StudioNotes({
  studio,
  stored,
}: {
  studio: Pick<StudioRecord, 'id' | 'isPerformance'>;
  stored: string;
}) {
  const { onJournalStudio } = useStudioUpdate();
  const { onShowError } = useToasts();
  const [isTyped, setTyped] = useState(false);
  const [journal, setJournal] = useState(stored);
  // Until the user types, a newer text may come from the database.
  if (!isTyped && journal !== stored) setJournal(stored);
  const newest = useRef('');
  const write = async (text: string) => {
    setTyped(true);
    newest.current = text;
    const isWritten = (await onJournalStudio(studio, text)) === 'written';
    // If more has been typed since, that write reports its own failure.
    if (!isWritten && newest.current === text) onShowError('Unable to save your notes');
  };
  return (
    <View>
      <OKA.Text.H4>Notes</OKA.Text.H4>
      <OKA.Space.S />
      <OKA.Textfield
        key={journal}
        aria-label="Notes"
        numberOfLines={2}
        placeholder={`How was your ${studio.isPerformance ? 'performance' : 'studio'}?`}
        value={journal}
        onChangeText={write}
        submitBehavior="blurAndSubmit"
      />
      <OKA.Line withMargin color="Paper" />
    </View>
  );
}
