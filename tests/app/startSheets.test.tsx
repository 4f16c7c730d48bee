/*
 * Checks the sheets that may open when the app starts: a paused studio, an announcement and a
 * missing email address, along with the rule that they take turns. Most tests render one sheet
 * with `renderApp`, let the server's answers arrive with `settle`, press a button and look at what
 * was called or is still shown. Timers are fake, so `settle` has to follow whatever starts a
 * request or an animation. Navigation, toasts and the studio's own functions are mocks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { create } from 'zustand';
import { AnnouncementSheet } from '@/app/AnnouncementSheet';
import { EmailFormSheet } from '@/app/EmailFormSheet';
import { StudiosReturnSheet } from '@/app/StudiosReturnSheet';
import { goTo, goToTab } from '@/base/navigation/navigate';
import { services } from '@/base/services';
import { subscribe } from '@/common/links/incomingLinks';
import { useSheetTurn } from '@/common/useSheetTurn';
import type { CurrentStudio } from '@/data/studios/contract/CurrentStudio';
import { MY_CURRENT_STUDIOS_KEY } from '@/data/studios/currentStudios';
import { showToast } from '@/ui/notices/toasts';
import { renderApp, settle } from './support/renderApp';

jest.mock('@/base/navigation/navigate', () => ({
  ...jest.requireActual('@/base/navigation/navigate'),
  goTo: jest.fn(),
  goToTab: jest.fn(),
}));
/**
 * A store and not a plain variable, so that a change renders the components that use the mocked
 * hook again.
 */
const mockPlaying = create(() => false);
jest.mock('@/base/navigation/useIsRouteOpen', () => ({ useIsRouteOpen: () => mockPlaying() }));
jest.mock('@/ui/notices/toasts', () => ({ showToast: jest.fn() }));
const mockStudioUpdate = { onEndStudio: jest.fn(), onNotifiedStudio: jest.fn() };
jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useStudioUpdate: () => mockStudioUpdate,
  // The function is declared further down, which works because it is read only when the hook runs.
  usePlayedStudio: () => ({ isFromElsewhere: mockIsFromElsewhere }),
}));
const mockIsFromElsewhere = jest.fn((_studioId: string) => true);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // This forgets the calls but keeps the implementations, so a test that replaces a lasting one
  // has to put it back itself.
  jest.clearAllMocks();
  jest.useRealTimers();
});

const turns: Record<string, boolean> = {};
function Sheet({ name, isWanted }: { name: string; isWanted: boolean }) {
  // Written during rendering, so `turns` holds the answer each sheet got the last time it was
  // rendered.
  turns[name] = useSheetTurn(isWanted);
  return null;
}
const Sheets = ({ wanted }: { wanted: string }) =>
  ['a', 'b', 'c'].map((name) => <Sheet key={name} name={name} isWanted={wanted.includes(name)} />);

test('sheets open one at a time, in the order of their requests, and never during a studio', () => {
  const open = () => Object.keys(turns).filter((name) => turns[name]);
  const { rerender } = render(<Sheets wanted="b" />);
  rerender(<Sheets wanted="abc" />);
  // 'b' asked first and keeps its turn, although 'a' now comes before it on the page.
  expect(open()).toEqual(['b']);
  act(() => mockPlaying.setState(true, true));
  expect(open()).toEqual([]);
  act(() => mockPlaying.setState(false, true));
  // 'b' gives up its turn, and of the two that have waited since the same render, 'a' comes first.
  rerender(<Sheets wanted="ac" />);
  expect(open()).toEqual(['a']);
  rerender(<Sheets wanted="c" />);
  expect(open()).toEqual(['c']);
});

/**
 * Builds a studio by the time played, "minutes:seconds". For '4:58' that is 298 seconds, so it was
 * created 898 seconds ago, of which 600 were breaks. The time is part of the id, so studios with
 * different times are different studios.
 */
const studio = (played: string, other: Partial<CurrentStudio> = {}): CurrentStudio => {
  const [minutes = 0, seconds = 0] = played.split(':').map(Number);
  const breaks = 600_000;
  return {
    id: `studio-${played}`,
    timeCreated: new Date(Date.now() - breaks - (60 * minutes + seconds) * 1000),
    totalBreakDuration: breaks,
    ...other,
  };
};
const renderReturn = async (...upcoming: CurrentStudio[]) => {
  const app = renderApp(<StudiosReturnSheet />, { 'http-getStatsMeCurrent': () => ({ upcoming }) });
  await settle();
  return app;
};

// The rows lie on both sides of the limit: 298 seconds are just closed, while 300 are saved and
// open the results page.
test.each([
  ['4:58', undefined, 'Close studio'],
  ['5:00', '5m played', 'Close and save studio'],
])('after %s of practice the return sheet offers "%s"', async (played, pill, button) => {
  await renderReturn(studio(played));
  expect(screen.getByText('Your studio was paused')).toBeTruthy();
  // Without a pill the query gives null and the whole expression undefined, which is what the
  // first row expects.
  expect(screen.queryByText(/m played/)?.props.children).toBe(pill);

  // The first attempt fails and must leave the sheet open, since the same button is pressed again
  // below.
  mockStudioUpdate.onEndStudio.mockResolvedValueOnce({ error: 'No' });
  fireEvent.press(screen.getByText(button));
  await settle();
  mockStudioUpdate.onEndStudio.mockImplementationOnce(async (_id, _reason, onDone) => {
    onDone();
    return 'written';
  });
  fireEvent.press(screen.getByText(button));
  await settle();
  // The second call is the successful one. Its third argument, the callback, is left out of the
  // comparison.
  expect(mockStudioUpdate.onEndStudio.mock.calls[1]?.slice(0, 2)).toEqual([
    `studio-${played}`,
    'client-connection-issue',
  ]);
  expect(screen.queryByText('Your studio was paused')).toBeNull();
  // The results page opens, as after any other end.
  if (pill) expect(goTo).toHaveBeenCalledWith('StudioCompleteStats', { studioId: `studio-${played}` });
  else expect(goTo).not.toHaveBeenCalled();
});

test('after one studio was closed, the next one that the player could not get into is offered, too', async () => {
  const { queryClient } = await renderReturn(studio('4:00'));
  // The first pass closes '4:00' and brings in '0:00', the second closes '0:00' and brings in
  // '1:00'. That last one must still be on offer after the loop, so having closed one studio may
  // not silence the sheet for others.
  for (const next of ['0:00', '1:00']) {
    mockStudioUpdate.onEndStudio.mockImplementationOnce(async (_id, _reason, onDone) => {
      onDone();
      return 'written';
    });
    fireEvent.press(screen.getByText('Close studio'));
    await settle();
    expect(screen.queryByText('Your studio was paused')).toBeNull();
    act(() => queryClient.setQueryData(MY_CURRENT_STUDIOS_KEY, { upcoming: [studio(next)] }));
    await settle();
  }
  expect(screen.getByText('Your studio was paused')).toBeTruthy();
});

test('a studio that goes on on another device can be left alone', async () => {
  await renderReturn(studio('12:00', { isOnAir: true }));
  expect(screen.getByText("You're playing on another device")).toBeTruthy();
  expect(screen.queryByText(/Close/)).toBeNull();
  fireEvent.press(screen.getByText('Leave it alone'));
  await settle();
  expect(screen.queryByText("You're playing on another device")).toBeNull();
  expect(mockStudioUpdate.onEndStudio).not.toHaveBeenCalled();
  expect(goTo).not.toHaveBeenCalled();
});

test('a phone from which the studio has moved to another one offers no return to it', async () => {
  const moved = studio('12:00');
  // Only this studio is reported as not being from elsewhere, and that is enough to keep the sheet
  // closed.
  mockIsFromElsewhere.mockImplementation((id) => id !== moved.id);
  await renderReturn(moved);
  expect(screen.queryByText('Your studio was paused')).toBeNull();
  mockIsFromElsewhere.mockImplementation(() => true);
});

test('users are told once about a studio from an earlier run that the server has ended', async () => {
  const crashed = studio('20:00', { isEnded: true, totalPracticeDuration: 20 * 60_000 });
  const open = studio('12:00');
  const { queryClient } = await renderReturn(open, crashed);
  const told = () => mockStudioUpdate.onNotifiedStudio.mock.calls.map(([{ id }]) => id);
  expect(told()).toEqual([crashed.id]);

  // `setQueryData` needs the exact key, so the full one is looked up by its first two parts.
  const key = queryClient.getQueryCache().findAll({ queryKey: ['studios', 'studiosCurrent'] })[0]?.queryKey;
  const answer = async (...upcoming: CurrentStudio[]) => {
    act(() => queryClient.setQueryData(key ?? [], { upcoming }));
    await settle();
  };
  // The studio of '9:00' has ended but wasn't in the first answer, so nothing is said about it.
  // The crashed one has been told already.
  await answer(studio('9:00', { isEnded: true }), open, crashed);
  expect(told()).toEqual([crashed.id]);
  // This one was open in the first answer, so its end is news. It has no practice duration and
  // gets the "too early" text, unlike the crashed one with 20 minutes.
  await answer({ ...open, isEnded: true }, crashed);
  expect(told()).toEqual([crashed.id, open.id]);
  expect(jest.mocked(showToast).mock.calls.map(([{ body }]) => body)).toEqual([
    expect.stringContaining('We saved your practice and XP'),
    expect.stringContaining('too early to count'),
  ]);
});

test('an announcement is shown until it is closed, and marked read', async () => {
  const unreadAnnouncement = {
    id: 'a1',
    sheetInfo: { title: 'Choir week', body: 'Sing!', buttonRoute: '__proto__' },
  };
  const { call } = renderApp(<AnnouncementSheet />, {
    'http-postAnnouncementAction': ({ action }) => (action === 'get' ? { unreadAnnouncement } : {}),
  });
  await settle();
  fireEvent.press(screen.getByText('Got it'));
  await settle();
  expect(screen.queryByText('Choir week')).toBeNull();
  expect(call).toHaveBeenLastCalledWith('http-postAnnouncementAction', {
    action: 'mark-read',
    announcementId: 'a1',
  });
});

test('an announcement can lead to a page by a link, or to a tab by its name', async () => {
  const announce = (button: { buttonLink: string } | { buttonRoute: string }) => {
    const sheetInfo = { title: 'Trios', body: 'Form one!', buttonText: 'See groups', ...button };
    return renderApp(<AnnouncementSheet />, {
      'http-postAnnouncementAction': ({ action }) =>
        action === 'get' ? { unreadAnnouncement: { id: 'a1', sheetInfo } } : {},
    });
  };
  const { unmount } = announce({ buttonRoute: 'Explore' });
  await settle();
  fireEvent.press(screen.getByText('See groups'));
  expect(goToTab).toHaveBeenCalledWith('Explore');
  unmount();

  announce({ buttonLink: 'virel://groups' });
  const watch = () => () => undefined;
  // This has to follow `announce`, because `renderApp` installs a new services object. The stubs
  // never report a link, so the one that arrives can come only from the button.
  Object.assign(services(), { deepLinks: { watch }, notifications: { watchResponses: watch } });
  const links: string[] = [];
  const stop = subscribe((link) => links.push(link));
  await settle();
  fireEvent.press(screen.getByText('See groups'));
  stop();
  expect(links).toEqual(['virel://groups']);
});

test('users without an email address are asked for one until it is stored, but not if their account is deleted', async () => {
  const { unmount } = renderApp(<EmailFormSheet />, {}, { email: '', isDeleted: true });
  await settle();
  expect(screen.queryByLabelText('Email address')).toBeNull();
  unmount();

  const { store } = renderApp(<EmailFormSheet />, {}, { email: '' });
  await settle();
  const field = screen.getByLabelText('Email address');
  for (const text of ['', 'x']) {
    fireEvent.changeText(field, text);
    fireEvent.press(screen.getByText('Save email'));
    expect(screen.getByText('Please enter a valid email')).toBeTruthy();
  }
  store.set('users/me', { email: '' });
  fireEvent.changeText(field, 'Me@163.com ');
  fireEvent.press(screen.getByText('Save email'));
  await settle();
  // The whole document is compared: the space at the end is gone, the capital letter is kept and
  // no other field was written.
  expect(store.get('users/me')).toEqual({ email: 'Me@163.com' });
});
