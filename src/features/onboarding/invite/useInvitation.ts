import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { DB_INVITATIONS, DB_USERS } from '@/base/collections';
import type { AnsweredWrite } from '@/base/dbUpdate';
import { services } from '@/base/services';
import { orFind } from '@/data/calls/orFind';
import { updateMe } from '@/data/users/currentUser';
import { useMe } from '@/data/users/MeContext';
import { documentPath } from '@/platform/database/documentPath';
import { randomUuid } from '@/platform/device/randomUuid';

/** Short enough to read aloud. */
const makeCode = () => randomUuid().replaceAll('-', '').slice(0, 12).toUpperCase();

interface InviteCode {
  code: string;
  /** The invitations that the user has left after it. */
  invitations: number;
}

/** Turns one of the user's invitations into a code with which a friend can sign up. */
export function useInvitation() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const isRunning = useRef(false);
  const unanswered = useRef<InviteCode>(undefined);

  /** Saves the code and the lower count together. Resolves to nothing if there is no invitation left. */
  const store = (code: string): Promise<InviteCode | undefined> => {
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
      unanswered.current = { code, invitations };
      return unanswered.current;
    });
  };
  /** Codes can't be read, but the lower count tells whether one without an answer was saved. */
  const findUnanswered = async (): Promise<InviteCode | undefined> => {
    const { current } = unanswered;
    if (!current) return undefined;
    const { data } = await services().database.get(documentPath(DB_USERS, uid));
    return data?.invitations === current.invitations ? current : undefined;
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
        const created = (await findUnanswered()) ?? (await orFind(store(makeCode()), findUnanswered));
        unanswered.current = undefined;
        updateMe({ queryClient, uid, me: { invitations: created?.invitations ?? 0 } });
        if (!created) return 'missing';
        onCreated(created.code);
        return 'written';
      } catch {
        return { error: 'Unable to create the invite code' };
      } finally {
        isRunning.current = false;
      }
    },
  };
}
