import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react';
import { FeatureFlagManager } from '@/base/flags/FeatureFlagManager';
import { services } from '@/base/services';
import type { AuthUser } from '@/platform/auth/Auth';
import { followAuth } from './followAuth';

interface AuthContextValue {
  /** True until the authentication service has reported once. */
  isLoading: boolean;
  isLoggedIn: boolean;
  authUser: AuthUser | null;
}

const AuthContext = createContext<AuthContextValue>({
  isLoading: true,
  isLoggedIn: false,
  authUser: null,
});

export const useAuthContext = () => useContext(AuthContext);

async function identifyAmplitudeUserId(user: AuthUser | null) {
  const flags = FeatureFlagManager.get();
  flags.identify(user?.uid);
  if (!user) return;
  services().analytics.setUserId(user.uid);
  await flags.fetch();
}

export function AuthContextProvider({ children }: PropsWithChildren) {
  const [authUser, setAuthUser] = useState<AuthUser | null>();
  useEffect(
    () =>
      followAuth((user) => {
        setAuthUser(user);
        void identifyAmplitudeUserId(user);
      }),
    [],
  );
  const value = useMemo(
    () => ({
      isLoading: authUser === undefined,
      isLoggedIn: Boolean(authUser),
      authUser: authUser ?? null,
    }),
    [authUser],
  );
  return <AuthContext.Provider value={value}>{children}</AuthContext.Provider>;
}
