import { goToTab } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { useBackPress } from '@/platform/backButton/useBackPress';

const leave = () => goToTab('Dashboard');

/** Back never returns to the page that opened the studio, which is over. */
export function useResultBack(goOn: () => void = leave): void {
  useBackPress(useScreenFocus(), () => {
    goOn();
    return true;
  });
}
