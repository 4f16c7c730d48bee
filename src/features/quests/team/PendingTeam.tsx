import type { useQuestTeamQuery } from '@/data/quests/questTeam';
import { QueryResult } from '@/ui/layout/QueryResult';
import { OKA } from '@/ui/OKA';

/** Shown by a team's screens until the team has loaded. */
export const PendingTeam = ({ query }: { query: ReturnType<typeof useQuestTeamQuery> }) => (
  <OKA.Screen center>
    <OKA.NavTop />
    <QueryResult queries={[query]} what="quest team" loading={<OKA.Loading />} />
  </OKA.Screen>
);
