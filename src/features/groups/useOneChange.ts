import { useState } from 'react';
import type { WriteOutcome } from '@/base/dbUpdate';
import { useToasts } from '@/ui/notices/useToasts';

/** For a switch that is disabled while its change is saved: a second tap would still see the old value. */
export function useOneChange(onChange: () => Promise<WriteOutcome>) {
  const { onShowError } = useToasts();
  const [isBusy, setBusy] = useState(false);
  const change = async () => {
    setBusy(true);
    const outcome = await onChange();
    setBusy(false);
    if (outcome !== 'written') onShowError('Unable to save your changes');
  };
  return { isBusy, change };
}
