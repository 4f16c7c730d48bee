import { isComposing } from '../keyboard/isComposing';

const handlers: (() => boolean)[] = [];

/** While there are handlers, an extra history entry lies on top, so that Back doesn't leave the page. */
let guard: { id: unknown; length: number } | undefined;
let isRemovingGuard = false;

const pageId = (): unknown => (history.state as { id?: unknown } | null)?.id;
const isGuardOnTop = () => guard?.id === pageId() && guard?.length === history.length;

const addGuard = () => {
  if (handlers.length === 0 || (guard && isGuardOnTop())) return;
  // The navigator recognises its entries by their state, so the copy counts as the same page.
  history.pushState(history.state, '');
  guard = { id: pageId(), length: history.length };
};

const removeGuard = () => {
  if (handlers.length > 0 || !guard || isRemovingGuard) return;
  // A page opened in the meantime lies above the guard, and going back would close that page.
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
    // A handler may have been added while the guard was being removed.
    setTimeout(addGuard);
  } else if (isTaken()) setTimeout(addGuard);
  // No handler took the press, or the navigator itself went back: this step is still due.
  else history.back();
}

function onKeyDown(event: KeyboardEvent) {
  const isInAlert = event.target instanceof Element && event.target.closest('dialog') !== null;
  if (event.key !== 'Escape' || isComposing(event) || isInAlert || !isTaken()) return;
  event.preventDefault();
  event.stopPropagation();
}

if (typeof window === 'object') {
  window.addEventListener('popstate', onPopState, { capture: true });
  window.addEventListener('keydown', onKeyDown, { capture: true });
}

/** The browser's Back button and the Escape key act as the phone's back button. */
export function onBackPress(handler: () => boolean): () => void {
  handlers.push(handler);
  // The navigator has to write its own history entry first, here and when the screen with the handler closes.
  setTimeout(addGuard);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    setTimeout(removeGuard, 50);
  };
}
