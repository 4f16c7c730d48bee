/** Among the user's earned items once a quest has been looked at: quests need no introduction any more. */
export const FTE_QUEST_VIEWED = 'fte_quests';
