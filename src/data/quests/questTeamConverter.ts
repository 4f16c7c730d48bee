import type { QuestTeam } from '@/data/quests/contract/Quest';
import { QuestObjectiveType } from '@/data/quests/contract/quests';

const IN_XP: readonly QuestObjectiveType[] = [
  QuestObjectiveType.XP,
  QuestObjectiveType.PlayerXp,
  QuestObjectiveType.ListenerXp,
];

/** Turns XP goals, sent in tenths, into whole XP. Each reply is converted once, when it arrives. */
export function questTeamConverter(team: QuestTeam | undefined): QuestTeam | undefined {
  if (!team?.progress) return team;
  return {
    ...team,
    progress: Object.fromEntries(
      Object.entries(team.progress).map(([key, entry]) => [
        key,
        IN_XP.includes(entry.type)
          ? { ...entry, current: entry.current * 10, target: entry.target * 10 }
          : entry,
      ]),
    ),
  };
}
