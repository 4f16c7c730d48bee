/** The app's own script is the last one of the page, and its name changes with every build. */
export const codeId: string = [...document.scripts].at(-1)?.src ?? '';

/** A browser loads the newest code at every start. */
export const checkForUpdate = async (): Promise<boolean> => false;

export const downloadUpdate = async (): Promise<void> => undefined;

/** Rejects if the host doesn't serve the app, because a reload would replace the app by an error page. */
async function askHost(request: RequestInit): Promise<Response> {
  const answer = await fetch('/', { cache: 'no-store', ...request });
  if (!answer.ok) throw new Error(`The app's host answered with ${answer.status}`);
  return answer;
}

export async function reloadApp(): Promise<void> {
  await askHost({ method: 'HEAD' });
  location.reload();
}

const LONGEST_WAIT_MS = 5000;

/**
 * An update removes the code of pages that open tabs haven't loaded yet, so they need the new app. Resolves to whether
 * it loads. `isAllowed` is asked last, since much can happen before the host answers.
 */
export async function reloadForMissingCode(isAllowed: (isUpdated: boolean) => boolean): Promise<boolean> {
  try {
    const answer = await askHost({ signal: AbortSignal.timeout(LONGEST_WAIT_MS) });
    const isUpdated = !(await answer.text()).includes(codeId.replace(location.origin, ''));
    if (!isAllowed(isUpdated)) return false;
  } catch {
    return false;
  }
  location.reload();
  return true;
}
