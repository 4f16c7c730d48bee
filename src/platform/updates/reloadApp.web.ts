/** Rejects if the host doesn't answer, because a reload would replace the app by the browser's error page. */
export async function reloadApp(): Promise<void> {
  await fetch('/', { method: 'HEAD', cache: 'no-store' });
  location.reload();
}
