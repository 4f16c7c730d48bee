/*
 * Simulates a long chat in memory: a list of messages, newest first, above a composer. Both ends
 * of the same array grow: reaching the end of the list appends an older page after a delay, while
 * sending or being written to puts a message in front. Ids are consecutive numbers kept as
 * strings, and each new id is worked out from the message at the end that grows. The list is
 * inverted, so the front of the array is shown at the bottom, next to the input.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { KeepFocus } from '@/platform/keyboard/KeepFocus';
import { Colors } from '@/theme/Colors';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { InputLine } from '@/ui/fields/InputLine';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { LayoutList } from '@/ui/lists/LayoutList';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { OKAButton } from '../OKAButton';
import { OKASpacer } from '../OKASpacer';
import { OKAText } from '../OKAText';
import { type KitSectionProps, LONG_TEXT } from './Sample';

/**
 * An `id` has to stay numeric text, because `readOlder` and `add` turn it back into a number to
 * find the next one. Without `pictureHeight` a row is text only, and `getItemType` keeps the two
 * kinds apart so that the list recycles rows of the same shape.
 */
interface Message {
  id: string;
  text: string;
  pictureHeight?: number;
}

const PAGE = 50;
/**
 * Serves as both the newest number and the size of the first page, so the chat starts with
 * messages 1000 down to 1.
 */
const FIRST = 1000;

/** Older messages have lower numbers; every seventh has a picture. */
const makePage = (newest: number, size: number): Message[] =>
  Array.from({ length: size }, (_, index) => {
    // Counts down from `newest`: with 1000 and a size of 50, the page runs from 1000 to 951.
    const number = newest - index;
    // Older pages go below zero, hence `Math.abs`: a negative remainder would make `slice` count
    // from the end of the text and shrink a picture below 80. Message 994 is a multiple of 7, and
    // 12922 % 160 is 122, so its picture is 202 high.
    return {
      id: `${number}`,
      text: `Message ${number}. ${LONG_TEXT.slice(0, Math.abs(number * 37) % 100)}`,
      pictureHeight: number % 7 === 0 ? 80 + (Math.abs(number * 13) % 160) : undefined,
    };
  });

/** A very long chat, to try uneven rows, pictures, older pages, new messages and the keyboard. */
export function KitChat({ isDark }: KitSectionProps) {
  const list = useRef<FlashListRef<Message>>(null);
  // The initialiser is a function so that the thousand messages are built once, not on each
  // render.
  const [messages, setMessages] = useState(() => makePage(FIRST, FIRST));
  const [text, setText] = useState('');
  // A ref takes effect at once and without a render, so a second call from the same render already
  // sees it.
  const isReading = useRef(false);

  const readOlder = () => {
    // `onEndReached` can fire again while a page is on its way, which would append further pages.
    if (isReading.current) return;
    isReading.current = true;
    setTimeout(() => {
      isReading.current = false;
      // Continues from the last message known when the timer fires: after message 1 come 0 to -49.
      setMessages((known) => [...known, ...makePage(Number(known.at(-1)?.id) - 1, PAGE)]);
    }, 500);
  };
  const add = (message: string) => {
    // Reads the front message inside the updater, because a delayed call may run after others were
    // added. Counting from an older array could repeat an id, which is also the row's key.
    setMessages((known) => [{ id: `${Number(known[0]?.id) + 1}`, text: message }, ...known]);
  };
  const send = () => {
    if (!text) return;
    add(text);
    setText('');
    // Offset zero of an inverted list is its bottom edge, where the sent message appears.
    list.current?.scrollToTop({ animated: true });
  };

  return (
    <View style={styles.page}>
      <View style={styles.buttons}>
        <OKAButton.Tertiary
          isTiny
          isDark={isDark}
          onPress={() => list.current?.scrollToIndex({ index: messages.length - 500, animated: true })}
        >
          To message 500
        </OKAButton.Tertiary>
        <OKAButton.Tertiary
          isTiny
          isDark={isDark}
          onPress={() => setTimeout(() => add('Are you there?'), 1000)}
        >
          Be written to
        </OKAButton.Tertiary>
      </View>
      <KeyboardPage inverted>
        <LayoutList
          ref={list}
          inverted
          data={messages}
          keyExtractor={({ id }) => id}
          getItemType={({ pictureHeight }) => (pictureHeight ? 'picture' : 'text')}
          ItemSeparatorComponent={OKASpacer.XS}
          onEndReached={readOlder}
          width="100%"
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => (
            <View testID="message" style={[styles.message, isDark && styles.dark]}>
              {item.pictureHeight && (
                <ImageBasic
                  cover
                  asset={{ uri: IMG_SYSTEM.Redacted }}
                  width={200}
                  height={item.pictureHeight}
                />
              )}
              <OKAText.Body2 white={isDark}>{item.text}</OKAText.Body2>
            </View>
          )}
        />
        <View style={styles.composer}>
          <View style={styles.field}>
            <InputLine placeholder="Message" value={text} onChangeText={setText} isDark={isDark} />
          </View>
          <KeepFocus>
            <ImageSvg
              icon="SendButton"
              aria-label="Send"
              color={isDark ? 'Paper' : 'Carbon'}
              onPress={send}
            />
          </KeepFocus>
        </View>
      </KeyboardPage>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  buttons: { flexDirection: 'row', gap: Space.S, paddingHorizontal: Space.M, paddingBottom: Space.XS },
  message: {
    alignSelf: 'flex-start',
    maxWidth: 300,
    marginHorizontal: Space.M,
    padding: Space.S,
    gap: Space.XS,
    borderRadius: Radius.Default,
    backgroundColor: Colors.Paper,
  },
  dark: { backgroundColor: Colors.CosmicHaze },
  composer: { flexDirection: 'row', alignItems: 'center', gap: Space.XS, padding: Space.S },
  field: { flex: 1 },
});
