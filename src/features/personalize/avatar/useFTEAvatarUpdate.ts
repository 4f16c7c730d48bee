import { useState } from 'react';
import { closePage, removeRoute, routeKeyOf } from '@/base/navigation/navigate';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { FTE_AVATAR } from '@/features/personalize/public/FTE_AVATAR';
import { useBackPress } from '@/platform/backButton/useBackPress';

/** Guides new users through their first avatar: a greeting, the editor without a way out, and a last page. */
export function useFTEAvatarUpdate() {
  const isFTEAvatar = !useMe().me.earnedItems.includes(FTE_AVATAR);
  const { onEarnItem } = useUserUpdate();
  const [showFTEStart, setFTEStart] = useState(isFTEAvatar);
  const [showFTEComplete, setFTEComplete] = useState(false);

  // The lobby beneath would open the editor again at once, so both close.
  useBackPress(isFTEAvatar, () => {
    const lobby = routeKeyOf('Personalize');
    if (lobby) removeRoute(lobby);
    closePage();
    return true;
  });

  return {
    isFTEAvatar,
    showFTEStart,
    showFTEComplete,
    handleCompleteFTEStart: () => setFTEStart(false),
    async handleAvatarFTEUpdate() {
      const outcome = await onEarnItem(FTE_AVATAR);
      if (outcome !== 'failed') setFTEComplete(true);
      return outcome;
    },
    handleCompleteFTEComplete: closePage,
  };
}
