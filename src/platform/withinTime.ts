/** Settles like the promise, or like `giveUp` if that takes too long. */
export async function withinTime<T>(promise: Promise<T>, ms: number, giveUp: () => T): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, ms);
  });
  try {
    return await Promise.race([promise, limit.then(giveUp)]);
  } finally {
    clearTimeout(timer);
  }
}
