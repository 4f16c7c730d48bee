import { useSyncExternalStore } from 'react';
import type { StagedValue } from './StagedValue';

/** What a staged value shows; redraws with it alone. */
export const useStaged = <T>(value: StagedValue<T>): T =>
  useSyncExternalStore(value.subscribe, value.getShown);
