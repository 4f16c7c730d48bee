import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getStudioProgressDurationFromStats, readStudioTimer, type StudioTimer } from './studioTimer';

/** The studio's time at the backend's last reply. With `isTicking` it keeps running. */
export function useStudioTimer(studio: StudioRecord, { isTicking = false } = {}): StudioTimer {
  const { timeBreaked, totalPracticeDuration } = studio;
  const [duration, setDuration] = useState(() => getStudioProgressDurationFromStats(studio));
  // biome-ignore lint/correctness/useExhaustiveDependencies: changes with each reply from the backend
  const bonusDuration = useMemo(() => getStudioProgressDurationFromStats(studio), [totalPracticeDuration]);
  useEffect(() => setDuration(bonusDuration), [bonusDuration]);

  const isRunning = isTicking && !timeBreaked;
  const tick = useEffectEvent(() => setDuration(getStudioProgressDurationFromStats(studio)));
  useEffect(() => {
    if (!isRunning) return;
    tick();
    const timer = setInterval(() => tick(), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);

  return readStudioTimer(studio, duration, bonusDuration);
}
