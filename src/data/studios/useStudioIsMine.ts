/*
 * Compares the studio's author with the signed-in user; without a studio the answer is false.
 */
import { useMe } from '@/data/users/MeContext';

export function useStudioIsMine(studio?: { authorId?: string }): boolean {
  const { uid } = useMe().me;
  return studio !== undefined && studio.authorId === uid;
}
