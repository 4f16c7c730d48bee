/*
 * Shows a placeholder with a button that returns to the caller.
 */
import { useBackPress } from '@/platform/backButton/useBackPress';
import { NotBuiltText } from '@/ui/notices/NotBuiltText';
import { OKA } from '@/ui/OKA';

/** The steps towards a performance come with a later version. */
export function PerformanceSetUp({ onPressBack }: { onPressBack: () => void }) {
  // The back press takes the same way out as the button, so the caller has a single exit to
  // handle.
  useBackPress(true, () => {
    onPressBack();
    return true;
  });
  return (
    <OKA.Page center padding="L">
      <NotBuiltText name="Performance set-up" />
      <OKA.Space.XL />
      <OKA.Button.Primary onPress={onPressBack}>Back</OKA.Button.Primary>
    </OKA.Page>
  );
}
