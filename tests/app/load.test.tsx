import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { load } from '@/app/load';

const Page = () => <Text>Here</Text>;

test('a page whose code takes long shows that it loads', async () => {
  jest.useFakeTimers();
  let arrive = () => {};
  const code = new Promise<{ Page: typeof Page }>((resolve) => {
    arrive = () => resolve({ Page });
  });
  const LatePage = load('Page', () => code);
  render(<LatePage />);
  expect(screen.queryByLabelText('Loading')).toBeNull();
  act(() => jest.advanceTimersByTime(1000));
  screen.getByLabelText('Loading');
  await act(async () => arrive());
  screen.getByText('Here');
  expect(screen.queryByLabelText('Loading')).toBeNull();
});
