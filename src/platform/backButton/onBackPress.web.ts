const handlers: (() => boolean)[] = [];

/** While somebody listens, an entry of ours lies on top of the history, so that Back leaves the page as it is. */
let guard: { id: unknown; length: number } | undefined;

const pageId = (): unknown => (history.state as { id?: unknown } | null)?.id;
const isGuardOnTop = () => guard?.id === pageId() && guard?.length === history.length;

const addGuard = () => {
  if (handlers.length === 0 || (guard && isGuardOnTop())) return;
  // The navigator finds its own entry by the state, so the copy counts as the same page.
  history.pushState(history.state, '');
  guard = { id: pageId(), length: history.length };
};

const removeGuard = () => {
  if (handlers.length > 0 || !guard) return;
  // A page opened in the meantime lies above the guard: going back would close that page.
  if (isGuardOnTop()) history.back();
  else guard = undefined;
};

const isTaken = () => handlers.toReversed().some((handler) => handler());

function onPopState(event: PopStateEvent) {
  if (!guard || pageId() !== guard.id) return;
  guard = undefined;
  event.stopImmediatePropagation();
  if (handlers.length === 0) return;
  if (isTaken()) setTimeout(addGuard);
  else history.back();
}

function onKeyDown(event: KeyboardEvent) {
  const isInAlert = event.target instanceof Element && event.target.closest('dialog') !== null;
  if (event.key !== 'Escape' || event.isComposing || isInAlert || !isTaken()) return;
  event.preventDefault();
  event.stopPropagation();
}

/** The browser's Back and the Escape key stand for the phone's back button. */
export function onBackPress(handler: () => boolean): () => void {
  if (handlers.length === 0) {
    window.addEventListener('popstate', onPopState, { capture: true });
    window.addEventListener('keydown', onKeyDown, { capture: true });
  }
  handlers.push(handler);
  // The navigator writes its own entry first.
  setTimeout(addGuard);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    setTimeout(removeGuard, 300);
  };
}
