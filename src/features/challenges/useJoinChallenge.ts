import { useJoinChallengeMutation } from '@/data/challenges/challengeRecord';
import { useToasts } from '@/ui/notices/useToasts';

/** Joins a challenge, or says that this has failed. */
export function useJoinChallenge() {
  const { mutateAsync } = useJoinChallengeMutation();
  const { onShowError } = useToasts();
  return (challengeId: string, onJoined: () => void) =>
    mutateAsync({ challengeId }).then(onJoined, () =>
      onShowError('Unable to join this challenge. Please try again.'),
    );
}
