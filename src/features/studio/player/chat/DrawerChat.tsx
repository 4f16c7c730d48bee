import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { DrawerInputTab } from './DrawerInputTab';
import { type ChatListRef, StudioChatList } from './StudioChatList';

interface Props {
  studio: StudioRecord;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

export function DrawerChat({ studio, isOpen, setIsOpen }: Props) {
  const list = useRef<ChatListRef>(null);
  const [isFocus, setIsFocus] = useState(false);
  useEffect(() => {
    if (isOpen) return;
    setIsFocus(false);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isOpen]);
  const open = useCallback(() => setIsOpen(true), [setIsOpen]);
  const focus = (isFocused: boolean) => {
    if (isFocused) open();
    setIsFocus(isFocused);
  };
  return (
    <View style={styles.column}>
      <View style={styles.list}>
        <StudioChatList ref={list} studio={studio} canLike onPressItem={open} />
      </View>
      {studio.isFocus && <DrawerFocusLabel name={studio.author?.name ?? ''} isDark={!isOpen} />}
      <DrawerInputTab
        studio={studio}
        messageList={list}
        isDark={!isOpen}
        isFocus={isFocus}
        setIsFocus={focus}
      />
    </View>
  );
}

const DrawerFocusLabel = ({ name, isDark }: { name: string; isDark: boolean }) => (
  <View style={styles.focus}>
    <OKA.Svg
      icon="Moon"
      xs
      circle
      color={isDark ? 'Stone' : 'Pebble'}
      backgroundColor={isDark ? 'Cosmic' : 'CosmicHaze'}
    />
    <OKA.Text.Desc1 color="Gravity">{`${name || 'The player'} is focused`}</OKA.Text.Desc1>
  </View>
);

const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'flex-end' },
  list: { flex: 1 },
  focus: { flexDirection: 'row', alignItems: 'center', gap: Space.XS, paddingHorizontal: Space.M },
});
