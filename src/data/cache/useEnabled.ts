import { useScreenFocus } from '@/base/navigation/useScreenFocus';

/** A query runs while its screen is in front, unless its caller decides; only `false` keeps it idle. */
export function useEnabled(options: { enabled?: boolean } | undefined): boolean {
  const isFocused = useScreenFocus();
  return options && 'enabled' in options ? options.enabled !== false : isFocused;
}
