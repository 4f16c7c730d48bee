import { serverNow } from '@/base/serverTime';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { MinimumStudioDuration } from '@/data/studios/contract/studioLimits';

/** Minutes of practice per day that earn the daily bonus. */
export const TotalBonusMinutes = 20;

export const initialCompleteTime = MinimumStudioDuration * 60;
export const bonusCompleteTime = TotalBonusMinutes * 60;

export const TimerState = {
  Incomplete: 'incomplete',
  Complete: 'complete',
  CompleteWithoutBonus: 'completeWithoutBonus',
  Demo: 'demo',
} as const;
export type TimerState = (typeof TimerState)[keyof typeof TimerState];

/** Texts of the confirmation before a studio ends. */
export const EndSheetContent: Readonly<
  Record<TimerState, { title: string; body: string; buttonText: string }>
> = {
  demo: {
    title: 'All set?',
    body: "Once you close this demo, you'll be able to open live studios and play for an audience.",
    buttonText: 'End studio demo',
  },
  incomplete: {
    title: "This studio won't count",
    body: 'Practice at least 5 minutes to log your studio in your dashboard and earn XP.',
    buttonText: 'Close studio',
  },
  complete: {
    title: 'End your studio?',
    body: 'Your pieces, studio time, and XP will be automatically logged.',
    buttonText: 'Close studio',
  },
  completeWithoutBonus: {
    title: 'End your studio?',
    body: 'Your pieces, studio time, and XP will be automatically logged.',
    buttonText: 'Close studio',
  },
};

type Timed = Pick<StudioRecord, 'timeCreated' | 'timeBreaked' | 'totalBreakDuration'>;

const toSeconds = (ms: number) => Math.trunc(ms / 1000);

/**
 * Milliseconds of playing. A running break is added to `totalBreakDuration` only when it ends, so until then
 * the time stops at the start of the break.
 */
export const getStudioProgressDurationFromStats = (
  { timeCreated, timeBreaked, totalBreakDuration = 0 }: Timed,
  now: number = serverNow(),
): number => (timeBreaked?.getTime() ?? now) - timeCreated.getTime() - totalBreakDuration;

/** Seconds practised today. `maxBonusCount` is what earlier studios have left of the bonus, in steps of 2 minutes. */
export const getBonusProgress = (
  { maxBonusCount = 0 }: Pick<Partial<StudioRecord>, 'maxBonusCount'>,
  duration: number,
): number => (TotalBonusMinutes - 2 * maxBonusCount) * 60 + toSeconds(duration);

export interface StudioTimer {
  /** Milliseconds of playing. */
  duration: number;
  progressSeconds: number;
  bonusProgress: number;
  isInBonus: boolean;
  isIncomplete: boolean;
  isIncompleteBonus: boolean;
  timerState: TimerState;
}

/** `bonusDuration` is the playing time at the backend's last reply. The bonus only changes with such a reply. */
export function readStudioTimer(
  studio: Pick<Partial<StudioRecord>, 'maxBonusCount' | 'isDemo' | 'isPerformance'>,
  duration: number,
  bonusDuration: number,
): StudioTimer {
  const progressSeconds = toSeconds(duration);
  const bonusProgress = getBonusProgress(studio, bonusDuration);
  const isIncomplete = progressSeconds <= initialCompleteTime;
  const isIncompleteBonus = bonusProgress <= bonusCompleteTime && !studio.isPerformance;
  return {
    duration,
    progressSeconds,
    bonusProgress,
    isInBonus: bonusProgress >= bonusCompleteTime,
    isIncomplete,
    isIncompleteBonus,
    timerState: getTimerState(studio.isDemo === true, isIncomplete, isIncompleteBonus),
  };
}

function getTimerState(isDemo: boolean, isIncomplete: boolean, isIncompleteBonus: boolean): TimerState {
  if (isDemo) return TimerState.Demo;
  if (isIncomplete) return TimerState.Incomplete;
  return isIncompleteBonus ? TimerState.CompleteWithoutBonus : TimerState.Complete;
}
