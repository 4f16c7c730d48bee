import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import { StyleSheet } from 'react-native';
import { CoverableView } from '@/platform/cover/CoverableView';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';

interface Layer {
  content: ReactNode;
  /** False during the closing animation, when what lies beneath can already be used. */
  isOpen: boolean;
}

interface OverlayLayers {
  put(id: string, layer: Layer): void;
  remove(id: string): void;
}

const OverlayContext = createContext<OverlayLayers | null>(null);

/**
 * Renders sheets and dialogs above its children, the last one opened on top. Their content gets the React contexts of
 * this host, not those of the screen that opened them.
 */
export function OverlayHost({ children }: PropsWithChildren) {
  const [layers, setLayers] = useState<ReadonlyMap<string, Layer>>(new Map());
  const actions = useMemo<OverlayLayers>(
    () => ({
      put: (id, layer) => setLayers((all) => new Map(all).set(id, layer)),
      remove: (id) => setLayers((all) => new Map([...all].filter(([other]) => other !== id))),
    }),
    [],
  );
  const inFront = [...layers].findLast(([, layer]) => layer.isOpen)?.[0];

  return (
    <OverlayContext value={actions}>
      <CoverableView isCovered={inFront !== undefined} style={styles.app}>
        {children}
      </CoverableView>
      {[...layers].map(([id, { content, isOpen }]) => (
        <CoverableView
          key={id}
          isCovered={id !== inFront}
          pointerEvents={isOpen ? 'box-none' : 'none'}
          style={StyleSheet.absoluteFill}
        >
          <ErrorBoundary onFailure={() => actions.remove(id)}>{content}</ErrorBoundary>
        </CoverableView>
      ))}
    </OverlayContext>
  );
}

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

const styles = StyleSheet.create({ app: { flex: 1 } });
