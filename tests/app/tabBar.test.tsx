/*
 * Checks when the tab bar refetches data and how it shows that there is news. The first test
 * compares the query keys invalidated by pressing a tab, leaving the app and coming back. The
 * second fills the database and reads the label of the Community tab and the number on the app's
 * icon.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { TabBar } from '@/app/TabBar';
import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import { watchAppState } from '@/platform/appState/appState';
import type { DocumentData } from '@/platform/database/Database';
import { renderApp, settle } from './support/renderApp';

jest.mock('@/platform/appState/appState', () => ({ watchAppState: jest.fn(() => () => undefined) }));
jest.mock('@/platform/lottie/Lottie', () => ({ Lottie: () => null }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const setActive = (isActive: boolean) =>
  act(() => {
    // The mock never reports a change itself; its recorded calls hold the callbacks, which are
    // called here by hand.
    for (const [onChange] of jest.mocked(watchAppState).mock.calls) onChange(isActive);
  });

const bar = (index: number) => <TabBar index={index} onboardFirstStudio={false} onLayout={jest.fn()} />;

test('pressing a tab and switching between apps refetch what may have changed', async () => {
  const { queryClient, rerender } = renderApp(bar(0));
  await settle();
  const invalidate = jest.spyOn(queryClient, 'invalidateQueries');
  // Returns the first two parts of each key invalidated during the action. The order counts, as
  // the lists are compared with `toEqual`.
  const refreshed = (during: () => void) => {
    invalidate.mockClear();
    during();
    return invalidate.mock.calls.map(([filter]) => filter?.queryKey?.slice(0, 2).join('/'));
  };
  const press = (name: string) => refreshed(() => fireEvent.press(screen.getByLabelText(name)));

  const gifts = ['users/rewards', 'users/unseenBadge'];
  const live = ['studios/studiosLive', 'studios/studioTodayStats', 'groups/studios'];
  expect(press('Live tab. 0 studios are Live Now.')).toEqual([...live, ...gifts]);
  expect(press('Community')).toEqual([]);
  expect(press('Discover')).toEqual(['groups/groupList', ...gifts]);
  expect(press('Me')).toEqual(['challenges/challenge', 'challenges/members', ...gifts]);

  // Pressing didn't change `index`, which is a property set by the test, so the bar is still at
  // tab 0 here.
  expect(refreshed(() => setActive(false))).toEqual([
    ...live,
    'users/notifications',
    'users/activities',
    'challenges/challenge',
    'challenges/members',
  ]);
  expect(refreshed(() => setActive(true))).toEqual(gifts);
  setActive(false);
  // The tab changes while the app is away. Coming back then refetches the group list, just as
  // pressing Discover does.
  rerender(bar(3));
  expect(refreshed(() => setActive(true))).toEqual(['groups/groupList', ...gifts]);
});

const notification = { notificationType: NOTIF_TYPE.follow.id, isNew: true, timeCreated: new Date() };
const invite = { timeCreated: new Date() };
const membership = { lastMessageTime: new Date() };
/** Without messages, a group counts as new until its chat has been open. */
const groups = { Trio: { name: 'Trio', authorId: 'ana' }, Solo: { name: 'Solo', authorId: 'eve' } };
// An invitation or a new group lights the dot but adds nothing to the icon. Notifications do both,
// though 25 of them show as 20.
test.each<[string, Record<string, DocumentData>, string, number]>([
  ['nothing new', {}, 'Community', 0],
  ['an invitation', { 'users/me/user_group_invites/g': invite }, 'Community, new', 0],
  ['a new group', { 'users/me/user_groups/Trio': membership }, 'Community, new', 0],
  ['a new group of a blocked founder', { 'users/me/user_groups/Solo': membership }, 'Community', 0],
  [
    '25 notifications',
    Object.fromEntries(Array.from({ length: 25 }, (_, n) => [`users/me/notifications/n${n}`, notification])),
    'Community, new',
    20,
  ],
])('%s: the dot on Community and the number on the icon', async (_name, documents, tab, badge) => {
  const { notifications } = renderApp(
    bar(0),
    { 'http-getGroups': () => ({ groups }) },
    { blocklist: ['eve'] },
    documents,
  );
  await settle();
  // A string has to match the whole label, so 'Community' fails if the tab says 'Community, new'.
  screen.getByLabelText(tab);
  // Only the last call counts, as the number may be set before all data has arrived.
  expect(notifications.setBadgeCount).toHaveBeenLastCalledWith(badge);
});
