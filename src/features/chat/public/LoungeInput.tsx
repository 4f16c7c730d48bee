import { type RefObject, useState } from 'react';
import type { WriteOutcome } from '@/base/dbUpdate';
import type { LoungeMessageType } from '@/data/contract/HighlightRecord';
import type { TypingSignal } from '@/data/groups/contract/GroupMessage';
import { useAuthStore } from '@/data/users/useAuthStore';
import { useTypingSignal } from '@/features/chat/message/useTypingSignal';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { ComposerBox } from './ComposerBox';
import { composeMessage } from './messageText';

/** Gives the list time to render the new message. */
const SCROLL_MS = 50;

interface Props {
  /** Sends a message; anything but "written" counts as failed, and `error` is shown as it is. */
  onSubmit: (
    body: string,
    messageType: LoungeMessageType,
    isHighlight: boolean,
  ) => Promise<WriteOutcome | { error: string }>;
  /** Without it, others aren't told that the user is typing. */
  submitTypingState?: (state: TypingSignal['messageType']) => void;
  isFocus: boolean;
  setIsFocus: (isFocused: boolean) => void;
  /** Offers to mark the message as a highlight. */
  hasHighlight?: boolean;
  /** Called when the highlight switch is pressed and its explanation hasn't been seen yet. */
  onPressHighlight?: () => void;
  /** Scrolled to its newest end after sending. */
  messageList?: RefObject<{ scrollToTop(options: { animated: boolean }): void } | null>;
  placeholder?: string;
}

/** The composer of messages, replies and comments. */
export function LoungeInput({
  onSubmit,
  submitTypingState,
  isFocus,
  setIsFocus,
  hasHighlight,
  onPressHighlight,
  messageList,
  placeholder,
}: Props) {
  const [text, setText] = useState('');
  const [picture, setPicture] = useState('');
  const [isHighlight, setIsHighlight] = useState(false);
  const { noteTyping, stopTyping } = useTypingSignal(submitTypingState);
  const hasSeenHighlights = useAuthStore(({ onboardState }) => onboardState.highlights);
  const { onShowError } = useToasts();

  const message = picture === 'loading' ? undefined : composeMessage(text.trim(), picture);
  const send = async () => {
    if (!message) return;
    setText('');
    setPicture('');
    setIsHighlight(false);
    stopTyping();
    setTimeout(() => messageList?.current?.scrollToTop({ animated: true }), SCROLL_MS);
    const outcome = await onSubmit(message.body, message.messageType, isHighlight);
    if (outcome === 'written') return;
    // Keeps what the user has typed meanwhile.
    setText((written) => [text, written].filter(Boolean).join(' '));
    setPicture((chosen) => chosen || picture);
    setIsHighlight((isMarked) => isMarked || isHighlight);
    onShowError(typeof outcome === 'object' ? outcome.error : 'Failed to send message');
  };

  return (
    <ComposerBox
      text={text}
      onChangeText={(next) => {
        setText(next);
        noteTyping();
      }}
      picture={picture}
      setPicture={setPicture}
      isFocused={isFocus}
      setFocused={(isFocused) => {
        if (!isFocused) stopTyping();
        setIsFocus(isFocused);
      }}
      canSend={message !== undefined}
      onSend={() => void send()}
      placeholder={placeholder}
      borderColor={isHighlight ? 'Ocean' : 'Paper'}
    >
      {hasHighlight && (
        <OKA.Svg
          icon="Sparkle"
          color={isHighlight ? 'Ocean' : 'Carbon'}
          role="switch"
          aria-checked={isHighlight}
          aria-label="Highlight"
          onPress={() => {
            setIsHighlight(!isHighlight);
            if (!hasSeenHighlights) onPressHighlight?.();
          }}
        />
      )}
    </ComposerBox>
  );
}
