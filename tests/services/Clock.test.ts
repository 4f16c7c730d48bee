import { Clock } from '../../services/Clock';

test('a job that fails is logged, and the others that are due run too', () => {
  const log = jest.fn();
  const clock = new Clock(() => 0, log);
  const run = jest.fn();
  clock.after(1000, () => {
    throw new Error('Out of tune');
  });
  clock.after(2000, run);
  clock.moveTo(3000);
  expect(log).toHaveBeenCalledWith(expect.stringContaining('Out of tune'));
  expect(run).toHaveBeenCalledTimes(1);
});
