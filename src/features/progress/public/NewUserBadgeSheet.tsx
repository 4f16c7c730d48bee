import { useState } from 'react';
import { useSheetTurn } from '@/common/useSheetTurn';
import { useMarkUserBadgeSeenMutation, useUnseenUserBadgeQuery } from '@/data/progress/userBadges';
import { OKA } from '@/ui/OKA';
import { UserBadgeSheet } from './UserBadgeSheet';

/** Announces a badge of a challenge or a quest, one per start of the app. */
export function NewUserBadgeSheet() {
  const unseen = useUnseenUserBadgeQuery().data?.badge ?? undefined;
  const { mutate: markSeen } = useMarkUserBadgeSeenMutation();
  // The next unseen badge may arrive while the sheet of this one is still closing.
  const [seen, setSeen] = useState<typeof unseen>();
  const hasTurn = useSheetTurn(!seen && unseen !== undefined);
  const close = () => {
    if (seen || !unseen) return;
    markSeen(unseen.id);
    setSeen(unseen);
  };
  return (
    <UserBadgeSheet isDisableBackdrop badge={seen ?? unseen} modalVisible={hasTurn} setModalVisible={close}>
      <OKA.Button.Primary disabled={seen !== undefined} onPress={close}>
        Continue
      </OKA.Button.Primary>
    </UserBadgeSheet>
  );
}
