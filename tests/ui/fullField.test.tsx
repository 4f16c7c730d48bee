import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { formatName } from '@/format/names';
import { InputLine, type InputLineProps } from '@/ui/fields/InputLine';

const LIMIT = 'Max 10 characters';

function Field({ value: opened, ...field }: Partial<InputLineProps>) {
  const [text, setText] = useState(opened);
  return (
    <InputLine
      aria-label="Name"
      maxChar={10}
      {...field}
      value={text}
      onChangeText={(typed) => setText(formatName(typed))}
    />
  );
}

const input = () => screen.getByLabelText('Name');
const write = (text: string) => fireEvent.changeText(input(), text);
const spoken = () => jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls.flat();

beforeEach(() => jest.clearAllMocks());

test('a field says once that it is full, also if its owner keeps less than was typed', () => {
  render(<Field value="Anna Maria" />);
  expect(screen.queryByText(LIMIT)).not.toBeOnTheScreen();
  fireEvent(input(), 'focus');
  expect(screen.getByText(LIMIT)).toBeOnTheScreen();
  write('Anna Marie');
  expect(spoken()).toEqual([LIMIT]);
  write('Anna');
  expect(screen.queryByText(LIMIT)).not.toBeOnTheScreen();
  write('🎻 Anna Mar');
  // What is below the field mustn't move under the finger that leaves it.
  fireEvent(input(), 'blur');
  expect(screen.getByText(LIMIT)).toBeOnTheScreen();
});

test.each([
  ['an error takes its place', { isError: true, errorMessage: 'Taken' }, 'Taken'],
  ['an error without words does not', { isError: true, errorMessage: '' }, LIMIT],
  ['a long field has a counter instead', { maxChar: 60, value: 'a'.repeat(60) }, '0'],
])('%s', (_, field, text) => {
  render(<Field autoFocus value="Anna Maria" {...field} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryAllByText(/^Max/)).toHaveLength(text === LIMIT ? 1 : 0);
});
