/** One of the user's earned items once they have seen a quest; it hides the introduction to quests. */
export const FTE_QUEST_VIEWED = 'fte_quests';
