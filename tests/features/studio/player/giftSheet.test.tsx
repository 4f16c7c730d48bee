import { fireEvent, render, screen } from '@testing-library/react-native';
import { Consumable } from '@/data/shop/contract/items';
import { StudioGiftSheetContent } from '@/features/studio/player/gifts/StudioGiftSheetContent';

const mockStock: Record<string, { count: number }> = {};
const mockStudio: { activeXpBoosts?: object[] } = {};
const mockGive = jest.fn(() => new Promise(() => undefined));
jest.mock('@/data/shop/inventory', () => ({ useInventoryQuery: () => ({ data: mockStock }) }));
jest.mock('@/data/studios/studioRecord', () => ({ useStudioQuery: () => ({ data: { data: mockStudio } }) }));
jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useConsumeStudioXpBoostMutation: () => ({ mutateAsync: mockGive, isPending: false, isSuccess: false }),
}));
jest.mock('@/ui/notices/useToasts', () => ({ useToasts: () => ({}) }));

const goToShop = jest.fn();
beforeEach(() => mockGive.mockClear());

function open(itemType: Consumable, count: number, boosts: string[] = []) {
  mockStock[itemType] = { count };
  const timeExpires = new Date(Date.now() + 60_000);
  mockStudio.activeXpBoosts = boosts.map((boost) => ({ itemType: boost, timeExpires }));
  render(
    <StudioGiftSheetContent
      studioId="evening"
      itemType={itemType}
      onLoadingChange={() => {}}
      onGiven={() => {}}
      onGoToShop={goToShop}
    />,
  );
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test.each([
  ['ten at once', Consumable.BlueBouquet, 25, 'Throw 10 blue bouquets', 15],
  ['all there are', Consumable.Firework, 3, 'Light 3 fireworks', 0],
  ['one orb', Consumable.FireglowOrb, 4, 'Release 1 fireglow orb', 3],
])('users can give at most %s', (_, itemType, stock, button, left) => {
  open(itemType, stock, [Consumable.Flowers]);
  for (let presses = 0; presses < 12; presses++) press('Add 1');
  screen.getByText(`You will have ${left} remaining.`);
  press(button);
  press(button);
  expect(mockGive.mock.calls).toEqual([[{ studioId: 'evening', itemType, quantity: stock - left }]]);
});

test('only one orb can be active', () => {
  open(Consumable.FireglowOrb, 4, [Consumable.FireglowOrb]);
  screen.getByText('Only one Fireglow orb can be active at a time.');
  expect(screen.getByRole('button', { name: 'Release 1 fireglow orb' })).toBeDisabled();
});

test('users without the item are led to the shop', () => {
  open(Consumable.PinkBouquet, 0);
  screen.getByText('You have 0 remaining.');
  for (const name of ['Add 1', 'Subtract 1', 'Throw 1 pink bouquet']) {
    expect(screen.getByRole('button', { name })).toBeDisabled();
  }
  press('Go to shop');
  expect(goToShop).toHaveBeenCalled();
});
