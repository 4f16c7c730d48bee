import { useScreenFocus } from '@/base/navigation/useScreenFocus';

/**
 * By default, a query runs while its screen is focused. Callers can override that; only `false` stops the
 * query.
 */
export function useEnabled(options: { enabled?: boolean } | undefined): boolean {
  const isFocused = useScreenFocus();
  return options && 'enabled' in options ? options.enabled !== false : isFocused;
}
