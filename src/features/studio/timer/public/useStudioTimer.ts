import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getStudioProgressDurationFromStats, readStudioTimer, type StudioTimer } from './studioTimer';

/** The studio's time as the backend's last answer brought it, and with `isTicking` as it runs on. */
export function useStudioTimer(studio: StudioRecord, { isTicking = false } = {}): StudioTimer {
  const { timeBreaked, totalPracticeDuration } = studio;
  const [duration, setDuration] = useState(() => getStudioProgressDurationFromStats(studio));
  // biome-ignore lint/correctness/useExhaustiveDependencies: moves with each answer of the backend
  const bonusDuration = useMemo(() => getStudioProgressDurationFromStats(studio), [totalPracticeDuration]);
  useEffect(() => setDuration(bonusDuration), [bonusDuration]);

  const isRunning = isTicking && !timeBreaked;
  const tick = useEffectEvent(() => setDuration(getStudioProgressDurationFromStats(studio)));
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => tick(), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);

  return readStudioTimer(studio, duration, bonusDuration);
}
