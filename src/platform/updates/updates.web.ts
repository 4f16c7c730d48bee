/** The app's own script is the last one of the page, and its name changes with every build. */
export const codeId: string = [...document.scripts].at(-1)?.src ?? '';

/** A browser loads the newest code at every start. */
export const checkForUpdate = async (): Promise<boolean> => false;

export const downloadUpdate = async (): Promise<void> => undefined;

/** Rejects if the host doesn't answer, because a reload would replace the app by the browser's error page. */
export async function reloadApp(): Promise<void> {
  await fetch('/', { method: 'HEAD', cache: 'no-store' });
  location.reload();
}
