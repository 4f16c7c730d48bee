/*
 * Shows a sheet with promises that must all be accepted before the user can go on to a quest. The
 * caller controls whether the sheet is open and what the final button does, while the content
 * keeps track of the accepted promises itself. Each press on a row adds its title, and the button
 * works once the number of titles equals the number of promises.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SHEET_HEIGHT } from '@/base/screen';
import { Colors } from '@/theme/Colors';
import { IMG_QUESTS } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { BaseSheet } from '@/ui/sheets/BaseSheet';

/**
 * The titles double as React keys and as the record of what was accepted, so they must differ. Two
 * equal titles would be ticked together, and the count could then not reach the length of the
 * list.
 */
const PLEDGES = [
  {
    title: 'Teamwork',
    text: 'I will collaborate with my teammates and do my best to contribute my fair share to our collective goals.',
  },
  { title: 'Respect', text: 'I will treat everyone with kindness and civility.' },
  {
    title: 'Fair Play',
    text: 'I will play honestly without using exploits, cheats, or any unfair advantages.',
  },
  {
    title: 'Accountability',
    text: 'I understand that breaking any of these rules may result in removal from the quest, loss of quest bounty, and restrictions on joining future team quests and challenges.',
  },
] as const;

interface PledgeProps {
  onPressJoin: PressHandler;
}

interface SheetProps extends PledgeProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

/** The promises that a user accepts before each quest. */
export const QuestPledgeBottomSheet = ({ isOpen, setIsOpen, ...pledge }: SheetProps) => (
  <BaseSheet
    isDisableDrag
    visible={isOpen}
    onBack={() => setIsOpen(false)}
    backdropOpacity={0.5}
    label="Pledge of Honor"
    style={styles.panel}
  >
    <Pledge {...pledge} />
  </BaseSheet>
);

/**
 * The accepted titles live inside the sheet's content rather than next to isOpen, so they last as
 * long as BaseSheet keeps its children mounted.
 */
function Pledge({ onPressJoin }: PledgeProps) {
  const [accepted, setAccepted] = useState<readonly string[]>([]);
  const page = useRef<ScrollView>(null);
  // Promises can be accepted but not taken back. After Teamwork and Respect the count is 2 of 4,
  // and pressing Teamwork again leaves it at 2, because the set drops the duplicate.
  const accept = (title: string) => {
    // Computed as a local value because accepted keeps its old content until the next render, and
    // the check below needs the new count.
    const next = [...new Set([...accepted, title])];
    setAccepted(next);
    // On a small phone, the button that now works is below the edge.
    if (next.length === PLEDGES.length) page.current?.scrollToEnd();
  };
  return (
    <ScrollView
      ref={page}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <OKA.Image asset={{ uri: IMG_QUESTS.QuestPledge }} width={Width.ImageXXL} height={Width.ImageXXL} />
      <OKA.Text.H2 center>Pledge of Honor</OKA.Text.H2>
      <OKA.Text.Body1 center>
        Before you begin your quest, please read and accept these promises to be a good Virel citizen.
      </OKA.Text.Body1>
      {PLEDGES.map(({ title, text }) => (
        <PledgeRow
          key={title}
          text={`${title}: ${text}`}
          isAccepted={accepted.includes(title)}
          onPress={() => accept(title)}
        />
      ))}
      <OKA.Space.XS />
      <OKA.Button.Primary disabled={accepted.length < PLEDGES.length} onPress={onPressJoin}>
        Accept and begin
      </OKA.Button.Primary>
    </ScrollView>
  );
}

interface RowProps {
  text: string;
  isAccepted: boolean;
  onPress: () => void;
}

/**
 * The checkmark is drawn in a transparent colour until the promise is accepted, rather than left
 * out, so the box keeps its size and the text doesn't shift.
 */
const PledgeRow = ({ text, isAccepted, onPress }: RowProps) => (
  <PlainPressable
    role="checkbox"
    aria-checked={isAccepted}
    aria-label={text}
    onPress={onPress}
    style={styles.row}
  >
    <View style={styles.box}>
      <OKA.Svg icon="Checkmark_S" small color={isAccepted ? 'Carbon' : 'Transparent'} />
    </View>
    <OKA.Text.Body2 shrink>{text}</OKA.Text.Body2>
  </PlainPressable>
);

/**
 * The height limit keeps a long pledge within the sheet and makes the ScrollView inside it scroll.
 * Hiding the overflow clips the content to the rounded top corners.
 */
const styles = StyleSheet.create({
  panel: {
    maxHeight: SHEET_HEIGHT,
    overflow: 'hidden',
    borderTopLeftRadius: Radius.M,
    borderTopRightRadius: Radius.M,
  },
  content: { alignItems: 'center', gap: Space.M, paddingTop: Space.L, paddingHorizontal: Space.L },
  row: { flexDirection: 'row', alignSelf: 'stretch', gap: Space.S },
  box: {
    alignSelf: 'flex-start',
    borderWidth: 1,
    borderColor: Colors.Pebble,
    borderRadius: Radius.XS,
  },
});
