/*
 * Draws the cards for studios in the various lists of a user's activity. `Weekly`, `Time` and
 * `Visited` differ in the texts they choose and in how they word the time, and all three hand over
 * to `StudioCard`, which decides whether the studio can be opened. Records that stand for a saved
 * streak are turned into the `Freeze` card there, so the lists needn't filter them. `Empty` is
 * independent of any record.
 */
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { DeveloperModeOnly } from '@/common/DeveloperModeContext';
import type { ListenedStudioRecord, PlayedStudioRecord } from '@/data/progress/contract/practiceLog';
import { toInstrument } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { StudioActivityReaction } from '@/features/activity/public/StudioActivityReaction';
import {
  getPlayedTexts,
  getTimeTexts,
  getVisitedTexts,
  type StudioTexts,
} from '@/features/progress/log/studioTexts';
import { formatDateUTC, formatGroupTime, formatUTCTimeMedian } from '@/format/dates';
import { getTimeForUserInMillis, type TimeOwner } from '@/format/timeZones';
import { Colors, GradientColors } from '@/theme/Colors';
import { IMG_INVENTORY } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { TapArea } from '@/ui/controls/TapArea';
import { useTimeText } from '@/ui/dates/useTimeText';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { getSpokenName } from '@/ui/people/UserName';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';
import { RadialGradientBorder } from '@/ui/pictures/RadialGradientBorder';
import { NAME_LINES } from '@/ui/texts/NAME_LINES';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';

interface PlayedProps {
  studio: PlayedStudioRecord;
}

interface WeeklyProps extends PlayedProps {
  /** The owner of the log, in whose time zone the times are shown. */
  owner: TimeOwner;
  /**
   * Makes the card pressable even if its studio can't be opened.
   */
  onPress?: () => void;
  /** Shows the time of day instead of the date. */
  showTime?: boolean;
}

function Weekly({ studio, owner, onPress, showTime }: WeeklyProps) {
  const { me } = useMe();
  // The owner's time zone is applied here, which is why both formatters below work in UTC. One
  // that used the device's zone would shift the time a second time.
  const time = getTimeForUserInMillis(studio.timeCreated.getTime(), owner, studio.timeZone);
  const label = showTime ? formatUTCTimeMedian(new Date(time)) : formatDateUTC(time);
  return (
    <StudioCard studio={studio} texts={getPlayedTexts(studio, me.name)} label={label} onPress={onPress} />
  );
}

function Time({ studio }: PlayedProps) {
  const { me } = useMe();
  // The label is worded relative to `now`, which the hook supplies, so the text can follow the
  // clock without a timer here.
  const label = useTimeText((now) => formatGroupTime(studio.timeCreated, now));
  return <StudioCard studio={studio} texts={getTimeTexts(studio, me.name)} label={label} />;
}

function Visited({ studio }: { studio: ListenedStudioRecord }) {
  const label = useTimeText((now) => formatGroupTime(studio.timeCreated, now));
  return <StudioCard studio={studio} texts={getVisitedTexts(studio)} label={label} />;
}

const Freeze = () => (
  <View style={styles.card}>
    <OKA.Image asset={{ uri: IMG_INVENTORY.ItemStreakFreeze }} width={Width.ImageS} height={Width.ImageS} />
    <View style={styles.texts}>
      <OKA.Text.H5>Streak freeze</OKA.Text.H5>
      <OKA.Text.Desc1 color="Pebble">This day won't break your streak</OKA.Text.Desc1>
    </View>
  </View>
);

/** Replaces the studios of a week without any. */
const Empty = ({
  title,
  buttonText,
  onPress,
}: {
  title: string;
  buttonText: string;
  /**
   * Used for the card and for the button in it, so a tap anywhere on the card does the same.
   */
  onPress: () => void;
}) => (
  <TapArea onPress={onPress} style={styles.card}>
    <View style={styles.texts}>
      <OKA.Text.Body2 color="Pebble">{title}</OKA.Text.Body2>
    </View>
    <OKA.Button.Primary isSmall onPress={onPress}>
      {buttonText}
    </OKA.Button.Primary>
  </TapArea>
);

/**
 * Lists pick a variant by name, as in `StudioListItem.Weekly`. `StudioCard` isn't exported, so a
 * new kind of list needs a variant here.
 */
export const StudioListItem = { Weekly, Time, Visited, Freeze, Empty };

interface CardProps {
  studio: ListenedStudioRecord | PlayedStudioRecord;
  texts: StudioTexts;
  /** When the studio took place. */
  label: string;
  /** Called after the studio's page has been opened. */
  onPress?: () => void;
}

function StudioCard({ studio, texts, label, onPress }: CardProps) {
  const { uid } = useMe().me;
  // The `in` check is needed because not both record types declare the field. The return comes
  // after the hook above, whose call must not depend on the record.
  if ('isStreakSaver' in studio && studio.isStreakSaver) return <Freeze />;
  const {
    studioId = '',
    author,
    authorId,
    isPrivate,
    isPerformance,
    reactionCount = 0,
    hasReaction,
  } = studio;
  // Passed on to the studio's page. Records of a type without this field count as 0.
  const listenXpCount = 'listenXpCount' in studio ? studio.listenXpCount : 0;
  // A private studio opens for its author alone: with `authorId` "a" and `uid` "b" this is false.
  // A redacted author closes the studio to everyone, whereas a record without an `author` isn't
  // held back by that check.
  const isOpen = studioId !== '' && (!isPrivate || authorId === uid) && !author?.isRedacted;
  const { title, subtitle, body, footer } = texts;
  // The body gets a line of its own if there is a footer too. Without one it moves into the
  // footer's line, so it is never shown twice: a visited studio, which has no footer, has its
  // "Joined for" text there. The reactions are described as belonging to "your" studio if the user
  // is the author or if the author is unknown.
  const card = (
    <>
      <ImageInstrument tag={toInstrument(studio.tag)} width={Width.ImageS} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <OKA.Text.H5 shrink numberOfLines={NAME_LINES}>
            {title}
          </OKA.Text.H5>
          <OKA.Text.Desc1 color="Pebble">{label}</OKA.Text.Desc1>
        </View>
        {subtitle && <OKA.Text.Desc1 color="Pebble">{subtitle}</OKA.Text.Desc1>}
        {body && footer && <OKA.Text.Body2 numberOfLines={2}>{body}</OKA.Text.Body2>}
        <View style={styles.line}>
          <OKA.Text.Desc1 shrink color="Pebble" numberOfLines={2}>
            {footer ?? body}
          </OKA.Text.Desc1>
          {reactionCount > 0 && (
            <StudioActivityReaction
              hideBox
              whose={`${author && authorId !== uid ? `${getSpokenName(author)}'s` : 'your'} studio, ${label}`}
              activity={{ studioId, userId: authorId, reactionCount, hasReaction }}
            />
          )}
        </View>
        <StudioId studioId={studioId} />
      </View>
    </>
  );
  // The frame is the same for all studios, and `isPerformance` just switches its gradient on. The
  // content becomes pressable if there is a page to open or a callback to run. Otherwise it is a
  // plain view, so it isn't announced as something to press. The pressable's label joins the texts
  // that are present, in the order title, subtitle, time, body, footer.
  return (
    <RadialGradientBorder
      colors={GradientColors.Performance}
      strokeWidth={BORDER}
      borderRadius={Radius.L}
      isGradientEnabled={isPerformance}
      style={styles.frame}
    >
      {isOpen || onPress ? (
        <PlainPressable
          aria-label={[title, subtitle, label, body, footer].filter(Boolean).join(', ')}
          onPress={() => {
            // Navigation comes before the callback. If the studio can't be opened, the callback
            // runs alone.
            if (isOpen) goTo('StudioDetail', { studioId, listenXpCount });
            onPress?.();
          }}
          style={styles.content}
        >
          {card}
        </PlainPressable>
      ) : (
        <View style={styles.content}>{card}</View>
      )}
    </RadialGradientBorder>
  );
}

/**
 * Rendered inside `DeveloperModeOnly`. A toast confirms the copy, or reports that there is no ID
 * to copy.
 */
function StudioId({ studioId }: { studioId: string }) {
  const { onShowToast, onShowError } = useToasts();
  const copy = () =>
    studioId
      ? onCopyToClipboard(studioId, () => onShowToast('Studio ID copied to clipboard.'))
      : onShowError('Studio ID is missing!');
  return (
    <DeveloperModeOnly title="Studio ID" description="Tap to copy">
      <OKA.Text.Desc2 onPress={copy}>{`${studioId} 📋`}</OKA.Text.Desc2>
    </DeveloperModeOnly>
  );
}

/**
 * Has to be declared above `styles`, which reads it as soon as the module loads. Cards without the
 * gradient frame add this width to their padding, so their content lines up with that of framed
 * ones.
 */
const BORDER = 2;

const styles = StyleSheet.create({
  frame: { borderRadius: Radius.L, backgroundColor: Colors.White },
  content: { flexDirection: 'row', gap: Space.S, padding: Space.S },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    padding: Space.S + BORDER,
    borderRadius: Radius.L,
    backgroundColor: Colors.White,
  },
  texts: { flex: 1, gap: Space.XXXS },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Space.S },
});
