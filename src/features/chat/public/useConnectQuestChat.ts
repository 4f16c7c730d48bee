import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { usePubNub } from '@/common/VirelPubNubProvider';
import { useMe } from '@/data/users/MeContext';
import { openQuestChat } from '@/features/chat/questChat/QuestChat';

/** Keeps a team's chat open while the screen is mounted, even when covered. */
export function useConnectQuestChat(teamId: string): void {
  const queryClient = useQueryClient();
  const messaging = usePubNub();
  const { uid } = useMe().me;
  useEffect(
    () => openQuestChat(teamId, { uid, queryClient, messaging }),
    [teamId, uid, queryClient, messaging],
  );
}
