import { useSyncExternalStore } from 'react';
import type { StagedValue } from './StagedValue';

/** Re-renders only when `shown` changes. */
export const useStaged = <T>(value: StagedValue<T>): T =>
  useSyncExternalStore(value.subscribe, value.getShown);
