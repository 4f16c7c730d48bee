// Timers of the app (notices, pauses, retries, polling) can outlive the last test of a file, and Jest would wait for
// them: its worker, or on a machine with few cores the whole run, which then never ends.
const timers = [];

for (const name of ['setTimeout', 'setInterval']) {
  const start = globalThis[name];
  globalThis[name] = (...values) => {
    const timer = start(...values);
    timers.push(timer);
    return timer;
  };
}

afterAll(() => {
  for (const timer of timers) timer.unref();
});
