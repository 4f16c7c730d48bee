import type { useQuestTeamQuery } from '@/data/quests/questTeam';
import { QueryResult } from '@/ui/layout/QueryResult';
import { OKA } from '@/ui/OKA';

/** Shown by a team's screens until the team has loaded. */
export const PendingTeam = ({ query }: { query: ReturnType<typeof useQuestTeamQuery> }) => (
  <OKA.Screen center>
    <QueryResult
      queries={[query]}
      errorMessage="This quest team can’t be shown right now."
      loading={<OKA.Loading />}
    />
    <OKA.NavTop />
  </OKA.Screen>
);
