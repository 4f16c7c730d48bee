import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { services } from '@/base/services';
import { useCreateQuestMutation, useLeaveQuestMutation } from '@/data/quests/questTeam';
import { Consumable, Currency } from '@/data/shop/contract/items';
import { MY_INVENTORY_KEY } from '@/data/shop/inventory';
import { usePurchaseItem } from '@/data/shop/storefront';
import { useWorkUpdate } from '@/data/works/useWorkUpdate';
import { useLoungePubnub } from '@/features/chat/public/useLoungePubnub';
import { useConsumeStudioXpBoostMutation } from '@/features/studio/engine/public/studioHooks';
import { increment } from '@/platform/database/fieldOperations';
import type { MessagingClient } from '@/platform/messaging/Messaging';
import { ServiceError } from '@/platform/ServiceError';
import { OKA } from '@/ui/OKA';
import { Clock } from '../../services/Clock';
import { Events } from '../../services/Events';
import { FunctionRegistry } from '../../services/functions/FunctionRegistry';
import { registerAllFunctions } from '../../services/functions/registerAllFunctions';
import type { Services } from '../../services/Services';
import { startChats } from '../features/chat/support/startChats';
import { dice } from '../features/studio/engine/dice';

let mockMessaging: MessagingClient;
jest.mock('@/common/VirelPubNubProvider', () => ({ usePubNub: () => mockMessaging }));
jest.mock('@/platform/device/randomUuid', () => ({ randomUuid: require('node:crypto').randomUUID }));

const { Flowers } = Consumable;
const { Token } = Currency;
const TOKENS = 10_000;
const PRICE = 5;
const UPVOTES = 7;

const DOCUMENTS = {
  'inventories/me': { [Token]: TOKENS },
  'shop/applause': {
    position: 0,
    items: [{ itemType: Flowers, price: { amount: PRICE }, timeCreated: new Date() }],
  },
  'studios/evening': { authorId: 'ana', isEnded: false, isPrivate: false },
  'studios/morning': { authorId: 'ana', isEnded: false, isPrivate: false },
  'songs/gavotte': { name: 'Gavotte' },
  'songs/gavotte/song_posts/slowly': { authorId: 'ana', upvoteCount: UPVOTES, downvoteCount: 0 },
  'quests/duet': { maxMembers: 4, maxInvites: 3, reservationDurationMinutes: 5, objectives: [] },
};

/** The app of a member on the functions, documents and channels of the local services. */
function open() {
  const data = startChats(DOCUMENTS);
  const { call, channels, connect, queryClient, render: renderWithData, store } = data;
  const [clock, events] = [new Clock(), new Events(() => undefined)];
  const functions = new FunctionRegistry(store, clock);
  registerAllFunctions({
    store,
    channels,
    functions,
    clock,
    events,
    pushes: { send: jest.fn() },
  } as unknown as Services);
  call.mockImplementation((name, request) => functions.call(name, request, 'me'));
  mockMessaging = connect('me');
  queryClient.setQueryData(MY_INVENTORY_KEY, { [Token]: { count: TOKENS } });
  const { result } = renderWithData(() => ({
    buy: usePurchaseItem().mutateAsync,
    give: useConsumeStudioXpBoostMutation().mutateAsync,
    send: useLoungePubnub().onMessageSubmit,
    vote: useWorkUpdate().onVoteSongPost,
    join: useCreateQuestMutation().mutateAsync,
    leave: useLeaveQuestMutation().mutateAsync,
  }));
  return { store, app: result.current, queryClient };
}

/** Half of the requests that get no answer have arrived. */
function loseAnswers<Port extends object>(
  roll: (sides: number) => number,
  port: Port,
  ...methods: (keyof Port)[]
) {
  for (const method of methods) {
    const carry = (port[method] as (...request: unknown[]) => Promise<unknown>).bind(port);
    const carryOrLose = async (...request: unknown[]) => {
      const fate = roll(10);
      if (fate === 0) throw new ServiceError('unavailable', 'Lost on the way there');
      const answer = await carry(...request);
      if (fate === 1) throw new ServiceError('unavailable', 'Lost on the way back');
      return answer;
    };
    Object.assign(port, { [method]: carryOrLose });
  }
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());

test('what is bought, given, sent, voted and joined happens once, with double taps and one answer in five lost', async () => {
  const { app, store } = open();
  const roll = dice(9);
  loseAnswers(roll, services().functions, 'call');
  loseAnswers(roll, services().database, 'get', 'query', 'set', 'transaction');
  loseAnswers(roll, mockMessaging, 'publish', 'fetchMessages');

  let write: () => Promise<unknown>;
  render(<OKA.Button.Primary onPress={() => write()}>Go</OKA.Button.Primary>);
  /** Taps twice, and again whenever the app says that it has failed. */
  const insist = async (action: () => Promise<unknown>) => {
    let outcome: unknown;
    write = async () => {
      outcome = await action().catch(() => 'failed');
    };
    do {
      outcome = undefined;
      const button = screen.getByRole('button', { name: 'Go' });
      for (const _tap of [1, 2]) fireEvent.press(button);
      // Not whole seconds, like the retries: two gifts of the same millisecond count as one.
      while (outcome === undefined) await act(() => jest.advanceTimersByTimeAsync(1001));
    } while (outcome === 'failed');
  };

  const wanted = { bought: 0, given: 0, sent: [] as string[], votes: 0, teams: 0, isOnTeam: false };
  const wishes = [
    async () => {
      const quantity = 1 + roll(3);
      await insist(() => app.buy({ id: Flowers, unitPrice: PRICE, quantity, currency: Token }));
      wanted.bought += quantity;
    },
    async () => {
      if (wanted.given === wanted.bought) return;
      await insist(() => app.give({ studioId: 'evening', itemType: Flowers, quantity: 1 }));
      wanted.given++;
    },
    async () => {
      const text = `Message ${wanted.sent.length}`;
      await insist(() => app.send(text, 'group.bow', 'TEXT', false));
      wanted.sent.push(text);
    },
    async () => {
      wanted.votes = 1 - wanted.votes;
      await insist(() => app.vote('slowly', wanted.votes === 1 ? 1 : 0));
    },
    async () => {
      const teamId = store.all('quest_teams').find(({ data }) => !data.isEnded)?.id ?? '';
      await insist(() =>
        wanted.isOnTeam ? app.leave({ teamId }) : app.join({ questId: 'duet', invitees: [] }),
      );
      wanted.isOnTeam = !wanted.isOnTeam;
      if (wanted.isOnTeam) wanted.teams++;
    },
  ];
  for (let run = 0; run < 500; run++) await wishes[roll(wishes.length)]?.();
  // Messages are stored after they were sent.
  await act(() => jest.advanceTimersByTimeAsync(60_000));

  const { [Token]: tokens = 0, [Flowers]: flowers = 0 } =
    store.get<Record<string, number>>('inventories/me') ?? {};
  const published = store.all<{ message: { body: string } }>('channels/group.bow/messages');
  const teams = store.all('quest_teams');
  expect({
    bought: (TOKENS - tokens) / PRICE,
    given: store.get<{ xpBoosts: object[] }>('studios/evening')?.xpBoosts.length,
    sent: published.map(({ data }) => data.message.body),
    votes: Number(store.get('songs/gavotte/song_posts/slowly')?.upvoteCount) - UPVOTES,
    teams: teams.length,
    isOnTeam: teams.some(({ data }) => !data.isEnded),
  }).toEqual(wanted);
  expect(flowers).toBe(wanted.bought - wanted.given);
  expect(store.all('groups/bow/group_messages')).toHaveLength(wanted.sent.length);
});

describe('a press whose answers were lost', () => {
  type Press = (app: ReturnType<typeof open>['app']) => Promise<unknown>;
  const buy =
    (quantity: number): Press =>
    (app) =>
      app.buy({ id: Flowers, unitPrice: PRICE, quantity, currency: Token });
  const give =
    (studioId: string): Press =>
    (app) =>
      app.give({ studioId, itemType: Flowers, quantity: 1 });

  test.each<[string, first: Press, hasArrived: boolean, next: Press, object]>([
    ['is not taken for a gift of the same item', buy(1), false, buy(1), { bought: 1, flowers: 7 }],
    ['is not taken for a larger purchase', buy(1), true, buy(3), { bought: 4, flowers: 9 }],
    ['is not taken for a gift in another studio', give('evening'), true, give('morning'), { flowers: 3 }],
  ])('%s', async (_case, first, hasArrived, next, expected) => {
    const { app, store, queryClient } = open();
    store.update('inventories/me', { [Flowers]: 5 });
    queryClient.setQueryData(MY_INVENTORY_KEY, { [Token]: { count: TOKENS }, [Flowers]: { count: 5 } });
    const { functions } = services();
    const { call } = functions;
    functions.call = async (...request) => {
      if (hasArrived) await call(...request);
      throw new ServiceError('unavailable', 'Lost');
    };
    const settle = async (action: Promise<unknown>) => {
      const outcome = action.then(
        () => 'done',
        () => 'failed',
      );
      await act(() => jest.advanceTimersByTimeAsync(10_000));
      return outcome;
    };
    expect(await settle(first(app))).toBe('failed');
    functions.call = call;
    // Meanwhile, the user gets one from elsewhere.
    if (!hasArrived) store.update('inventories/me', { [Flowers]: increment(1) });
    expect(await settle(next(app))).toBe('done');
    const { [Token]: tokens = 0, [Flowers]: flowers } =
      store.get<Record<string, number>>('inventories/me') ?? {};
    expect({ bought: (TOKENS - tokens) / PRICE, flowers }).toEqual({ bought: 0, ...expected });
  });
});
