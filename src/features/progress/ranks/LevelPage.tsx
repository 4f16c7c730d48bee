import { URL_FAQ_XP } from '@/base/pages';
import { IMG_LEVEL } from '@/theme/pictures';
import { RulesPage } from '@/ui/layout/RulesPage';
import { handleHref } from '@/ui/texts/handleHref';

export const LevelPage = () => (
  <RulesPage
    pictureUrl={IMG_LEVEL.LevelLightning}
    title="XP and levels"
    rules={[
      {
        icon: 'MusicNote',
        title: 'Earn XP with studios',
        body: 'Open studios, join studios, and participate in challenges to earn XP. Want to learn more about the numbers?',
        footer: 'Visit our XP FAQ',
        onPressFooter: () => handleHref(URL_FAQ_XP),
      },
      {
        icon: 'LockOpen',
        title: 'Unlock items',
        body: 'Earning XP can unlock special items and customization options.  ',
      },
      {
        icon: 'Star',
        title: 'Level up',
        body: 'See your progress and unlock new features while earning XP and leveling up.  ',
      },
    ]}
  />
);
