/*
 * Checks what users see when a page can't be rendered or its code can't be loaded, and which ways
 * out they have. The pages throw as long as `broken` holds their name, so a test clears it and
 * then sets off the retry. The last table covers pages loaded on demand, where "Retry" may load
 * the whole app again, depending on the newest script on the host, the studio in use and whether
 * the user is still on the page.
 */
import NetInfo from '@react-native-community/netinfo';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';
import { load } from '@/app/load';
import { inPageBoundary } from '@/app/PageBoundary';
import { goTo } from '@/base/navigation/navigate';
import { navigationRef } from '@/base/navigation/navigationRef';
import { installServices, type Services } from '@/base/services';
import { StudioEngineContext, type StudioEngines } from '@/features/studio/engine/StudioEngineContext';

jest.mock('@/platform/updates/updates', () => {
  // The module finds this script list only while it is being loaded, since `document` is removed
  // right after. It makes number 1 the running version, which the tests below compare with
  // `newest`.
  Object.assign(globalThis, { document: { scripts: [{ src: 'http://localhost/app-1.js' }] } });
  const inBrowser = jest.requireActual('@/platform/updates/updates.web');
  Reflect.deleteProperty(globalThis, 'document');
  return inBrowser;
});

const Stack = createNativeStackNavigator();
/**
 * Read at each render and not when a page is created, so clearing it lets a mounted navigator show
 * the page on its next try.
 */
let broken: string | undefined;
const page = (name: string) => () => {
  if (name === broken) throw new Error(`no ${name}`);
  return <Text>{`This is ${name}`}</Text>;
};
const PAGES = ['LoggedInDrawer', 'Profile', 'StudioPerformance'].map((name) => [name, page(name)] as const);

/**
 * 'LoggedInDrawer' has no entry because it is the first screen and opens by itself.
 */
const OPENERS: Record<string, () => void> = {
  Profile: () => goTo('Profile', { userId: 'u' }),
  StudioPerformance: () => goTo('StudioPerformance', { studioId: 's' }),
};

/** Opens the page while it can't be rendered. */
async function openBroken(name: string) {
  // React logs errors that a boundary catches, which would fill the test output.
  jest.spyOn(console, 'error').mockImplementation();
  const captureMessage = jest.fn();
  installServices({ errors: { captureMessage } } as unknown as Services);
  broken = name;
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenLayout={inPageBoundary}>
        {PAGES.map(([route, component]) => (
          <Stack.Screen key={route} name={route} component={component} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => OPENERS[name]?.());
  // `getByText` throws if the text isn't there, so this line is a check, too.
  screen.getByText("That didn't load. Check your connection.");
  return captureMessage;
}

test.each([
  ['LoggedInDrawer', 'Retry', 'LoggedInDrawer'],
  ['Profile', 'Back', 'LoggedInDrawer'],
  ['StudioPerformance', 'Retry', 'StudioPerformance'],
])('%s fails, is reported, and "%s" leads to %s', async (name, button, next) => {
  const captureMessage = await openBroken(name);
  expect(captureMessage).toHaveBeenCalledWith(`no ${name}`);
  broken = undefined;
  // The page has to stay after a hardware back event: the "Retry" button is looked up only
  // afterwards.
  if (name === 'StudioPerformance') await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: button })));
  screen.getByText(`This is ${next}`);
});

test('a page that failed during a cut tries again when the network is back', async () => {
  const listeners: ((state: { isConnected: boolean }) => void)[] = [];
  // Keeps the listeners instead of watching a real network, so that `report` can play a cut and
  // its end.
  const watch = jest.spyOn(NetInfo, 'addEventListener').mockImplementation((listener) => {
    listeners.push(listener as never);
    return jest.fn();
  });
  await openBroken('Profile');
  const report = (isConnected: boolean) =>
    act(async () => {
      for (const listener of listeners) listener({ isConnected });
    });
  await report(true);
  broken = undefined;
  // Clearing `broken` alone brings nothing back. The page tries again when a report of no
  // connection is followed by one of a connection.
  expect(screen.queryByText('This is Profile')).toBeNull();
  await report(false);
  await report(true);
  screen.getByText('This is Profile');
  watch.mockRestore();
});

const STUDIO = { state: { current: { studioId: 's' } } };
const NO_STUDIO = { state: { current: {} } };

// A row names just what differs from the defaults: code still gone, status 200, script 1, no
// studio. With a docked studio, script 1 equals the running version and nothing reloads, while
// script 2 reloads once. With a played studio even script 2 must not reload.
test.each([
  { what: 'loads the app again', reloads: 1 },
  { what: 'opens the page if its code is there now', isThere: true, reloads: 0 },
  { what: 'keeps the app if the host has a fault', status: 502, reloads: 0 },
  { what: 'keeps the app during the user’s own studio', played: STUDIO, newest: 2, reloads: 0 },
  { what: 'keeps the app for a listener', docked: STUDIO, reloads: 0 },
  { what: 'loads an updated app for a listener', docked: STUDIO, newest: 2, reloads: 1 },
  { what: 'keeps the app if the user has gone on', hasGoneOn: true, reloads: 0 },
])('when the code of a page is gone, "Retry" $what', async (given) => {
  const { isThere = false, status = 200, newest = 1, played = NO_STUDIO, docked = NO_STUDIO } = given;
  jest.spyOn(console, 'error').mockImplementation();
  installServices({ errors: { captureMessage: jest.fn() } } as unknown as Services);
  const location = { origin: 'http://localhost', reload: jest.fn() };
  // Does nothing until `fetch` is called, so the test can call it even in the case where no
  // request was made.
  let answer = () => {};
  // The request stays open until `answer` is called. That gives the `hasGoneOn` case time to move
  // to another page between pressing "Retry" and the host's reply.
  const fetch = () =>
    new Promise((resolve) => {
      const text = async () => `<script src="/app-${newest}.js">`;
      answer = () => resolve({ ok: status === 200, status, text });
    });
  Object.assign(globalThis, { location, fetch });
  const importPage = jest.fn(async () => ({ Page: page('Home') }));
  // The first import fails in all cases. With `isThere`, the next one gets the page from the
  // default implementation; otherwise the line below makes later ones fail as well.
  importPage.mockRejectedValueOnce(new Error('Loading module failed'));
  if (!isThere) importPage.mockRejectedValue(new Error('Loading module failed'));
  render(
    <StudioEngineContext value={{ played, docked } as StudioEngines}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenLayout={inPageBoundary}>
          <Stack.Screen name="LoggedInDrawer" component={load('Page', importPage)} />
          <Stack.Screen name="Profile" component={page('Profile')} />
        </Stack.Navigator>
      </NavigationContainer>
    </StudioEngineContext>,
  );
  const retry = await screen.findByRole('button', { name: 'Retry' });
  await act(async () => fireEvent.press(retry));
  if (given.hasGoneOn) await act(async () => OPENERS.Profile?.());
  await act(async () => answer());
  expect(location.reload).toHaveBeenCalledTimes(given.reloads);
  expect(screen.queryAllByText('This is Home')).toHaveLength(isThere ? 1 : 0);
});
