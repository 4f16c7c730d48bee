/** Without an answer from its host the page stays: a browser would put its own error page in the app's place. */
export async function reloadApp(): Promise<void> {
  await fetch('/', { method: 'HEAD', cache: 'no-store' });
  location.reload();
}
