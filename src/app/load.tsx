import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getErrorString } from '@/base/handleError';
import { noop } from '@/base/noop';
import { ProfileLoading } from '@/ui/layout/ProfileLoading';
import { useIsLate } from '@/ui/layout/useIsLate';

type PropsOf<Screen> = Screen extends ComponentType<infer Props extends object> ? Props : never;

interface LoadedScreen<Props> {
  (props: Props): ReactNode;
  /** Loads the screen's code before the screen is opened. */
  preload(): Promise<void>;
}

/** Thrown by a screen whose code couldn't be loaded. */
export class MissingCodeError extends Error {
  readonly loadAgain: () => Promise<void>;

  constructor(cause: unknown, loadAgain: () => Promise<void>) {
    super(getErrorString(cause));
    this.loadAgain = loadAgain;
  }
}

/**
 * Loads a screen's code when the screen is first opened. Once it has rendered, the code of `nextPages` is
 * loaded too. React's own `lazy` would keep the page blank for 300 ms.
 */
export function load<Name extends string, Module extends Record<Name, ComponentType<never>>>(
  name: Name,
  module: () => Promise<Module>,
  ...nextPages: (() => Promise<unknown>)[]
): LoadedScreen<PropsOf<Module[Name]>> {
  let loaded: ComponentType | undefined;
  const preload = async () => {
    loaded = (await module())[name] as ComponentType;
  };
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as its module loads
  function LoadedScreen(props: object) {
    const [Screen, setScreen] = useState(() => loaded);
    useEffect(() => {
      if (Screen) {
        for (const loadNext of nextPages) loadNext().catch(noop);
        return;
      }
      preload().then(
        () => setScreen(() => loaded),
        (error) =>
          setScreen(() => {
            throw new MissingCodeError(error, preload); // caught by the error boundary
          }),
      );
    }, [Screen]);
    return Screen ? <Screen {...props} /> : <LateMark />;
  }
  return Object.assign(LoadedScreen, { preload });
}

/** Appears only in a browser on a slow network. */
export const LateMark = () =>
  useIsLate() && (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <ProfileLoading />
    </View>
  );
