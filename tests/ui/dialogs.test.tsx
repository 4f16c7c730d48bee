import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { navigationRef } from '@/base/navigation/navigationRef';
import { clearPages } from '@/common/links/openingLinks';
import { OverlayHost } from '@/ui/sheets/OverlayHost';
import { PopoverScreen } from '@/ui/sheets/PopoverScreen';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Stack = createNativeStackNavigator();

let events: string[];
let first: ReturnType<typeof usePopoverScreen>;
let second: ReturnType<typeof usePopoverScreen>;

function Opener() {
  first = usePopoverScreen({
    title: { children: 'Delete the clip?' },
    buttons: [{ text: 'Delete', onPress: () => events.push('deleted') }, { text: 'Keep' }],
    onPop: () => events.push('first closed'),
  });
  second = usePopoverScreen({
    title: { children: 'Second' },
    buttons: [{ text: 'OK', onPress: () => events.push('second pressed') }],
    onPop: () => events.push('second closed'),
  });
  return <Text>Opener</Text>;
}

beforeEach(() => {
  events = [];
  render(
    <NavigationContainer ref={navigationRef}>
      <OverlayHost>
        <Stack.Navigator>
          <Stack.Screen name="LoggedInDrawer" component={Opener} />
          <Stack.Screen name="Popover" component={PopoverScreen} />
        </Stack.Navigator>
      </OverlayHost>
    </NavigationContainer>,
  );
});

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const routes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

test('a dialog calls its own opener once, after it has closed, however often it is pressed', () => {
  act(() => first.openPopover());
  const button = screen.getByText('Delete');
  fireEvent.press(button);
  fireEvent.press(button);
  expect(events).toEqual([]);
  pass(1000);
  expect(events).toEqual(['first closed', 'deleted']);
  expect(routes()).toEqual(['LoggedInDrawer']);
});

test('closing without an answer removes only that dialog', () => {
  act(() => first.openPopover());
  act(() => second.closePopover());
  expect(events).toEqual(['second closed']);
  expect(routes()).toEqual(['LoggedInDrawer', 'Popover']);
  act(() => first.closePopover());
  expect(events).toEqual(['second closed', 'first closed']);
  expect(routes()).toEqual(['LoggedInDrawer']);
});

test('a link closes the dialog before it looks for the page beneath, and the opener is notified once', () => {
  act(() => first.openPopover());
  act(() => {
    clearPages();
    expect(routes()).toEqual(['LoggedInDrawer']);
  });
  pass(1000);
  expect(events).toEqual(['first closed']);
});
