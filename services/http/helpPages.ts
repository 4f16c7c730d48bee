import { deletionPage } from '../auth/accountPages';
import type { GetHandler } from './Call';
import { htmlPage } from './html';

/** These pages only stand in for those on a hosted app's web site. */
const TITLES: Readonly<Partial<Record<string, string>>> = {
  terms: 'Terms of service and privacy policy',
  faq: 'Questions and answers',
  'report-a-problem': 'Report a problem',
  guidelines: 'Community guidelines',
  'release-notes': 'Release notes',
  appeal: 'Appeal a decision',
  nominate: 'Nominate somebody',
  vote: 'Vote for the next instrument',
  rules: 'Rules',
};

export const helpPages: GetHandler = ({ rest }) => {
  if (rest === 'delete-account') return deletionPage;
  const title = Object.hasOwn(TITLES, rest) && TITLES[rest];
  return title ? htmlPage(title, '<p>This page belongs to the web site of the hosted app.</p>') : null;
};
