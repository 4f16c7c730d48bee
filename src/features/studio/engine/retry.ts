import { type Clock, sleep } from './Clock';

const MAX_RETRIES = 3;

/**
 * Tries again after 1, 2 and 4 seconds. The query library isn't asked to: it holds retries back while the app is
 * hidden, and a studio has to live on behind a locked screen. `isWanted` ends the trying early.
 */
export async function retry<T>(
  clock: Clock,
  attempt: () => Promise<T>,
  isWanted: () => boolean = () => true,
): Promise<T> {
  for (let failures = 0; ; failures++) {
    try {
      return await attempt();
    } catch (error) {
      if (failures === MAX_RETRIES || !isWanted()) throw error;
      await sleep(clock, 2 ** failures * 1000);
      if (!isWanted()) throw error;
    }
  }
}
