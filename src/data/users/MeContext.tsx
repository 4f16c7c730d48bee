/*
 * Hands the signed-in user's record and first name to the components below the provider. Outside a
 * provider useMe gives userDefault and an empty first name.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { type MeRecord, userDefault } from '@/data/users/contract/MeRecord';
import { getFirstName } from '@/format/names';

interface MeContextValue {
  me: MeRecord;
  /** The first word of the name, for greetings. */
  firstName: string;
}

const MeContext = createContext<MeContextValue>({ me: userDefault, firstName: '' });

export const useMe = () => useContext(MeContext);

export function MeContextProvider({ me, children }: PropsWithChildren<{ me: MeRecord }>) {
  // Keeps the same object while me is the same, so a render of the provider alone doesn't render
  // all consumers again.
  const value = useMemo(() => ({ me, firstName: getFirstName(me.name) }), [me]);
  return <MeContext.Provider value={value}>{children}</MeContext.Provider>;
}
