import type { QueryClient } from '@tanstack/react-query';
import { DB_USERS } from '@/app/base/collections';
import { type DocumentUpdate, dbUpdate } from '@/app/base/dbUpdate';
import { services } from '@/app/base/services';
import { onlyUnique } from '@/data/format/onlyUnique';
import { postLeagueOptOut } from '@/data/progress/leagues';
import { postUseStreakSaver } from '@/data/progress/practiceLog';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { postUpdateUsername } from '@/data/users/postUpdateUsername';
import { updateMe } from '@/data/users/updateMe';
import { useUserStore } from '@/data/users/useUserStore';
import { documentPath } from '@/platform/database/documentPath';
import type { OnError } from './OnError';
import { settleWrite } from './settleWrite';
import { uploadPicture } from './uploadPicture';

/** Fields that are stored as the cached record holds them, so that one can be worked out from the other. */
type StoredField =
  'earnedItems' | 'onboardingJourney' | 'onboardGroupState' | 'onboardListenerState' | 'onboardPlayerState';

/**
 * What the signed-in user changes about themselves. Each operation ends in exactly one of its callbacks, and
 * the cached record follows what was written.
 */
export function ownWrites(queryClient: QueryClient, uid: string) {
  const update = async (
    change: DocumentUpdate,
    me: Parameters<typeof updateMe>[0]['me'],
    onDone?: () => void,
    onError?: OnError,
  ): Promise<void> => {
    const outcome = await dbUpdate(documentPath(DB_USERS, uid), change, onDone);
    if (outcome === 'failed') onError?.('Unable to save your changes');
    else updateMe({ queryClient, uid, me });
  };

  const onUpdateStored = <Field extends StoredField>(
    field: Field,
    change: (stored: MeRecord[Field] | undefined) => MeRecord[Field],
    onDone?: () => void,
    onError?: OnError,
  ) =>
    update(
      (stored) => ({ [field]: change((stored[field] as MeRecord[Field] | null) ?? undefined) }),
      (record) => ({ [field]: change(record[field]) }),
      onDone,
      onError,
    );

  return {
    onUpdateBasic: <Field extends keyof MeRecord>(
      value: MeRecord[Field],
      field: Field,
      onDone?: (value: MeRecord[Field], field: Field) => void,
      onError?: OnError,
    ) => update({ [field]: value }, { [field]: value }, () => onDone?.(value, field), onError),

    /** Several fields, all or none. */
    onUpdateFields: (fields: Partial<MeRecord>, onDone?: () => void, onError?: OnError) =>
      update({ ...fields }, fields, onDone, onError),

    /**
     * Writes what `change` makes of the value in the database, which others may have changed since this device
     * read it.
     */
    onUpdateStored,

    /** Adds an unlocked item, or the mark of a first-time explanation, once. */
    onEarnItem: (item: string, onDone?: () => void, onError?: OnError) =>
      onUpdateStored('earnedItems', (items = []) => [...items, item].filter(onlyUnique), onDone, onError),

    onUpdateDevice: <Value>(
      value: Value,
      key: string,
      onDone?: (value: Value, key: string) => void,
      onError?: OnError,
    ) =>
      settleWrite(
        async () =>
          services().database.set(
            documentPath(DB_USERS, uid, 'user_metadata', 'devices'),
            { [key]: value },
            { merge: true },
          ),
        'Unable to save your device',
        () => onDone?.(value, key),
        onError,
      ),

    onUploadAvatar: (localPictureUri: string, onUploaded: (address: string) => void, onError?: OnError) =>
      uploadPicture(`userAvatars/${uid}`, localPictureUri, onUploaded, onError),

    // The server functions report their own failures.
    async onUpdateUsername(text: string, onSuccess?: () => void, onError?: OnError): Promise<void> {
      const username = text.replaceAll(' ', '').toLowerCase();
      const outcome = await postUpdateUsername(username).catch(() => undefined);
      if (!outcome?.success) {
        onError?.(outcome?.error || 'Unable to update username');
        return;
      }
      updateMe({ queryClient, uid, me: { username } });
      useUserStore.getState().updateUser(username, 'username');
      onSuccess?.();
    },

    async onUpdateOptOut(isOptOutLeague: boolean, onDone?: () => void, onError?: OnError): Promise<void> {
      if (!(await postLeagueOptOut(isOptOutLeague).catch(() => undefined))) {
        onError?.('Unable to opt out');
        return;
      }
      updateMe({ queryClient, uid, me: { isOptOutLeague } });
      onDone?.();
    },

    /** `date` is the missed day, "2024-03-05". */
    async onUseStreakSaver(date: string): Promise<'written' | { error: string }> {
      const outcome = await postUseStreakSaver(date).catch(() => undefined);
      return outcome?.success ? 'written' : { error: outcome?.error || 'Unable to use streak saver' };
    },
  };
}
