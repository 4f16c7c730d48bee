import { create } from 'zustand';
import { whenUserGone } from '@/base/session/userGone';
import type { ReportTarget } from '@/data/contract/reports';

interface SessionEntries {
  /** The keyboard's height when it was last open. */
  keyboardHeight: number;
  /** The hints that were shown since the app started. */
  onboardState: Readonly<Record<string, boolean>> & { highlights: boolean };
  report: ReportTarget;
}

interface SessionStore extends SessionEntries {
  initKeyboardHeight(height: number): void;
  initOnboard(value: boolean, key: string): void;
  initReport(report: ReportTarget): void;
}

const initial: SessionEntries = {
  keyboardHeight: 0,
  onboardState: { highlights: false },
  report: { reporteeId: '', featureId: -1 },
};

/** State of the interface that belongs to the signed-in session and isn't server data. */
export const useAuthStore = create<SessionStore>((set) => ({
  ...initial,
  initKeyboardHeight: (keyboardHeight) => set({ keyboardHeight }),
  initOnboard: (value, key) =>
    set(({ onboardState }) => ({ onboardState: { ...onboardState, [key]: value } })),
  initReport: (report) => set({ report }),
}));

whenUserGone(() => useAuthStore.setState(initial));
