import { type ComponentType, lazy } from 'react';

/** A screen's code is loaded when it is first opened. */
export const load = <Name extends string>(name: Name, module: () => Promise<Record<Name, ComponentType>>) =>
  lazy(async () => ({ default: (await module())[name] }));
