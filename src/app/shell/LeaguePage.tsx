import type { LeagueParams } from '@/app/base/navigation/RootParams';
import { InnerStack, type Pages } from './InnerStack';
import { load } from './load';

const PAGES: Pages<LeagueParams> = {
  LeagueLeaders: load('LeagueScreen', () => import('@/progress/ranks/LeagueScreen')),
  LeagueRules: load('LeagueRulesScreen', () => import('@/progress/ranks/LeagueRulesScreen')),
};

export const LeaguePage = () => <InnerStack pages={PAGES} />;
