import { useRef } from 'react';
import { DB_INVITATIONS, DB_USERS } from '@/app/base/collections';
import { type AnsweredWrite, dbUpdate } from '@/app/base/dbUpdate';
import { getErrorString } from '@/app/base/getErrorString';
import { services } from '@/app/base/services';
import { useMe } from '@/data/users/MeContext';
import { documentPath } from '@/platform/database/documentPath';
import { increment } from '@/platform/database/fieldOperations';

const FAILED = 'Unable to create the invite code';

/** Lets the signed-in user turn one of their invitations into a code that a friend signs up with. */
export function useInvitation() {
  const { uid, invitations } = useMe().me;
  const isRunning = useRef(false);

  async function createCode(onCreated: (code: string) => void): Promise<AnsweredWrite> {
    const path = documentPath(DB_USERS, uid);
    let code: string;
    try {
      code = await services().database.add(DB_INVITATIONS, {
        author: path,
        timeCreated: new Date(),
        isAccepted: false,
      });
    } catch (failure) {
      return { error: getErrorString(failure) ?? FAILED };
    }
    if ((await dbUpdate(path, { invitations: increment(-1) })) !== 'written') return { error: FAILED };
    onCreated(code);
    return 'written';
  }

  return {
    /**
     * "missing": there is no invitation to give away, or the press came while a code was being made, which would
     * use up a second one.
     */
    async onSubmitInviteCode(onCreated: (code: string) => void): Promise<AnsweredWrite | 'missing'> {
      if (invitations <= 0 || isRunning.current) return 'missing';
      isRunning.current = true;
      const outcome = await createCode(onCreated);
      isRunning.current = false;
      return outcome;
    },
  };
}
