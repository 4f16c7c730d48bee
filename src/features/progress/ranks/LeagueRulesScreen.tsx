import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { URL_RULES } from '@/base/pages';
import { refetchCurrentUser } from '@/data/users/currentUser';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { IMG_LEVEL } from '@/theme/pictures';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { RulesPage } from '@/ui/layout/RulesPage';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';

export function LeagueRulesScreen() {
  const queryClient = useQueryClient();
  const { isOptOutLeague, setId } = useMe().me;
  const { onUpdateOptOut } = useUserUpdate();
  const { onShowError } = useToasts();
  const [isAsking, setAsking] = useState(false);
  const { isRunning, run } = useSingleTask();
  useEffect(() => void refetchCurrentUser(queryClient), [queryClient]);

  const change = async (isOptOut: boolean) => {
    const outcome = await onUpdateOptOut(isOptOut);
    if (outcome === 'failed') {
      onShowError('Unable to change Zen mode');
      return;
    }
    setAsking(false);
    // The backend has also removed the user from this week's set.
    void refetchCurrentUser(queryClient);
  };
  return (
    <RulesPage
      pictureUrl={IMG_LEVEL.LeagueIntro}
      title="League Rules"
      rules={[
        {
          icon: 'LightningOutline',
          title: 'Earn XP to rank each week',
          body: 'Practice in public and private studios, or join other studios to earn XP and rank in your league each week. ',
        },
        {
          icon: 'Gem',
          title: 'Reach the next league',
          body: 'Be in the top section of the leaderboard each week to advance to the next league. If you’re at the bottom or don’t practice, you’ll be demoted. ',
        },
        {
          icon: 'Timer',
          title: 'When do leagues start?',
          body: 'Each weekly league starts Sundays at 12:00 am UTC. ',
        },
        {
          icon: 'Handshake',
          title: 'Respect the game',
          body: 'Play fair and be respectful to your fellow competitors. ',
          footer: 'Learn more',
          onPressFooter: () => handleHref(URL_RULES),
        },
      ]}
    >
      <OKA.Box full backgroundColor="Breeze" padding="L">
        <OKA.Bool
          grow
          isOnPaper
          label="Zen mode"
          footer="Enable zen mode to take a break from Leagues."
          value={isOptOutLeague}
          disabled={isRunning}
          onValueChange={() => (isOptOutLeague ? void run(() => change(false)) : setAsking(true))}
        />
      </OKA.Box>
      <OKA.Sheet.Info
        modalVisible={isAsking}
        setModalVisible={setAsking}
        title="Are you sure?"
        body={
          setId
            ? "Since you have already started this week's league, enabling Zen mode will reset your current league score. At the end of the week, you will be demoted one league down at which point your league will be on pause. Opt back in at any time."
            : "Since you have not started this week's league, enabling Zen mode will put your current league on pause. Opt back in at any time."
        }
        numberOfLines={8}
        isLoading={isRunning}
        buttonText="Never mind"
        onPress={() => setAsking(false)}
        buttonTextSecondary="Enable Zen mode"
        onPressSecondary={() => run(() => change(true))}
      />
    </RulesPage>
  );
}
