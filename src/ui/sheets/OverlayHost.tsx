import { createContext, type PropsWithChildren, type ReactNode, useMemo, useState } from 'react';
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

export const OverlayContext = createContext<OverlayLayers | null>(null);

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

const styles = StyleSheet.create({ app: { flex: 1 } });
