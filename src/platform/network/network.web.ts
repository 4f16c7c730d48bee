const RETRY_MS = 3000;

/**
 * On a machine without internet, the browser always reports "offline", even if the app is served from that
 * machine. So the connection counts as lost only when the page's host doesn't answer either.
 */
async function isHostAnswering(): Promise<boolean> {
  try {
    await fetch('/', { method: 'HEAD', cache: 'no-store' });
    return true;
  } catch {
    return false;
  }
}

export function watchNetwork(onChange: (isConnected: boolean) => void): () => void {
  let latest = 0;
  let reported: boolean | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = async () => {
    clearTimeout(timer);
    const turn = ++latest;
    const isConnected = navigator.onLine || (await isHostAnswering());
    if (turn !== latest) return; // the network has changed meanwhile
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
    latest++;
    clearTimeout(timer);
    window.removeEventListener('online', look);
    window.removeEventListener('offline', look);
  };
}
