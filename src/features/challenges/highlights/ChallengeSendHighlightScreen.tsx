/*
 * Lets the user write a highlight with text and a picture and sends it to a challenge. Text,
 * picture and the sending flag live together in a draft that is keyed by the challenge. The
 * message is composed from them on each render, and its presence alone decides whether the send
 * button works. After a successful send, the draft is emptied and the page removed, while a
 * failure keeps the draft for another try.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, TextInput } from 'react-native';
import { goBack, removeRoute } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { rememberAccount } from '@/base/session/userGone';
import { useChallengeQuery } from '@/data/challenges/challengeRecord';
import { ChatInputPhoto, InputChatImage, useChatPicture } from '@/features/chat/public/InputChatImage';
import { composeMessage } from '@/features/chat/public/messageText';
import { useDraft } from '@/features/chat/public/useDraft';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { fontFamilies } from '@/theme/fontFamilies';
import { noOutline } from '@/theme/noOutline';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { TapArea } from '@/ui/controls/TapArea';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { SheetBaseStickyHeader } from '@/ui/sheets/SheetBaseStickyHeader';
import { useChallengeUpdate } from './useChallengeUpdate';

const PICTURE = Width.Screen - 2 * Space.M;

export function ChallengeSendHighlightScreen() {
  const { key, params } = useRoute<RouteProp<RootParams, 'ChallengeSendHighlight'>>();
  const { challengeId } = params;
  const { data: challenge } = useChallengeQuery(challengeId);
  const { onChallengeHighlightCreate } = useChallengeUpdate();
  const { onShowError } = useToasts();
  // Each challenge has a draft of its own, so text meant for one doesn't turn up in another.
  const { draft, change, setPicture } = useDraft(`highlight.${challengeId}`);
  // The picture is an empty string for none, "loading" while it is being prepared, or else the
  // address to show.
  const { text, picture, isSending } = draft;
  const { choosePicture, clearPicture } = useChatPicture(picture, setPicture);

  // Undefined while sending, which prevents a second send, and while the picture loads, which
  // prevents sending the text without it.
  const highlight = isSending || picture === 'loading' ? undefined : composeMessage(text, picture);
  const send = async () => {
    if (!highlight) return;
    // Has to be called before the wait, because the function it returns compares the account at
    // that time with the one after it.
    const isSameAccount = rememberAccount();
    // Locks the text field and both buttons until the outcome is known.
    change(() => ({ isSending: true }));
    const outcome = await onChallengeHighlightCreate(challengeId, highlight);
    // If the account has changed during the send, the draft, the page and the toasts are left
    // alone, since they would now concern someone else.
    if (!isSameAccount()) return;
    const isSent = outcome === 'written';
    // Text and picture are cleared only on success. The flag is reset either way, or the form
    // would stay locked after a failure.
    change(() => ({ isSending: false, ...(isSent && { text: '', picture: '' }) }));
    // Removes this very page by its key. Going back instead could close a different page if the
    // user has moved on during the send.
    if (isSent) removeRoute(key);
    else onShowError('Failed to send highlight');
  };

  return (
    <OKA.Page>
      <SheetBaseStickyHeader hasCancel title="New highlight" body={challenge?.name} onCancel={goBack} />
      <KeyboardPage>
        <OKA.Scroll contentContainerStyle={styles.content}>
          <TextInput
            multiline
            value={text}
            editable={!isSending}
            onChangeText={(next) => change(() => ({ text: next }))}
            placeholder="Say something"
            placeholderTextColor={Colors.Pebble}
            aria-label="Highlight"
            style={styles.field}
          />
          {picture !== '' && (
            <ChatInputPhoto
              pictureUrl={picture}
              onClear={clearPicture}
              width={PICTURE}
              height={(PICTURE * 2) / 3}
            />
          )}
        </OKA.Scroll>
        <TapArea onPress={dismissKeyboard} style={styles.bar}>
          <InputChatImage disabled={isSending || picture !== ''} onPress={choosePicture} />
          <OKA.Svg
            icon="SendButton"
            color={highlight ? 'Carbon' : 'Gravity'}
            aria-label="Send highlight"
            disabled={!highlight}
            onPress={send}
          />
        </TapArea>
      </KeyboardPage>
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.M, padding: Space.M },
  field: {
    flexGrow: 1,
    minHeight: 5 * Font.Body1.Line,
    paddingVertical: 0,
    color: Colors.Carbon,
    fontFamily: fontFamilies.body,
    fontSize: Font.Body1.Size,
    lineHeight: Font.Body1.Line,
    textAlignVertical: 'top',
    ...noOutline,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Space.M,
    paddingVertical: Space.S,
  },
});
