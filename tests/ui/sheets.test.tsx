import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ANIMATION_DURATION_MS } from '@/ui/sheets/BaseSheet';
import { OverlayHost } from '@/ui/sheets/OverlayHost';
import { SheetBase } from '@/ui/sheets/SheetBase';
import { SheetEdit } from '@/ui/sheets/SheetEdit';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a hidden sheet stays mounted for its closing animation, and if it is shown again meanwhile', () => {
  const sheet = (isVisible: boolean) => (
    <OverlayHost>
      <SheetBase modalVisible={isVisible} setModalVisible={() => {}} title="Listeners" />
    </OverlayHost>
  );
  const { rerender } = render(sheet(true));
  rerender(sheet(false));
  pass(ANIMATION_DURATION_MS - 50);
  rerender(sheet(true));
  pass(ANIMATION_DURATION_MS * 2);
  expect(screen.getByText('Listeners')).toBeOnTheScreen();

  rerender(sheet(false));
  expect(screen.getByText('Listeners', { includeHiddenElements: true })).toBeOnTheScreen();
  pass(ANIMATION_DURATION_MS);
  expect(screen.queryByText('Listeners')).toBeNull();
});

test('an edited text is saved by "Save" and the return key only', () => {
  const saved: string[] = [];
  const closed = jest.fn();
  render(
    <OverlayHost>
      <SheetEdit
        modalVisible
        setModalVisible={closed}
        title="Note"
        currentValue="Slowly"
        onPressSubmit={(text) => saved.push(text)}
      />
    </OverlayHost>,
  );
  const field = screen.getByLabelText('Note', { exact: true });
  fireEvent.changeText(field, 'Faster');
  fireEvent(field, 'endEditing');
  fireEvent.press(screen.getByText('Cancel'));
  expect(closed).toHaveBeenCalledWith(false);
  expect(saved).toEqual([]);

  fireEvent.press(screen.getByText('Save'));
  expect(saved).toEqual(['Faster']);
  fireEvent.changeText(field, 'Faster still');
  fireEvent(field, 'submitEditing');
  expect(saved).toEqual(['Faster', 'Faster still']);
});
