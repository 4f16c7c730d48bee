// The app's timers may outlive a file's last test, and Jest's worker would wait for them: notices, pauses, retries.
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
