// Timers of the app (notices, pauses, retries) can outlive the last test of a file, and Jest's worker would
// wait for them.
const { setTimeout: start } = globalThis;
const timers = [];

globalThis.setTimeout = (...values) => {
  const timer = start(...values);
  timers.push(timer);
  return timer;
};

afterAll(() => {
  for (const timer of timers) timer.unref();
});
