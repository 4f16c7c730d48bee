import type { LeagueParams } from '@/base/navigation/RootParams';
import { InnerStack, type Pages } from './InnerStack';
import { load } from './load';

const PAGES: Pages<LeagueParams> = {
  LeagueLeaders: load('LeagueScreen', () => import('@/features/progress/ranks/LeagueScreen')),
  LeagueRules: load('LeagueRulesScreen', () => import('@/features/progress/ranks/LeagueRulesScreen')),
};

export const LeaguePage = () => <InnerStack pages={PAGES} />;
