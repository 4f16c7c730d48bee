import { URL_RULES } from '@/base/pages';
import { IMG_CHALLENGE } from '@/theme/pictures';
import { RulesPage } from '@/ui/layout/RulesPage';
import { handleHref } from '@/ui/texts/handleHref';

const paragraphs = (...texts: string[]) => texts.join('\n\n');

export const ChallengeGuideScreen = () => (
  <RulesPage
    pictureUrl={IMG_CHALLENGE.ChallengeFlags}
    title="Challenge rules"
    rules={[
      {
        icon: 'LightningOutline',
        title: 'Earn XP in studios',
        body: 'Practice in public studios or join public studios as a listener to earn XP, which also gets counted towards the collective Challenge goal. ',
      },
      {
        icon: 'Gift',
        title: 'Get challenge rewards',
        body: paragraphs(
          'All participants receive the purple Challenge badge.',
          'Your total XP earned from public studios (any instruments played and listening) amount dictates which reward you get: 2500–3999XP (Bronze treasure chest), 4000–5999XP: (Silver treasure chest), 6000XP+: Gold treasure chest',
        ),
      },
      {
        icon: 'Medal',
        title: 'Rank up in the leaderboards',
        body: paragraphs(
          'To add a little motivational competition to the Challenge, we have a leaderboard for each instrument category, as well as one for Listening (for players listening in public studios) and for General (for players whose instruments are not yet represented on Virel or other miscellaneous studios).',
          'If you play multiple instruments, you can compete on multiple leaderboards—just make sure to select the right instrument before you open the studio. XP earned in the studio will only count towards the leaderboard of the instrument selected for it.',
          'The top 10 of each leaderboard earn the special gold edition of the Challenge badge.',
        ),
      },
      {
        icon: 'Handshake',
        title: 'Respect the game',
        body: 'Play fair and be respectful to your fellow competitors. Only studios where you are actively playing an instrument should count towards the XP—practice, rehearsals, taking lessons (if your teacher agrees). Teaching a music class does not count towards Challenge XP and can be reported. ',
        footer: 'Learn more in the FAQ',
        onPressFooter: () => handleHref(URL_RULES),
      },
    ]}
  />
);
