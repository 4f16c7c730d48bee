import { useCallback, useEffect, useRef } from 'react';
import type { ScrolledList } from './useReadingOrder';

/** Waits for a pause in scrolling, because the order doesn't show. */
const QUIET_MS = 200;

/** The element around the rows, which are the only children with positions of their own. */
const findRows = (scroller: HTMLElement): Element | undefined =>
  [...(scroller.firstElementChild?.children ?? [])].find(
    ({ firstElementChild: row }) => row && getComputedStyle(row).position === 'absolute',
  );

/** Unlike `insertBefore`, `moveBefore` keeps films playing. Not every browser has it. */
type Mover = Element & { moveBefore?(child: Element, next: Element | null): void };

function move(parent: Mover, child: Element, next: Element | null): void {
  if (parent.moveBefore) parent.moveBefore(child, next);
  else parent.insertBefore(child, next);
}

/** The footer of an inverted list is at its top. */
function putFooterFirst(area: Element): void {
  const content = area.parentElement;
  for (let footer = area.nextElementSibling; content && footer; footer = area.nextElementSibling) {
    (footer as HTMLElement).style.order = '1'; // keeps its place on the screen
    move(content, footer, content.firstElementChild);
  }
}

function sortRows(scroller: HTMLElement, isInverted: boolean): void {
  const area = findRows(scroller) as Mover | undefined;
  if (!area) return;
  const rows = [...area.children] as HTMLElement[];
  const places = new Map(rows.map((row) => [row, { top: row.offsetTop, left: row.offsetLeft }]));
  const placeOf = (row: HTMLElement) => places.get(row) ?? { top: 0, left: 0 };
  const sorted = rows.toSorted((a, b) => {
    const [first, second] = [placeOf(a), placeOf(b)];
    return (isInverted ? -1 : 1) * (first.top - second.top) || first.left - second.left;
  });
  // The others move around the row with the focus: moving that one would drop the focus, or scroll the list back to it.
  const fixed = sorted.find((row) => row.contains(document.activeElement));
  let next: Element | null = null;
  for (const row of sorted.toReversed()) {
    if (row !== fixed && row.nextElementSibling !== next) move(area, row, next);
    next = row;
  }
  if (isInverted) putFooterFirst(area);
}

/**
 * Lists reuse the elements of rows that have left the screen, so their order in the page soon differs from the visible
 * one. Screen readers and the Tab key follow the page. Call the result when the list has placed its rows.
 */
export function useReadingOrder(
  list: { readonly current: ScrolledList | null },
  isInverted: boolean,
): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const scroller = list.current?.getScrollableNode();
      if (scroller instanceof HTMLElement) sortRows(scroller, isInverted);
    }, QUIET_MS);
  }, [list, isInverted]);
}
