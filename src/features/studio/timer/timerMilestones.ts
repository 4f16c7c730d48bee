import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { type ChatLogItem, makeChatLogItem } from '@/features/studio/engine/public/chatLog';
import {
  bonusCompleteTime,
  getBonusProgress,
  initialCompleteTime,
} from '@/features/studio/timer/public/studioTimer';

const HIGH_VOLTAGE = '\u26A1\uFE0F';
const STAR = '\u2B50\uFE0F';

type Milestone = 'minimum' | 'daily-bonus' | 'limit-warning' | 'limit';

type Timed = Pick<Partial<StudioRecord>, 'maxBonusCount' | 'isDemo'>;

/**
 * Seconds of playing at which each milestone is reached. A daily bonus that was complete from the start is
 * never reached.
 */
function milestonesOf(studio: Timed): [Milestone, number][] {
  return [
    ['minimum', initialCompleteTime],
    ['daily-bonus', bonusCompleteTime - getBonusProgress(studio, 0)],
    ['limit-warning', 170 * 60],
    ['limit', 177 * 60],
  ];
}

/** Milestones passed between two ticks, however late the second tick is. */
export function crossedMilestones(studio: Timed, fromMs: number, toMs: number): Milestone[] {
  if (studio.isDemo) return [];
  return milestonesOf(studio)
    .filter(([, seconds]) => seconds > 0 && fromMs < seconds * 1000 && toMs >= seconds * 1000)
    .map(([milestone]) => milestone);
}

const LINES: Readonly<Record<Milestone, readonly [body: string, emoji: string]>> = {
  minimum: ['Nicely done! Your Studio is now earning XP', HIGH_VOLTAGE],
  'daily-bonus': ['Daily bonus unlocked! +100 XP', STAR],
  'limit-warning': ["You've almost reached the 3 hour studio limit.", '⏰'],
  limit: ["You're a few minutes away from reaching the 3 hour studio limit.", '❗'],
};

export function makeMilestoneLine(
  milestone: Milestone,
  studioId: string,
  onboardPlayerState: number,
): ChatLogItem {
  const [body, emoji] = LINES[milestone];
  const isFirstStudio = milestone === 'minimum' && onboardPlayerState < ONB_PLAY_STATE.START;
  return makeChatLogItem({ body, isPrivate: true, emojiOptions: [isFirstStudio ? STAR : emoji], studioId });
}
