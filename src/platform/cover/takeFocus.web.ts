import type { View } from 'react-native';

/** The pages and dialogs that have taken the focus, the latest last. */
let places: HTMLElement[] = [];

/** Whether the user taps or clicks rather than presses keys. */
let isPointing = false;
document.addEventListener('pointerdown', () => (isPointing = true), { capture: true });
document.addEventListener('keydown', () => (isPointing = false), { capture: true });

/** After a text field, browsers would show a focus ring even to people who tap. */
const focus = (element?: HTMLElement) =>
  element?.focus({ preventScroll: true, ...(isPointing && { focusVisible: false }) });

/** Lets a page or dialog that has just appeared be the next thing that a screen reader reads. */
export function takeFocus(view: View | null): undefined {
  const place = view as unknown as HTMLElement | null;
  if (!place) return;
  const others = places.filter((other) => other.isConnected && other !== place);
  // A page mounts after the pages within it, which are still in front of it.
  const inner = others.findIndex((other) => place.contains(other));
  places = others.toSpliced(inner < 0 ? others.length : inner, 0, place);
  // One of its fields may already have the focus.
  if (place.contains(document.activeElement)) return;
  place.tabIndex = -1;
  place.style.outline = 'none';
  focus(place);
}

const isReachable = (element: Element) => element.isConnected && !element.closest('[inert]');
const findFront = () => places.findLast(isReachable);

/** Where each control was when it lost the focus. */
const lastBoxes = new WeakMap<Element, DOMRect>();

/** Where the focus is on its way to: between two controls, the browser says that nothing has it. */
let destination: Element | null = null;
const follow = ({ target, relatedTarget }: FocusEvent) => {
  lastBoxes.set(target as Element, (target as Element).getBoundingClientRect());
  destination = relatedTarget as Element | null;
  setTimeout(() => (destination = null)); // by then it has arrived, or never will
};
document.addEventListener('focusout', follow, { capture: true });

function hasFocus(): boolean {
  const element = destination ?? document.activeElement ?? document.body;
  return element !== document.body && isReachable(element);
}

/** Focusing a text field would open the keyboard. */
const isTextField = (element: Element) => element.matches('input, textarea');

/** What has had the focus and is still there, the latest last. */
let focused: readonly HTMLElement[] = [];

/** A list may have reused a covered control for a row out of sight. What is now in its place then takes over. */
function findSuccessor(control: HTMLElement, view: HTMLElement): HTMLElement {
  const { top, bottom } = control.getBoundingClientRect();
  const before = lastBoxes.get(control);
  if (!before || (bottom > 0 && top < innerHeight)) return control;
  const shown = document.elementsFromPoint(before.x + before.width / 2, before.y + before.height / 2);
  const inPlace = shown.find((element) => view.contains(element));
  return inPlace?.closest<HTMLElement>('[tabindex="0"]') ?? control;
}

/** A cover is gone: focuses what had the focus beneath it, or else the page or dialog in front. */
export function giveFocusBack(view: View | null): void {
  if (hasFocus()) return;
  const uncovered = view as unknown as HTMLElement | null;
  const last = focused.findLast((element) => uncovered?.contains(element));
  if (uncovered && last && !isTextField(last)) focus(findSuccessor(last, uncovered));
  if (!hasFocus()) focus(findFront());
}

/** A browser drops the focus silently with a control that is removed. What replaces the control takes over. */
function keepFocus(changes: readonly MutationRecord[]) {
  const gone = focused.at(-1);
  if (!gone || gone.isConnected || hasFocus()) return;
  focused = focused.slice(0, -1);
  const removal = changes.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(gone)));
  const { target = document, previousSibling } = removal ?? {};
  const added = changes.flatMap((change) => (change.target === target ? [...change.addedNodes] : []));
  const front = findFront();
  const controls = [...(front?.querySelectorAll<HTMLElement>('[tabindex="0"]') ?? [])].filter(isReachable);
  const next = controls.find((control) => added.some((node) => node.contains(control)));
  const isBefore = (control: Element) =>
    previousSibling?.contains(control) ||
    (previousSibling ?? target).compareDocumentPosition(control) & Node.DOCUMENT_POSITION_PRECEDING;
  focus(next ?? controls.findLast(isBefore) ?? front);
}

/** A browser also drops the focus with a control that is disabled, perhaps only until its work is done. */
function returnToEnabled(changes: readonly MutationRecord[]) {
  const last = focused.at(-1);
  if (!last || last.matches(':disabled') || isTextField(last) || hasFocus()) return;
  if (changes.some(({ target }) => target === last)) focus(last);
}

document.addEventListener('focusin', ({ target }) => {
  const element = target as HTMLElement;
  focused = [...focused.filter((other) => other !== element && other.isConnected), element];
});
new MutationObserver(keepFocus).observe(document, { childList: true, subtree: true });
new MutationObserver(returnToEnabled).observe(document, { attributeFilter: ['disabled'], subtree: true });
