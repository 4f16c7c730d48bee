import { type RefObject, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { noop } from '@/base/noop';
import { DIM_WIDTH } from '@/base/screen';
import { rememberAccount } from '@/base/session/userGone';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { useDraft } from '@/features/chat/public/useDraft';
import { useStudioPubnub, useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { KeepFocus } from '@/platform/keyboard/KeepFocus';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { DrawerInputField } from './DrawerInputField';
import { EmojiRow } from './EmojiRow';
import { FocusModeButton } from './FocusModeButton';
import type { ChatListRef } from './StudioChatList';
import { StudioGiftMenuButton } from './StudioGiftMenuButton';

interface Props {
  studio: StudioRecord;
  messageList?: RefObject<ChatListRef | null>;
  isFocus?: boolean;
  setIsFocus: (isFocused: boolean) => void;
  isDark?: boolean;
}

/** The input row of the chat: text, emoji, gifts, and recording for the player. */
export function DrawerInputTab({ studio, messageList, isFocus = false, setIsFocus, isDark = false }: Props) {
  const isMine = useStudioIsMine(studio);
  const { draft, change, putBack } = useDraft(`studio.${studio.id}`);
  const { text } = draft;
  const [open, setOpen] = useState<'emojis' | 'gifts'>();
  const { onMessageStudio } = useStudioPubnub();
  const { onPostStudioMessage } = useStudioUpdate();
  const showNewest = () => messageList?.current?.scrollToOffset({ offset: 0, animated: true });

  const send = async () => {
    if (text.trim() === '') return;
    const isSameAccount = rememberAccount();
    change(() => ({ text: '' }));
    try {
      const sending = onMessageStudio(text, studio.id);
      showNewest();
      await sending;
      // Only now, since a text that is put back will be sent again.
      void onPostStudioMessage(studio.id, 'message', text);
    } catch {
      if (isSameAccount()) putBack(text);
    }
  };
  const sendEmoji = async (emoji: string) => {
    const sending = onMessageStudio(emoji, studio.id);
    showNewest();
    await sending.then(() => void onPostStudioMessage(studio.id, 'reaction', emoji), noop);
  };

  const toggleGifts = useCallback(() => setOpen((shown) => (shown === 'gifts' ? undefined : 'gifts')), []);
  const hasEmojis = open === 'emojis';
  const hasGifts = open === 'gifts';
  const canSend = isFocus && text !== '';
  return (
    <>
      <View style={styles.row}>
        {studio.isFocus && isMine ? (
          <FocusModeButton studio={studio} />
        ) : hasEmojis ? (
          <EmojiRow isDark={isDark} onSubmit={sendEmoji} onClose={() => setOpen(undefined)} />
        ) : hasGifts ? null : (
          <DrawerInputField
            inputMessage={text}
            setInputMessage={(next) => change(() => ({ text: next }))}
            isFocus={isFocus}
            setIsFocus={setIsFocus}
            isDark={isDark}
            width={studio.isDemo && !canSend ? DIM_WIDTH - 2 * Space.M : undefined}
            onPressShowEmojis={() => setOpen('emojis')}
            onSubmit={send}
          />
        )}
        {canSend && (
          <KeepFocus>
            <OKA.Svg icon="SendButton" color="Paper" aria-label="Send message" onPress={send} />
          </KeepFocus>
        )}
        {!isFocus && isMine && !hasEmojis && !studio.isDemo && (
          <PlainPressable
            aria-label="Record"
            onPress={() => goTo('StudioRecord', { studioId: studio.id })}
            style={styles.record}
          >
            <OKA.Svg icon="Record" color="Ruby" />
            <OKA.Text.Overline color="Gravity">Record</OKA.Text.Overline>
          </PlainPressable>
        )}
        {!isMine && !hasEmojis && (
          <StudioGiftMenuButton
            studioId={studio.id}
            isDark={isDark}
            isOpen={hasGifts}
            onPress={toggleGifts}
          />
        )}
      </View>
      {!isMine && <OKA.Space.L />}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: Space.XS,
    paddingHorizontal: Space.M,
    paddingTop: Space.XS,
  },
  record: { alignItems: 'center' },
});
