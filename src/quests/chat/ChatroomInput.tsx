import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { GrowingField } from '@/chat/public/GrowingField';
import { ChatInputPhoto, InputChatImage, useChatPicture } from '@/chat/public/InputChatImage';
import { questChatActions } from '@/chat/public/questChatActions';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { KeepFocus } from '@/platform/keyboard/KeepFocus';
import { watchKeyboard } from '@/platform/keyboard/watchKeyboard';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { Colors } from '@/ui/theme/Colors';
import { Font } from '@/ui/theme/Font';
import { Radius } from '@/ui/theme/Radius';
import { Space } from '@/ui/theme/Space';

const MAX_HEIGHT = 2 * (1.2 * Font.Body2.Size + 2 * Space.S);

interface Props {
  teamId: string;
  canWrite: boolean;
  /** For replies to this message. */
  parentId?: string;
}

/** Where messages and replies are written while the quest runs. */
export const ChatroomInput = ({ canWrite, ...composer }: Props) =>
  canWrite ? (
    <Composer {...composer} />
  ) : (
    <View>
      <OKA.Line />
      <OKA.Space.S />
      <OKA.Text.Desc1 center color="Pebble">
        This chatroom is now closed.
      </OKA.Text.Desc1>
    </View>
  );

function Composer({ teamId, parentId }: Omit<Props, 'canWrite'>) {
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const [picture, setPicture] = useState('');
  const [isFocused, setFocused] = useState(false);
  const [isSending, setSending] = useState(false);
  const { choosePicture, clearPicture } = useChatPicture(picture, (next) => {
    setPicture(next);
    if (next === 'loading') field.current?.focus();
  });
  const { onShowError } = useToasts();
  // Nobody is told who writes a reply.
  const setTyping = (isTyping: boolean) => parentId || questChatActions(teamId).setTyping(isTyping);

  useBackPress(isFocused, () => {
    field.current?.blur();
    return true;
  });
  useEffect(() => watchKeyboard((height) => height === 0 && field.current?.blur()), []);
  useEffect(() => () => questChatActions(teamId).setTyping(false), [teamId]);

  const canSend = !isSending && picture !== 'loading' && (text !== '' || picture !== '');
  const send = async () => {
    if (!canSend) return;
    setSending(true);
    setTyping(false);
    const outcome = await questChatActions(teamId).send({ body: text, imageUrl: picture, parentId });
    setSending(false);
    if (outcome !== 'written') {
      onShowError('Failed to send message');
      return;
    }
    // What was written meanwhile stays.
    setText((written) => (written.startsWith(text) ? written.slice(text.length).trimStart() : written));
    setPicture((chosen) => (chosen === picture ? '' : chosen));
  };

  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <GrowingField
          ref={field}
          value={text}
          placeholder="Send a message"
          maxHeight={MAX_HEIGHT}
          onSend={send}
          onChangeText={(next) => {
            setText(next);
            setTyping(true);
          }}
          onFocus={() => {
            setFocused(true);
            setTyping(true);
          }}
          onBlur={() => {
            setFocused(false);
            setTyping(false);
          }}
        />
      </View>
      {picture !== '' && <ChatInputPhoto pictureUrl={picture} onClear={clearPicture} />}
      {(isFocused || text !== '' || picture !== '') && (
        <KeepFocus style={styles.tools}>
          <InputChatImage disabled={picture !== ''} onPress={choosePicture} />
          <OKA.Svg
            icon="SendButton"
            color={canSend ? 'Carbon' : 'Gravity'}
            aria-label="Send message"
            disabled={!canSend}
            onPress={() => void send()}
          />
        </KeepFocus>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    marginHorizontal: Space.M,
    paddingHorizontal: Space.S,
    paddingVertical: Space.XS,
    gap: Space.XS,
    borderWidth: 1,
    borderColor: Colors.Paper,
    borderRadius: Radius.L,
    backgroundColor: Colors.White,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: Space.L },
  tools: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
