import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { View } from 'react-native';
import type { Quest, QuestTeam, QuestTeamResult } from '@/data/quests/contract/Quest';
import { getQuestTeamKey } from '@/data/quests/questTeam';
import { QuestTeamInvitation } from '@/features/quests/team/QuestTeamInvitation';
import { useToastStore } from '@/ui/notices/toasts';
import { renderApp, settle } from '../../app/support/renderApp';

const team = (fields: Partial<QuestTeam> = {}): QuestTeam => ({
  id: 't1',
  quest: { id: 'q1', minMembers: 2, maxMembers: 3 } as Quest,
  members: ['ana'],
  memberCount: 1,
  invites: [{ inviteeId: 'me', inviterId: 'ana' }],
  isEnded: false,
  ...fields,
});
const elsewhere: QuestTeamResult = { team: team({ id: 't2', members: ['me'] }) };

const toasts = () => useToastStore.getState().toasts.map(({ body }) => body);

beforeEach(() => {
  jest.useFakeTimers();
  useToastStore.setState({ toasts: [] });
});
afterEach(() => void jest.useRealTimers());

type Props = ComponentProps<typeof QuestTeamInvitation>;

const Invitation = (props: Partial<Props>) => (
  <QuestTeamInvitation showErrorToast isStarted={false} team={team()} {...props} />
);

const open = (ui: ReactElement, current: QuestTeamResult = {}) =>
  renderApp(ui, { 'http-postQuestAction': () => current });

it.each([
  [{ team: team({ memberCount: 3 }) }, elsewhere, 'This team is already at max capacity.'],
  [{}, elsewhere, 'You can only join one quest team at a time.'],
  [{}, {}, 'Your invitation has expired.'],
  [{ showErrorToast: false }, {}, undefined],
  [{ team: team({ members: ['ana', 'me'] }) }, {}, undefined],
])('an invitation that came too late shows the first reason: %#', async (props, current, reason) => {
  open(<Invitation isStarted {...props} />, current);
  await settle();
  expect(toasts()).toEqual(reason ? [reason] : []);
  expect(screen.queryByText('Join team')).toBeNull();
});

it.each([
  [{ memberCount: 3 }, 'This team is already at max capacity.'],
  [{ timeStarted: 1 }, 'Your invitation has expired.'],
  [{}, 'Unable to join this quest. Please try again.'],
])('a refused invitation tells what has changed meanwhile: %j', async (change, reason) => {
  jest.spyOn(console, 'log').mockImplementation();
  renderApp(<Invitation />, {
    'http-postQuestAction': ({ action, teamId }: { action: string; teamId?: string }) => {
      if (action === 'join') throw new Error('refused');
      return teamId ? { team: team(change) } : {};
    },
  });
  await settle();
  fireEvent.press(screen.getByText('Join team'));
  await settle();
  for (const promise of screen.getAllByRole('checkbox')) fireEvent.press(promise);
  fireEvent.press(screen.getByText('Accept and begin'));
  await settle();
  expect(toasts()).toEqual([reason]);
});

it("a cached team of the past doesn't prevent anybody from joining", async () => {
  const { queryClient, rerender } = open(<View />);
  queryClient.setQueryData(getQuestTeamKey(), elsewhere);
  rerender(<Invitation />);
  await settle();
  expect(toasts()).toEqual([]);
  screen.getByText('Join team');
});
