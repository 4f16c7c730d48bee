import { type ComponentProps, useState } from 'react';
import { useOnboardLocal } from '@/common/useOnboardLocal';
import { getGroupChannel, useHighlightUpdate } from '@/data/groups/groupMessages';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { LoungeInput } from '@/features/chat/public/LoungeInput';
import { useLoungePubnub } from '@/features/chat/public/useLoungePubnub';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { HighlightsIntroduction } from './HighlightsIntroduction';

type InputProps = ComponentProps<typeof LoungeInput>;

interface Props extends Pick<InputProps, 'isFocus' | 'setIsFocus' | 'messageList'> {
  groupId: string;
  /** Only admins may send highlights. */
  isAdmin: boolean;
  onSend: () => void;
}

export function LoungeSendMessage({ groupId, isAdmin, onSend, ...input }: Props) {
  const channel = getGroupChannel(groupId);
  const { onboardGroupState } = useMe().me;
  const { onUpdateStored } = useUserUpdate();
  const { onMessageSubmit, onSubmitTypingState } = useLoungePubnub();
  const { onHighlightCreate } = useHighlightUpdate(groupId);
  const { onSetOnboardState } = useOnboardLocal();
  const [isIntroduced, setIntroduced] = useState(false);

  const send: InputProps['onSubmit'] = (body, messageType, isHighlight) => {
    onSend();
    return onMessageSubmit(body, channel, messageType, isHighlight, () => {
      if (isHighlight) onHighlightCreate();
      // Only the user's very first message counts.
      if (onboardGroupState === 0) {
        void onUpdateStored('onboardGroupState', (first) => first || (isHighlight ? 2 : 1));
      }
    });
  };

  return (
    <>
      <LoungeInput
        {...input}
        conversation={channel}
        hasHighlight={isAdmin}
        onPressHighlight={() => {
          if (onboardGroupState >= 2) return;
          dismissKeyboard();
          setIntroduced(true);
        }}
        submitTypingState={(state) => onSubmitTypingState(channel, state)}
        onSubmit={send}
      />
      <HighlightsIntroduction
        isOpen={isIntroduced}
        onClose={(isUnderstood) => {
          if (isUnderstood) void onSetOnboardState('highlights');
          setIntroduced(false);
        }}
      />
    </>
  );
}
