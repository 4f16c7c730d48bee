import { screen } from '@testing-library/react-native';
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

const Invitation = ({ isStarted = false, ...props }: Partial<Props> & { isStarted?: boolean }) => (
  <QuestTeamInvitation showErrorToast team={team()} phase={{ isStarted, isEnded: false }} {...props} />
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

it("a cached team of the past doesn't prevent anybody from joining", async () => {
  const { queryClient, rerender } = open(<View />);
  queryClient.setQueryData(getQuestTeamKey(), elsewhere);
  rerender(<Invitation />);
  await settle();
  expect(toasts()).toEqual([]);
  screen.getByText('Join team');
});
