import { useNavigation } from '@react-navigation/native';
import type { WriteOutcome } from '@/base/dbUpdate';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { useUserUpdate } from '@/data/users/ownWrites';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { showNotSaved } from '@/ui/notices/failedWrites';

/** Stores the user's answer, then opens the next step. */
export function useStepAnswer() {
  const navigation = useNavigation();
  const { onUpdateFields } = useUserUpdate();
  const onNext = useOnboardingNavigateNext();
  const { isRunning, run } = useSingleTask();

  const store = async (answer: Partial<MeRecord>) => {
    let outcome: WriteOutcome | undefined = await onUpdateFields(answer);
    // The user may have gone back meanwhile.
    if (outcome !== 'failed' && navigation.isFocused()) outcome = await onNext();
    if (outcome === 'failed') showNotSaved();
  };
  return { onAnswer: (answer: Partial<MeRecord>) => run(() => store(answer)), isStoring: isRunning };
}
