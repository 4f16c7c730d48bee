import { useState } from 'react';
import type { WriteOutcome } from '@/base/dbUpdate';
import { showNotSaved } from '@/ui/notices/showNotSaved';

/** For a switch that is disabled while its change is saved: a second tap would still see the old value. */
export function useOneChange(onChange: () => Promise<WriteOutcome>) {
  const [isBusy, setBusy] = useState(false);
  const change = async () => {
    setBusy(true);
    const outcome = await onChange();
    setBusy(false);
    if (outcome !== 'written') showNotSaved();
  };
  return { isBusy, change };
}
