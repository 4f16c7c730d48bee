import { useState } from 'react';
import { useSheetTurn } from '@/app/common/useSheetTurn';
import { useMarkUserBadgeSeenMutation, useUnseenUserBadgeQuery } from '@/data/progress/userBadges';
import { UserBadgeSheet } from '@/profiles/public/UserBadgeSheet';
import { OKA } from '@/ui/OKA';

/** Announces a badge of a challenge or a quest; one for each start of the app. */
export function NewUserBadgeSheet() {
  const badge = useUnseenUserBadgeQuery().data?.badge ?? undefined;
  const { mutate: markSeen, isPending } = useMarkUserBadgeSeenMutation();
  const [isWanted, setIsWanted] = useState(true);
  const hasTurn = useSheetTurn(isWanted && badge !== undefined);
  const close = () => {
    if (badge) markSeen(badge.id);
    setIsWanted(false);
  };
  return (
    <UserBadgeSheet isDisableBackdrop badge={badge} modalVisible={hasTurn} setModalVisible={close}>
      <OKA.Button.Primary disabled={isPending} onPress={close}>
        Continue
      </OKA.Button.Primary>
    </UserBadgeSheet>
  );
}
