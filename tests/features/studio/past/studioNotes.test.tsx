import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { WriteOutcome } from '@/base/dbUpdate';
import { StudioNotes } from '@/features/studio/past/StudioNotes';
import { useToastStore } from '@/ui/notices/toasts';

const mockWrites: ((outcome: WriteOutcome) => void)[] = [];

jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useStudioUpdate: () => ({
    onJournalStudio: () => new Promise<WriteOutcome>((settle) => mockWrites.push(settle)),
  }),
}));

const notes = (stored: string) => <StudioNotes studio={{ id: 's1', isPerformance: false }} stored={stored} />;
const answer = (outcome: WriteOutcome) => act(async () => mockWrites.shift()?.(outcome));
const toasts = () => useToastStore.getState().toasts.map(({ body }) => body);

test('notes follow the database until the user types, and only a failure to save the newest text is shown, once', async () => {
  const { rerender } = render(notes('Too fast'));
  rerender(notes('Too fast, from the other phone'));
  const field = screen.getByLabelText('Notes');
  expect(field.props.value).toBe('Too fast, from the other phone');

  fireEvent.changeText(field, 'S');
  fireEvent.changeText(field, 'Sl');
  await answer('failed');
  await answer('written');
  expect(toasts()).toEqual([]);

  for (const text of ['Slo', 'Slow']) {
    fireEvent.changeText(field, text);
    await answer('failed');
  }
  expect(toasts()).toEqual(['Unable to save your notes']);
  rerender(notes('Sl'));
  expect(screen.getByLabelText('Notes').props.value).toBe('Slow');
});
