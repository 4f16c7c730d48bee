import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { createPageStack } from '@/app/base/navigation/createPageStack';
import { goTo } from '@/app/base/navigation/navigate';
import { navigationRef } from '@/app/base/navigation/navigationRef';
import { getScreenOptions, overlaySheet } from '@/app/shell/routeOptions';

const Stack = createPageStack<Record<string, object | undefined>>();
/** Without what is frozen: a phone doesn't draw it. */
const isDrawn = (text: string) => JSON.stringify(screen.toJSON()).includes(text);
const page = (name: string) => () => <Text>{name}</Text>;

test('a page shows behind two sheets, and is hidden only by another page', async () => {
  jest.useFakeTimers();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={getScreenOptions}>
        <Stack.Screen name="GroupMembers" component={page('Selma')} />
        <Stack.Screen name="GroupMembersProfileSheet" component={page('Block her')} options={overlaySheet} />
        <Stack.Screen name="Popover" component={page('Sure?')} options={overlaySheet} />
        <Stack.Screen name="Report" component={page('Report')} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const open = (name: 'GroupMembersProfileSheet' | 'Popover' | 'Report') =>
    act(async () => {
      goTo(name, {} as never);
      await jest.runOnlyPendingTimersAsync();
    });
  await open('GroupMembersProfileSheet');
  await open('Popover');
  expect(['Selma', 'Block her', 'Sure?'].map(isDrawn)).toEqual([true, true, true]);
  await open('Report');
  expect(isDrawn('Selma')).toBe(false);
});
