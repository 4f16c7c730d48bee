import { type PropsWithChildren, useContext, useEffect, useId, useLayoutEffect } from 'react';

import { OverlayContext } from './OverlayHost';

/** Renders its children in the overlay host, above every screen. */
export function Overlay({ isOpen, children }: PropsWithChildren<{ isOpen: boolean }>) {
  const layers = useContext(OverlayContext);
  const id = useId();
  if (!layers) throw new Error('A sheet or dialog needs an OverlayHost around the screens.');

  // Runs before the next paint: otherwise a text field would briefly show its old value and lose the caret.
  useLayoutEffect(() => layers.put(id, { content: children, isOpen }), [layers, id, children, isOpen]);
  // Separate from the effect above, whose cleanup also runs while the screen is frozen behind another.
  useEffect(() => () => layers.remove(id), [layers, id]);

  return null;
}
