import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import type { Services } from '../../../services/Services';
import { reactToGroupMessages } from '../../../services/triggers/groupMessages';

test('members’ lists are sorted by the newest message, without being written for each one', () => {
  const clock = new Clock(() => 0);
  const store = new DocumentStore(clock);
  store.load({ 'groups/trio': {}, 'groups/trio/group_members/ann': {}, 'users/ann/user_groups/trio': {} });
  const log = jest.fn();
  reactToGroupMessages({ store, clock, log } as Partial<Services> as Services);
  let writes = 0;
  store.watch(({ path }) => {
    if (path === 'users/ann/user_groups/trio') writes++;
  });
  const say = (second: number) => {
    clock.moveTo(second * 1000);
    store.set(`groups/trio/group_messages/${second}`, { isRemoved: false, timeCreated: clock.date() });
  };
  const expectSorted = (second: number) =>
    expect(store.get('users/ann/user_groups/trio')).toEqual({ lastMessageTime: new Date(second * 1000) });

  say(1);
  expectSorted(1);
  for (let second = 2; second < 9; second++) say(second);
  clock.moveTo(60_000);
  expectSorted(8);
  expect(writes).toBe(2);
  say(100);
  expectSorted(100);
  expect(log).not.toHaveBeenCalled();
  clock.stop();
});
