const RETRY_MS = 3000;

/**
 * On a machine without internet the browser always says "offline", though the app is served from this very
 * machine: the connection counts as lost only when the page's own host does not answer either.
 */
async function isHostAnswering(): Promise<boolean> {
  try {
    await fetch('/', { method: 'HEAD', cache: 'no-store' });
    return true;
  } catch {
    return false;
  }
}

/** Reports whether the device has a connection, now and at each change. */
export function watchNetwork(onChange: (isConnected: boolean) => void): () => void {
  let isWatching = true;
  let reported: boolean | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = async () => {
    clearTimeout(timer);
    const isConnected = navigator.onLine || (await isHostAnswering());
    if (!isWatching) return;
    if (isConnected !== reported) {
      reported = isConnected;
      onChange(isConnected);
    }
    if (!navigator.onLine) timer = setTimeout(look, RETRY_MS);
  };
  window.addEventListener('online', look);
  window.addEventListener('offline', look);
  void look();
  return () => {
    isWatching = false;
    clearTimeout(timer);
    window.removeEventListener('online', look);
    window.removeEventListener('offline', look);
  };
}
