import { type PropsWithChildren, useContext, useEffect, useId, useLayoutEffect } from 'react';

import { OverlayContext } from './OverlayHost';

/** Draws its content in the overlay host, above every screen. */
export function Overlay({ isOpen, children }: PropsWithChildren<{ isOpen: boolean }>) {
  const layers = useContext(OverlayContext);
  const id = useId();
  if (!layers) throw new Error('A sheet or dialog needs an OverlayHost around the screens.');

  // Before the next paint: a text field would otherwise show its old value for a moment and lose the caret.
  useLayoutEffect(() => layers.put(id, { content: children, isOpen }), [layers, id, children, isOpen]);
  // Not in the effect above: that one also ends while the screen is frozen behind another.
  useEffect(() => () => layers.remove(id), [layers, id]);

  return null;
}
