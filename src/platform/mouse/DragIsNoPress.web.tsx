import { type PropsWithChildren, useRef } from 'react';

/** As far as a hand may slip within a click, in points. */
const SLIP = 10;

/** Browsers end every drag with the mouse by a click on what it began on: here it presses nothing. */
export function DragIsNoPress({ children }: PropsWithChildren) {
  const start = useRef(0);
  return (
    <div
      style={{ display: 'contents' }}
      onPointerDownCapture={({ clientX }) => {
        start.current = clientX;
      }}
      onClickCapture={(event) => {
        // A click by keyboard or screen reader has no place.
        if (event.detail > 0 && Math.abs(event.clientX - start.current) > SLIP) event.stopPropagation();
      }}
    >
      {children}
    </div>
  );
}
