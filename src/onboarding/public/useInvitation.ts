import { useRef } from 'react';
import { DB_INVITATIONS, DB_USERS } from '@/app/base/collections';
import { dbUpdate } from '@/app/base/dbUpdate';
import { services } from '@/app/base/services';
import { useMe } from '@/data/users/MeContext';
import { documentPath } from '@/platform/database/documentPath';
import { increment } from '@/platform/database/fieldOperations';

/** Lets the signed-in user turn one of their invitations into a code that a friend signs up with. */
export function useInvitation() {
  const { uid, invitations } = useMe().me;
  const isRunning = useRef(false);

  async function createCode(onCreated: (code: string) => void, onError: (failure: unknown) => void) {
    const path = documentPath(DB_USERS, uid);
    let code: string;
    try {
      code = await services().database.add(DB_INVITATIONS, {
        author: path,
        timeCreated: new Date(),
        isAccepted: false,
      });
    } catch (failure) {
      onError(failure);
      return;
    }
    await dbUpdate(path, { invitations: increment(-1) }, () => onCreated(code));
  }

  return {
    /** A second press while the first code is being made would use up a second invitation. */
    async onSubmitInviteCode(onCreated: (code: string) => void, onError: (failure: unknown) => void) {
      if (invitations <= 0 || isRunning.current) return;
      isRunning.current = true;
      await createCode(onCreated, onError);
      isRunning.current = false;
    },
  };
}
