import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { DB_INVITATIONS, DB_USERS } from '@/base/collections';
import type { AnsweredWrite } from '@/base/dbUpdate';
import { services } from '@/base/services';
import { updateMe } from '@/data/users/currentUser';
import { useMe } from '@/data/users/MeContext';
import { documentPath } from '@/platform/database/documentPath';
import { randomUuid } from '@/platform/device/randomUuid';

/** Short enough to read aloud. */
const makeCode = () => randomUuid().replaceAll('-', '').slice(0, 12).toUpperCase();

/** Turns one of the user's invitations into a code with which a friend can sign up. */
export function useInvitation() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const isRunning = useRef(false);

  /** Saves the code and the lower count together. Resolves to the invitations left, if there were any. */
  const store = (code: string): Promise<number | undefined> => {
    const path = documentPath(DB_USERS, uid);
    return services().database.transaction(async (transaction) => {
      const { data } = await transaction.get(path);
      const invitations = Number(data?.invitations ?? 0) - 1;
      if (invitations < 0) return undefined;
      transaction.set(documentPath(DB_INVITATIONS, code), {
        author: path,
        timeCreated: new Date(),
        isAccepted: false,
      });
      transaction.update(path, { invitations });
      return invitations;
    });
  };

  return {
    /**
     * Resolves to "missing" if there is no invitation left, or if another code is still being created: a
     * double tap must not use up two invitations.
     */
    async onSubmitInviteCode(onCreated: (code: string) => void): Promise<AnsweredWrite | 'missing'> {
      if (isRunning.current) return 'missing';
      isRunning.current = true;
      try {
        const code = makeCode();
        const invitations = await store(code);
        updateMe({ queryClient, uid, me: { invitations: invitations ?? 0 } });
        if (invitations === undefined) return 'missing';
        onCreated(code);
        return 'written';
      } catch {
        return { error: 'Unable to create the invite code' };
      } finally {
        isRunning.current = false;
      }
    },
  };
}
