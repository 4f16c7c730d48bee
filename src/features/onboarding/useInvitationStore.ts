import { create } from 'zustand';
import { whenUserGone } from '@/base/session/userGone';
import type { AccountForm } from '@/data/users/contract/onboarding';

/** The answers given while signing up, before there is an account. */
export type Invitation = AccountForm & { id: string };

interface InvitationStore {
  invitation: Invitation;
  initInvitation(invitation: Invitation): void;
  updateInvitation<Field extends keyof Invitation>(value: Invitation[Field], field: Field): void;
}

export const NO_INVITATION: Invitation = { id: '' };

/** Kept in memory only, so that a sign-up can be continued until the app is closed. */
export const useInvitationStore = create<InvitationStore>((set) => ({
  invitation: NO_INVITATION,
  initInvitation: (invitation) => set({ invitation }),
  updateInvitation: (value, field) =>
    set(({ invitation }) => ({ invitation: { ...invitation, [field]: value } })),
}));

whenUserGone(() => useInvitationStore.getState().initInvitation(NO_INVITATION));
