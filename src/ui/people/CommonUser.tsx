import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { formatTimePassed } from '@/format/dates';
import { type ColorName, Colors } from '@/theme/Colors';
import type { FontType } from '@/theme/Font';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space, type SpaceSize } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { useTimeText } from '@/ui/dates/useTimeText';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { OKAButton } from '@/ui/OKAButton';
import { OKAText } from '@/ui/OKAText';
import { ImageAvatar } from '@/ui/pictures/ImageAvatar';
import { describeUser, UserName } from './UserName';
import { UserRedactedFooter, type UserSummary } from './UserSummary';

interface Look {
  avatar: number;
  name: FontType;
  gap: SpaceSize;
  gapBelow: SpaceSize;
}

const looks = {
  XXS: { avatar: Space.L, name: 'Desc1', gap: 'XS', gapBelow: 'XXS' },
  XS: { avatar: Width.ImageXXS, name: 'Desc1', gap: 'S', gapBelow: 'XXS' },
  S: { avatar: Width.ImageXXS, name: 'Desc2', gap: 'S', gapBelow: 'XXS' },
  M: { avatar: Width.ImageXS, name: 'H6', gap: 'S', gapBelow: 'XXXS' },
  L: { avatar: Width.ImageXS, name: 'H5', gap: 'S', gapBelow: 'XXXS' },
  LL: { avatar: Space.XXL, name: 'H6', gap: 'S', gapBelow: 'XXXS' },
  XL: { avatar: Width.ImageM, name: 'H4', gap: 'S', gapBelow: 'XXS' },
} as const satisfies Record<string, Look>;

const defaultLook: Look = { avatar: Width.ImageXS, name: 'Body1', gap: 'S', gapBelow: 'XXS' };

interface CommonUserProps {
  user: UserSummary;
  size?: keyof typeof looks;
  /** Runs before the profile opens. */
  onPress?: PressHandler;
  /** Keeps a press from opening the profile. */
  cancelNav?: boolean;
  /** Replaces everything that a press does. */
  onNavigate?: PressHandler;
  /** The line below the name. */
  footer?: string;
  /** A tag after the name. */
  label?: string;
  timeCreated?: Date;
  /** The place in a ranking, shown first. */
  rank?: number;
  /** A dot marks active people; the picture of inactive ones is faint. */
  isActive?: boolean;
  withReaction?: boolean;
  /** Replaces the reaction. */
  renderAvatarAccessory?: () => ReactNode;
  /** Adds a button that invites the user. */
  onPressButton?: PressHandler;
  isDark?: boolean;
  /** For rows with a grey background. */
  isOnPaper?: boolean;
}

/** The row for a user all over the app. A press opens the profile. */
export function CommonUser({
  user,
  size,
  onPress,
  cancelNav,
  onNavigate,
  footer,
  label,
  timeCreated,
  rank = 0,
  isActive,
  withReaction,
  renderAvatarAccessory,
  onPressButton,
  isDark,
  isOnPaper,
}: CommonUserProps) {
  const soft = isDark ? 'Gravity' : isOnPaper ? 'Stone' : 'Pebble';
  const look = size ? looks[size] : defaultLook;
  const secondLine = footer && (user.isRedacted ? UserRedactedFooter : footer);
  const openProfile: PressHandler = (event) => {
    const result = onPress?.(event);
    if (!cancelNav) goTo('Profile', { userId: user.uid });
    return result;
  };
  const isPressable = !user.isRedacted && Boolean(onNavigate || onPress || !cancelNav);

  const person = (
    <>
      <View style={isActive === false && styles.inactive}>
        <ImageAvatar
          uri={user.isRedacted ? IMG_SYSTEM.Redacted : user.avatarUrl}
          width={look.avatar}
          isActive={isActive}
          isDark={isDark}
        />
        {withReaction && (renderAvatarAccessory?.() ?? <Reaction emoji={user.reaction} isDark={isDark} />)}
      </View>
      <LayoutSpacer row size={look.gap} />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <UserName start user={user} isDark={isDark} size={look.name} />
          {label && (
            <LayoutBox
              padding="XXXS"
              borderRadius="XS"
              backgroundColor="Paper"
              marginLeft="XXS"
              marginRight="XXS"
            >
              <OKAText.Desc3>{label.toUpperCase()}</OKAText.Desc3>
            </LayoutBox>
          )}
          {timeCreated && <TimePassed date={timeCreated} color={soft} />}
        </View>
        <LayoutSpacer size={look.gapBelow} />
        {secondLine && <OKAText.Desc1 color={soft}>{secondLine}</OKAText.Desc1>}
      </View>
    </>
  );

  return (
    <View style={[styles.row, onPressButton && styles.wrapping]}>
      {rank > 0 && (
        <OKAText.H5 white={isDark} style={{ minWidth: Space.XL + (rank >= 1000 ? Space.S : 0) }}>
          {rank}
        </OKAText.H5>
      )}
      <View style={styles.fill}>
        {isPressable ? (
          <PlainPressable
            // The age changes with time, so screen readers read the row's texts instead of a fixed label.
            aria-label={timeCreated ? undefined : describeUser(user, label, secondLine)}
            onPress={onNavigate ?? openProfile}
            style={styles.person}
          >
            {person}
          </PlainPressable>
        ) : (
          <View style={styles.person}>{person}</View>
        )}
      </View>
      {onPressButton && (
        <OKAButton.Primary isSmall isDark={isDark} onPress={onPressButton}>
          Invite to Virel
        </OKAButton.Primary>
      )}
    </View>
  );
}

function Reaction({ emoji, isDark }: { emoji?: string; isDark?: boolean }) {
  if (!emoji) return null;
  return (
    <View style={[styles.reaction, isDark && styles.reactionDark]}>
      <OKAText.Desc2 center>{emoji}</OKAText.Desc2>
    </View>
  );
}

function TimePassed({ date, color }: { date: Date; color: ColorName }) {
  const age = useTimeText((now) => formatTimePassed(date, '', now));
  return (
    <>
      <OKAText.Desc3 noLineHeight color={color} style={{ marginLeft: Space.XXS }}>
        {'•   '}
      </OKAText.Desc3>
      <OKAText.Desc2 noLineHeight color={color}>
        {age}
      </OKAText.Desc2>
    </>
  );
}

const styles = StyleSheet.create({
  inactive: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  /** The button wraps below the name if there is no room for both. */
  wrapping: { flexWrap: 'wrap', gap: Space.XS },
  fill: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-start' },
  person: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  texts: { flexShrink: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center' },
  reaction: {
    position: 'absolute',
    right: -4,
    bottom: 0,
    width: Width.ImageXXXS,
    height: Width.ImageXXXS,
    padding: Space.XXXS,
    borderRadius: Radius.Round,
    borderWidth: 1,
    borderColor: Colors.White,
    backgroundColor: Colors.Paper,
  },
  reactionDark: { borderColor: Colors.Cosmic, backgroundColor: Colors.CosmicHaze },
});
