import { FlashList } from '@shopify/flash-list';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

// The list's own timer would fire outside of `act`.
jest.useFakeTimers();

const list = (rows: string[]) => <FlashList data={rows} renderItem={({ item }) => <Text>{item}</Text>} />;

test('a phone may report the size of a row that has just left the list', () => {
  render(list(['One', 'Two']));
  const { onLayout } = screen.getByText('Two').parent?.parent?.props ?? {};
  screen.rerender(list(['One']));
  act(() => onLayout({ nativeEvent: { layout: { width: 100, height: 300 } } }));
  expect(screen.getByText('One')).toBeOnTheScreen();
  expect(screen.queryByText('Two')).not.toBeOnTheScreen();
});
