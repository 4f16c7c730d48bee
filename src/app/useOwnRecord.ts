import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { getErrorString } from '@/base/handleError';
import { services } from '@/base/services';
import { useAuthContext } from '@/base/session/AuthContext';
import { dispatchSession } from '@/base/session/useSession';
import { cacheForSession, retryUnlessMissing } from '@/data/cache/cachePolicies';
import { CURRENT_USER_KEY, useCurrentUserQuery } from '@/data/users/currentUser';
import { onCreateUser } from '@/features/onboarding/public/onCreateUser';
import { toGoogleAnswers } from '@/features/onboarding/signIn/toGoogleAnswers';
import type { AuthUser } from '@/platform/auth/Auth';
import { isMissing } from '@/platform/ServiceError';

/** Reports a failure that is already in the cache at the start. Later failures are reported as they happen. */
function useEarlierFailure() {
  const queryClient = useQueryClient();
  const [earlier] = useState(() => queryClient.getQueryState(CURRENT_USER_KEY));
  useEffect(() => {
    if (!earlier?.error || earlier.data) return;
    services().errors.captureMessage('Error Starting App', { reason: getErrorString(earlier.error) });
  }, [earlier]);
}

/**
 * Loads the signed-in user's record, and tells the session whether that succeeded. An account whose sign-up
 * was interrupted has no record yet: it is created here, and the onboarding continues.
 */
export function useOwnRecord(meUid: string) {
  const queryClient = useQueryClient();
  const { authUser } = useAuthContext();
  useEarlierFailure();
  const { data, error, isError, refetch } = useCurrentUserQuery({
    args: { meUid },
    options: {
      ...cacheForSession,
      // The record saved by the last run shows at once, but may have changed on another phone.
      refetchOnMount: 'always',
      enabled: true,
      retry: retryUnlessMissing,
    },
  });
  // The cache has one entry for the signed-in user, which may still hold the previous user's record.
  const me = data?.data.uid === meUid ? data.data : undefined;
  const state = me ? 'present' : isMissing(error) && authUser ? 'missing' : isError ? 'failed' : 'pending';

  useEffect(() => {
    const giveDocument = async (user: AuthUser) => {
      if (await onCreateUser(meUid, toGoogleAnswers(user))) void refetch();
      else dispatchSession({ type: 'recordFailed', uid: meUid });
    };
    if (state === 'present') dispatchSession({ type: 'recordRead', uid: meUid });
    else if (state === 'failed') dispatchSession({ type: 'recordFailed', uid: meUid });
    else if (state === 'missing' && authUser) void giveDocument(authUser);
  }, [state, meUid, authUser, refetch]);

  const readAgain = async () => {
    // The last request may still be waiting for an answer that never comes.
    await queryClient.cancelQueries({ queryKey: CURRENT_USER_KEY, exact: true });
    await refetch();
  };
  return { me, readAgain };
}
