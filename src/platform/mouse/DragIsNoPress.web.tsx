import { type PropsWithChildren, useRef } from 'react';

/** How far the mouse may move within a click, in points. */
const SLIP = 10;

/** Browsers end every drag with a click on the element where it began. This ignores such clicks. */
export function DragIsNoPress({ children }: PropsWithChildren) {
  const start = useRef(0);
  return (
    <div
      style={{ display: 'contents' }}
      onPointerDownCapture={({ clientX }) => {
        start.current = clientX;
      }}
      onClickCapture={(event) => {
        // Clicks by keyboard or screen reader have no position.
        if (event.detail > 0 && Math.abs(event.clientX - start.current) > SLIP) event.stopPropagation();
      }}
    >
      {children}
    </div>
  );
}
