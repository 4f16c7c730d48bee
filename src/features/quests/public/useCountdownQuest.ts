import { useHasPassed } from '@/base/useHasPassed';
import type { QuestTeam } from '@/data/quests/contract/Quest';
import { QuestEndReason } from '@/data/quests/contract/quests';
import { useMe } from '@/data/users/MeContext';
import { toDate } from '@/format/dates';
import {
  type DurationTimeComponents,
  formatDuration,
  getDurationTimeComponents,
  MINUTE,
} from '@/format/durations';
import { formatPluralString } from '@/format/numbers';
import { useTimeText } from '@/ui/dates/useTimeText';

const NO_TIME: DurationTimeComponents = { days: 0, hours: 0, minutes: 0, seconds: 0 };

/** The phase of a team, which updates by itself: reserved, waiting for members, starting, started, ended. */
export function useCountdownQuest({
  timeReservationEnded,
  timeStarted,
  timeEnded,
  members,
  memberCount,
  quest,
  endReason,
}: QuestTeam) {
  const { uid } = useMe().me;
  const isReservationOver = useHasPassed(timeReservationEnded);
  const isReserved = Boolean(timeReservationEnded) && !isReservationOver;
  const isStarted = useHasPassed(timeStarted);
  const isEnded = useHasPassed(timeEnded);

  const getLabel = () => {
    if (isReserved) return 'Reserved time for invitations';
    if (timeStarted) return isStarted ? 'Ending in' : 'Starting in';
    const missing = Math.max(quest.minMembers - memberCount, 0);
    const kind = members.includes(uid) ? 'teammate' : 'member';
    return `Waiting for ${formatPluralString(missing, `more ${kind}`)} to join`;
  };

  const countDownTo = toDate(isReserved ? timeReservationEnded : isStarted ? timeEnded : timeStarted);
  const countDownLabel = getLabel();
  const timeLeft = useTimeText((now) =>
    countDownTo ? formatDuration(Math.floor((countDownTo.getTime() - now) / MINUTE) * MINUTE) : '',
  );

  return {
    countDownTo,
    countDownLabel,
    /** "Ending in 3 days 2 hours", for the spoken name of a card. */
    spokenCountDown: `${countDownLabel} ${timeLeft}`.trim(),
    isWaiting: !isReserved && !timeStarted && !endReason,
    isStarted,
    isEnded,
    durationParts: getDuration({ timeStarted, timeEnded, endReason }),
  };
}

/** Undefined unless the quest was completed; zero for a forfeited one. */
function getDuration({ timeStarted, timeEnded, endReason }: Partial<QuestTeam>) {
  if (endReason === QuestEndReason.Forfeited) return NO_TIME;
  const [start, end] = [toDate(timeStarted), toDate(timeEnded)];
  return endReason === QuestEndReason.Completed && start && end
    ? getDurationTimeComponents(start, end)
    : undefined;
}
