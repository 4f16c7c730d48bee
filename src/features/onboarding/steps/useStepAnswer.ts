/*
 * Runs the write and the navigation after it as one task, whose running flag is handed out as
 * `isStoring` so that the step can show it.
 */
import { useNavigation } from '@react-navigation/native';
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
    // A failed write keeps the user on the step with a notice, so the answer can be given again.
    if ((await onUpdateFields(answer)) === 'failed') showNotSaved();
    // The user may have gone back meanwhile.
    else if (navigation.isFocused()) onNext();
  };
  return { onAnswer: (answer: Partial<MeRecord>) => run(() => store(answer)), isStoring: isRunning };
}
