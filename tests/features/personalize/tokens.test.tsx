import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ShopCurrencyButton } from '@/features/personalize/public/ShopCurrencyButton';
import { NumberStepper } from '@/ui/fields/NumberStepper';
import { renderApp, settle } from '../../app/support/renderApp';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['a balance', { TOKEN: { count: 1250 } }, '1250 tokens', 1],
  ['no tokens', {}, '0 tokens', 0],
  ['a balance that could not be read', undefined, 'Tokens', 1],
])('the token pill with %s', async (_name, inventory, label, presses) => {
  const onPress = jest.fn();
  renderApp(<ShopCurrencyButton onPress={onPress} />, {
    'http-getInventory': () => inventory ?? Promise.reject(new Error('Out of order')),
  });
  await settle();
  fireEvent.press(screen.getByRole('button', { name: label }));
  await settle();
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(screen.queryAllByText('Need some tokens?')).toHaveLength(1 - presses);
});

function Amount({ onChange }: { onChange: (value: number) => void }) {
  const [value, setValue] = useState(1);
  const change = (next: number) => {
    onChange(next);
    setValue(next);
  };
  return <NumberStepper value={value} onValueChange={change} max={4} step={2} />;
}

test('the stepper stays within its limits', () => {
  const onChange = jest.fn();
  renderApp(<Amount onChange={onChange} />);
  for (const name of ['Subtract 2', 'Add 2', 'Add 2', 'Add 2', 'Subtract 2', 'Subtract 2']) {
    fireEvent.press(screen.getByRole('button', { name }));
  }
  expect(onChange.mock.calls).toEqual([[3], [4], [2], [1]]);
});
