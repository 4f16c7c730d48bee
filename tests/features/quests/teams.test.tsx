import { act } from '@testing-library/react-native';
import type { Quest, QuestTeam, QuestTeamResult } from '@/data/quests/contract/Quest';
import type { QuestActivity } from '@/data/quests/contract/QuestActivity';
import { useAddQuestActivityReactionMutation } from '@/data/quests/questActivities';
import { useAvailableQuestsQuery } from '@/data/quests/questLists';
import {
  getQuestTeamKey,
  useCreateQuestMutation,
  useJoinQuestMutation,
  useLeaveQuestMutation,
  useQuestTeamQuery,
} from '@/data/quests/questTeam';
import { useCountdownQuest } from '@/features/quests/public/useCountdownQuest';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../data/support/startData';

const NOW = Date.parse('2026-03-01T12:00:00Z');
const team = (fields: Partial<QuestTeam> = {}): QuestTeam => ({
  id: 't1',
  quest: { id: 'q1', minMembers: 3 } as Quest,
  members: ['me', 'ana'],
  memberCount: 2,
  invites: [],
  isEnded: false,
  ...fields,
});

beforeEach(() => void jest.useFakeTimers({ now: NOW }));
afterEach(() => void jest.useRealTimers());

describe('the phase of a team', () => {
  it('advances by itself, and restarts with another team', () => {
    const { render } = startData();
    const { result, rerender } = render(
      useCountdownQuest,
      team({
        timeReservationEnded: NOW + HOUR,
        timeStarted: NOW + HOUR + MINUTE,
        timeEnded: NOW + 40 * DAY,
      }),
    );
    const labels = [result.current.countDownLabel];
    for (const wait of [HOUR, MINUTE]) {
      act(() => jest.advanceTimersByTime(wait));
      labels.push(result.current.countDownLabel);
    }
    expect(labels).toEqual(['Reserved time for invitations', 'Starting in', 'Ending in']);
    expect(result.current).toMatchObject({ isStarted: true, isEnded: false });
    act(() => jest.advanceTimersByTime(40 * DAY));
    expect(result.current.isEnded).toBe(true);

    rerender(team());
    expect(result.current).toMatchObject({ isStarted: false, isEnded: false, isWaiting: true });
    expect(result.current.countDownTo).toBeUndefined();
  });

  it.each([
    [{}, 'Waiting for 1 more teammate to join'],
    [{ memberCount: 1 }, 'Waiting for 2 more teammates to join'],
    [{ members: ['ana', 'ben'] }, 'Waiting for 1 more member to join'],
    [{ memberCount: 4 }, 'Waiting for 0 more teammates to join'],
  ])('says how many members are missing: %j', (fields, label) => {
    const { result } = startData().render(() => useCountdownQuest(team(fields)));
    expect(result.current.countDownLabel).toBe(label);
  });
});

describe('the cached teams', () => {
  it("contain the user's team under both keys after joining, and none after leaving", async () => {
    const { call, queryClient, render } = startData();
    const joining = render(() => useJoinQuestMutation());
    call.mockResolvedValue({ team: team() });
    await act(() => joining.result.current.mutateAsync({ questId: 'q1' }));
    expect(call.mock.lastCall?.[1]).toEqual({ action: 'join', questId: 'q1' });
    for (const key of [getQuestTeamKey(), getQuestTeamKey('t1')]) {
      expect(queryClient.getQueryData(key)).toMatchObject({ team: { id: 't1' } });
    }

    const leaving = render(() => useLeaveQuestMutation());
    await act(() => leaving.result.current.mutateAsync({ teamId: 't1' }));
    expect(call.mock.lastCall?.[1]).toEqual({ action: 'leave' });
    expect(queryClient.getQueryData(getQuestTeamKey())).toEqual({});
    expect(queryClient.getQueryState(getQuestTeamKey('t1'))?.isInvalidated).toBe(true);
  });

  it("aren't left from a phone that still shows an earlier team", async () => {
    const { call, render } = startData();
    call.mockResolvedValue({ team: team({ id: 't2' }) });
    const { result } = render(() => useLeaveQuestMutation());
    await act(() => result.current.mutateAsync({ teamId: 't1' }));
    expect(call.mock.calls.map(([, request]) => request)).toEqual([{ action: 'get' }]);
  });

  const elsewhere = team({ id: 't2', quest: { id: 'q2' } as Quest });
  const create = { questId: 'q1', invitees: ['ana'] };

  it.each([
    { use: useCreateQuestMutation, request: create, current: { team: team() }, isDone: true },
    { use: useCreateQuestMutation, request: create, current: { team: elsewhere }, isDone: false },
    { use: useCreateQuestMutation, request: create, current: {}, isDone: false },
    { use: useJoinQuestMutation, request: { questId: 'q1' }, current: { team: team() }, isDone: true },
    {
      use: useJoinQuestMutation,
      request: { questId: 'q1', teamId: 't1' },
      current: { team: team() },
      isDone: true,
    },
    {
      use: useJoinQuestMutation,
      request: { questId: 'q1', teamId: 't3' },
      current: { team: team() },
      isDone: false,
    },
    { use: useLeaveQuestMutation, request: { teamId: 't1' }, current: {}, isDone: true },
    { use: useLeaveQuestMutation, request: { teamId: 't1' }, current: { team: team() }, isDone: false },
  ])(
    'tell whether a request without an answer has arrived: %#',
    async ({ use, request, current, isDone }) => {
      jest.spyOn(console, 'log').mockImplementation();
      const { call, queryClient, render } = startData();
      call.mockImplementation(async (_name, { action }: { action: string }) => {
        if (action !== 'get') throw new ServiceError('unavailable', 'lost');
        return current;
      });
      const { result } = render(() => use());
      result.current.mutate(request as never);
      await act(() => jest.advanceTimersByTimeAsync(0));
      expect(result.current.isSuccess).toBe(isDone);
      expect(queryClient.getQueryData(getQuestTeamKey())).toEqual(isDone ? current : undefined);
    },
  );

  it('are refetched a minute before the chat’s token expires, but not in a loop', async () => {
    const { call, render } = startData();
    const answer = (tokenExpiry: number): QuestTeamResult => ({
      team: team(),
      chatroomAccess: {
        id: 'c1',
        token: 'x',
        tokenExpiry,
        permissions: { canRead: true, canWrite: true },
      },
    });
    call.mockResolvedValue(answer(NOW + HOUR));
    render(() => useQuestTeamQuery({ teamId: 't1' }));
    const callsAfter = async (wait: number) => {
      await act(() => jest.advanceTimersByTimeAsync(wait));
      return call.mock.calls.length;
    };
    expect(await callsAfter(59 * MINUTE - 1000)).toBe(1);
    // The same token comes back.
    expect(await callsAfter(2000)).toBe(2);
    expect(await callsAfter(8000)).toBe(2);
    call.mockResolvedValue(answer(NOW + 400 * DAY));
    expect(await callsAfter(3000)).toBe(3);
    expect(await callsAfter(HOUR)).toBe(3);
  });
});

it('all quests are on one page', async () => {
  const { call, render } = startData();
  call.mockResolvedValue({ data: [{ id: 'q1' }], nextCursor: 'q1' });
  const { result } = render(() => useAvailableQuestsQuery());
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(result.current).toMatchObject({ isSuccess: true, hasNextPage: false });
});

it('a failed clap is rolled back without affecting others', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { call, queryClient, render } = startData();
  const key = ['quests', 'activities', { teamId: 't1' }];
  const activity = (id: string) => ({ id, teamId: 't1', userId: 'ana' }) as QuestActivity;
  queryClient.setQueryData(key, { pages: [{ data: [activity('a'), activity('b')] }], pageParams: [null] });
  const claps = () =>
    queryClient
      .getQueryData<{ pages: { data: QuestActivity[] }[] }>(key)
      ?.pages[0]?.data.map(({ reactions }) => reactions?.['👏']?.map(({ userId }) => userId));

  const answers: { resolve: (value: unknown) => void; reject: (error: Error) => void }[] = [];
  call.mockImplementation(() => new Promise((resolve, reject) => answers.push({ resolve, reject })));
  const first = render(() => useAddQuestActivityReactionMutation('me')).result;
  const second = render(() => useAddQuestActivityReactionMutation('me')).result;
  await act(async () => first.current.mutate({ teamId: 't1', activityId: 'a' }));
  await act(async () => second.current.mutate({ teamId: 't1', activityId: 'b' }));
  expect(claps()).toEqual([['me'], ['me']]);

  const confirmed = { ...activity('b'), reactions: { '👏': [{ userId: 'cem' }, { userId: 'me' }] } };
  await act(async () => answers[1]?.resolve({ activity: confirmed }));
  await act(async () => answers[0]?.reject(new ServiceError('unavailable', 'away')));
  expect(claps()).toEqual([[], ['cem', 'me']]);
});
