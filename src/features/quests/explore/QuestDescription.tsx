/*
 * Shows a quest's name, description and facts as one centred block. The props that aren't used for
 * the texts are passed on to QuestFacts, so callers can spread a whole quest into it.
 */
import { OKA } from '@/ui/OKA';
import { QuestFacts } from './QuestFacts';

interface Props {
  questName: string;
  questDescription: string;
  minMembers: number;
  maxMembers: number;
  questDurationMinutes: number;
  /** Darker text, for the quest's own page. */
  isDark?: boolean;
}

export const QuestDescription = ({ questName, questDescription, isDark, ...facts }: Props) => (
  <OKA.Flex full align>
    <OKA.Text.H2 center>{questName}</OKA.Text.H2>
    <OKA.Space.XS />
    <OKA.Text.Body2 center color={isDark ? 'Carbon' : 'Stone'}>
      {questDescription}
    </OKA.Text.Body2>
    <OKA.Space.S />
    <QuestFacts center {...facts} />
  </OKA.Flex>
);
