import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { noop } from '@/base/noop';

interface LoadedScreen<Props> {
  (props: Props): ReactNode;
  /** Loads the code before the screen is opened. */
  preload(): Promise<void>;
}

/**
 * A screen's code is loaded when it is first opened; once it is drawn, that of the pages to which it leads follows.
 * React's own `lazy` would keep the page blank for 300 ms.
 */
export function load<Name extends string, Props extends object>(
  name: Name,
  module: () => Promise<Record<Name, ComponentType<Props>>>,
  ...nextPages: (() => Promise<unknown>)[]
): LoadedScreen<Props> {
  let loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    loaded = (await module())[name];
  };
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as its module loads
  function LoadedScreen(props: Props) {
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
            throw error; // for the error page
          }),
      );
    }, [Screen]);
    return Screen ? <Screen {...props} /> : null;
  }
  return Object.assign(LoadedScreen, { preload });
}
