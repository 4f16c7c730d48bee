import { useEffect, useRef } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useMe } from '@/data/users/MeContext';
import { useChatContext } from '@/features/studio/engine/public/studioHooks';
import { crossedMilestones, makeMilestoneLine } from './timerMilestones';

const LINE_DELAY_MS = 500;

/** Announces the studio's milestones to the player in the chat. */
export function useMilestoneLines(studio: StudioRecord, duration: number, isOff: boolean): void {
  const chat = useChatContext();
  const { onboardPlayerState } = useMe().me;
  /** The longest duration so far, since a reply from the backend may set the time back a little. */
  const before = useRef(duration);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  useEffect(() => {
    const milestones = crossedMilestones(studio, before.current, duration);
    before.current = Math.max(before.current, duration);
    if (isOff) return;
    for (const milestone of milestones) {
      const tell = () => chat.addMessages([makeMilestoneLine(milestone, studio.id, onboardPlayerState)]);
      timers.current.push(setTimeout(tell, LINE_DELAY_MS));
    }
  }, [chat, studio, duration, isOff, onboardPlayerState]);
  useEffect(
    () => () => {
      for (const timer of timers.current) clearTimeout(timer);
    },
    [],
  );
}
