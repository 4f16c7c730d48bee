import { useCallback, useEffect, useRef } from 'react';
import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import { useChatContext } from '@/features/studio/engine/public/useChatContext';
import { useStudioPubnub } from '@/features/studio/engine/public/useStudioPubnub';
import { useToasts } from '@/ui/notices/useToasts';
import { useActionMenuScreen } from '@/ui/sheets/useActionMenuScreen';

/** The menu of a message, which stays highlighted while the menu is open. */
export function useMessageMenu(studioId: string): (event: StudioEvent) => void {
  const { focusedMessage } = useChatContext();
  const { onCreateMessageAction } = useStudioPubnub();
  const { onShowToast, onShowError } = useToasts();
  const held = useRef<StudioEvent>(undefined);

  const report = async () => {
    const event = held.current;
    if (!event) return;
    const isDone = await onCreateMessageAction({ event, studioId, actionValue: 'remove' });
    if (isDone) onShowToast('Message flagged', true);
    else onShowError('Unable to flag the message. Please try again.', true);
  };
  const { openActionMenu } = useActionMenuScreen({
    isDark: true,
    buttons: [{ icon: 'Flag', text: 'Report Message', onPress: () => void report() }],
    onPop: () => focusedMessage.set(undefined),
  });
  const open = useRef(openActionMenu);
  useEffect(() => {
    open.current = openActionMenu;
  });

  return useCallback(
    (event) => {
      held.current = event;
      focusedMessage.set(event);
      open.current();
    },
    [focusedMessage],
  );
}
