const handlers: (() => boolean)[] = [];

/** While there is a handler, an entry of ours lies on top of the history, so that Back leaves the page as it is. */
let guard: { id: unknown; length: number } | undefined;
let isRemovingGuard = false;

const pageId = (): unknown => (history.state as { id?: unknown } | null)?.id;
const isGuardOnTop = () => guard?.id === pageId() && guard?.length === history.length;

const addGuard = () => {
  if (handlers.length === 0 || (guard && isGuardOnTop())) return;
  // The navigator finds its own entry by the state, so the copy counts as the same page.
  history.pushState(history.state, '');
  guard = { id: pageId(), length: history.length };
};

const removeGuard = () => {
  if (handlers.length > 0 || !guard || isRemovingGuard) return;
  // A page opened in the meantime lies above the guard: going back would close that page.
  if (!isGuardOnTop()) {
    guard = undefined;
    return;
  }
  isRemovingGuard = true;
  history.back();
};

const isTaken = () => handlers.toReversed().some((handler) => handler());

function onPopState(event: PopStateEvent) {
  if (!guard || pageId() !== guard.id) return;
  guard = undefined;
  event.stopImmediatePropagation();
  if (isRemovingGuard) {
    isRemovingGuard = false;
    // A handler may have been added while the guard was on its way out.
    setTimeout(addGuard);
  } else if (isTaken()) setTimeout(addGuard);
  // Nobody wanted it, or the navigator itself went back: that is still to be done.
  else history.back();
}

function onKeyDown(event: KeyboardEvent) {
  const isInAlert = event.target instanceof Element && event.target.closest('dialog') !== null;
  if (event.key !== 'Escape' || event.isComposing || isInAlert || !isTaken()) return;
  event.preventDefault();
  event.stopPropagation();
}

if (typeof window === 'object') {
  window.addEventListener('popstate', onPopState, { capture: true });
  window.addEventListener('keydown', onKeyDown, { capture: true });
}

/** The browser's Back and the Escape key stand for the phone's back button. */
export function onBackPress(handler: () => boolean): () => void {
  handlers.push(handler);
  // The navigator writes its own entry first, here and when the screen with the handler closes.
  setTimeout(addGuard);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    setTimeout(removeGuard, 50);
  };
}
