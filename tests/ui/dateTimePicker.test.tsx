import { fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { DateTimePicker } from '@/ui/dates/DateTimePicker';
import { OverlayHost } from '@/ui/sheets/OverlayHost';

const start = new Date(2024, 2, 4, 20, 38, 20);

function showPicker(picker: Partial<ComponentProps<typeof DateTimePicker>>) {
  const onConfirm = jest.fn();
  render(
    <OverlayHost>
      <DateTimePicker isOpen setOpen={jest.fn()} value={start} onConfirm={onConfirm} {...picker} />
    </OverlayHost>,
  );
  return onConfirm;
}

const choose = (group: string | RegExp, value: string) =>
  fireEvent.press(within(screen.getByLabelText(group)).getByRole('radio', { name: value }));

const confirm = () => fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));

it('returns a time in steps, on the initial day', () => {
  const onConfirm = showPicker({ mode: 'time', minuteStep: 15 });
  confirm();
  expect(onConfirm).toHaveBeenLastCalledWith(new Date(2024, 2, 4, 20, 30, 20));

  choose('Hour', '12');
  choose('Minute', '45');
  confirm();
  expect(onConfirm).toHaveBeenLastCalledWith(new Date(2024, 2, 4, 12, 45, 20));
  choose('Before or after noon', 'am');
  confirm();
  expect(onConfirm).toHaveBeenLastCalledWith(new Date(2024, 2, 4, 0, 45, 20));
});

it('returns no day outside its limits, and no time after the latest one', () => {
  const onConfirm = showPicker({
    mode: 'date',
    minDate: new Date(2024, 1, 29, 12),
    maxDate: new Date(2024, 2, 5, 10),
  });
  choose('March 2024', 'March 6');
  confirm();
  expect(onConfirm).toHaveBeenLastCalledWith(start);
  choose('March 2024', 'March 5');
  confirm();
  expect(onConfirm).toHaveBeenLastCalledWith(new Date(2024, 2, 5, 10));

  fireEvent.press(screen.getByRole('button', { name: 'Previous month' }));
  fireEvent.press(screen.getByRole('button', { name: 'Previous month' }));
  choose('February 2024', 'February 29');
  confirm();
  expect(onConfirm).toHaveBeenLastCalledWith(new Date(2024, 1, 29, 20, 38, 20));
});
