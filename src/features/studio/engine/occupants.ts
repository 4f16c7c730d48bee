import { AppState } from '@/base/AppState';
import { ListeningState, type StudioListener } from '@/data/studios/contract/StudioListener';
import { SHOWN_OCCUPANTS, type StudioOccupant } from '@/features/studio/engine/public/StudioOccupant';

type Occupants = readonly StudioOccupant[];

export const toOccupant = (listener: Partial<StudioListener> & { uid: string }): StudioOccupant => ({
  uid: listener.uid,
  name: listener.name ?? '',
  avatarUrl: listener.avatarUrl ?? '',
  isAnon: listener.isAnon ?? false,
  isTeacher: listener.isTeacher ?? false,
  isFellow: listener.isFellow ?? false,
  isRedacted: listener.isRedacted,
  listeningState: ListeningState.Unknown,
  appState: AppState.Unknown,
});

export const changeOccupant = (
  occupants: Occupants,
  uid: string,
  change: Partial<StudioOccupant>,
): StudioOccupant[] =>
  occupants.map((occupant) => (occupant.uid === uid ? { ...occupant, ...change } : occupant));

/** Listeners who come back keep their place in the list. */
export const addOccupant = (occupants: Occupants, newcomer: StudioOccupant): StudioOccupant[] =>
  occupants.some(({ uid }) => uid === newcomer.uid)
    ? changeOccupant(occupants, newcomer.uid, { isEnded: false })
    : [newcomer, ...occupants];

export function endOccupant(occupants: Occupants, uid: string): StudioOccupant[] {
  const changed = changeOccupant(occupants, uid, { isEnded: true });
  return [...changed.filter(({ isEnded }) => !isEnded), ...changed.filter(({ isEnded }) => isEnded)].slice(
    0,
    SHOWN_OCCUPANTS,
  );
}
