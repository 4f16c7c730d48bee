import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { isCakeDay, isNewUser } from '@/data/users/contract/joinDay';
import { formatName } from '@/format/names';
import type { ColorName } from '@/theme/Colors';
import type { FontType } from '@/theme/Font';
import { IMG_ICON, IMG_SYSTEM } from '@/theme/pictures';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { NAME_LINES } from '@/ui/texts/NAME_LINES';
import { TextBody } from '@/ui/texts/TextBody';
import { UserRedactedName, type UserSummary } from './UserSummary';

interface UserNameProps {
  user: Omit<UserSummary, 'uid'>;
  size?: FontType;
  color?: ColorName;
  isDark?: boolean;
  /** Alignment in the row; without either, the name and its badges are spread over the row. */
  center?: boolean;
  start?: boolean;
  /** For fingers only: the user's picture is the button that screen readers find. */
  onPress?: PressHandler;
  style?: StyleProp<TextStyle>;
  /** Always shows the badge of a new member. */
  isNew?: boolean;
}

/** The name with its badges: new member, anniversary, teacher or fellow. */
export function UserName({ user, size, color, isDark, center, start, onPress, style, isNew }: UserNameProps) {
  const isHeading = size === 'H2';
  const mark = {
    gap: isHeading ? 'XXS' : 'XXXS',
    width: isHeading ? Width.ImageXXXS : Width.ImageXXXXS,
  } as const;
  return (
    <View style={[styles.row, center && styles.center, start && styles.start, onPress && styles.control]}>
      <NameArea onPress={onPress}>
        <View {...(user.isRedacted && { accessible: true, role: 'img', 'aria-label': getSpokenName(user) })}>
          <TextBody
            fontType={size}
            color={color}
            white={isDark}
            center={center}
            numberOfLines={isHeading ? 3 : NAME_LINES}
            style={style}
          >
            {getDisplayName(user)}
          </TextBody>
        </View>
      </NameArea>
      {(isNew || isNewUser(user)) && <Mark {...mark} uri={IMG_SYSTEM.NewUser} label="New member" />}
      {isCakeDay(user) && <Mark {...mark} uri={IMG_SYSTEM.CakeDay} label="Anniversary" />}
      {(user.isTeacher || user.isFellow) && (
        <>
          <LayoutSpacer row size={isHeading ? 'XS' : 'XXS'} />
          <UserTypeIcon user={user} xxs={!isHeading} />
        </>
      )}
    </View>
  );
}

const NameArea = ({ onPress, children }: Pick<UserNameProps, 'onPress'> & { children: ReactNode }) =>
  onPress ? (
    <PlainPressable accessible={false} role="none" tabIndex={-1} onPress={onPress} style={styles.name}>
      {children}
    </PlainPressable>
  ) : (
    <View style={styles.name}>{children}</View>
  );

const Mark = ({
  gap,
  width,
  uri,
  label,
}: {
  gap: 'XXS' | 'XXXS';
  width: number;
  uri: string;
  label: string;
}) => (
  <>
    <LayoutSpacer row size={gap} />
    <ImageBasic role="img" aria-label={label} asset={{ uri }} width={width} height={width} />
  </>
);

type UserTypeIconProps = { user: Pick<UserSummary, 'isTeacher' | 'isFellow'>; xs?: boolean; xxs?: boolean };

/** The badge of a teacher or a fellow. */
const UserTypeIcon = memo(function UserTypeIcon({ user, xs, xxs }: UserTypeIconProps) {
  if (user.isTeacher) {
    const size = { xxs: xxs && !xs, xs: xs && !xxs, small: !xs && !xxs };
    return (
      <ImageSvg
        role="img"
        aria-label="Teacher"
        icon={xs || xxs ? 'UserType_XS' : 'UserType_S'}
        color="Ocean"
        {...size}
      />
    );
  }
  if (!user.isFellow) return null;
  const width = xxs ? 12 : xs ? 20 : 24;
  return (
    <ImageBasic
      role="img"
      aria-label="Fellow"
      asset={{ uri: IMG_ICON.VirelFellowBadge }}
      width={width}
      height={width}
    />
  );
});

export const getDisplayName = ({ isRedacted, name = '' }: Pick<UserSummary, 'isRedacted' | 'name'>) =>
  isRedacted ? UserRedactedName : formatName(name);

/** The name for screen readers, which would spell out the blocks of a redacted one. */
export const getSpokenName = (user: Pick<UserSummary, 'isRedacted' | 'name'>) =>
  user.isRedacted ? 'Hidden user' : getDisplayName(user);

/** The spoken name of a whole row: the user, its other texts and the user's badges. */
export const describeUser = (user: Omit<UserSummary, 'uid'>, ...texts: (string | false | undefined)[]) =>
  [
    getSpokenName(user),
    ...texts,
    isNewUser(user) && 'New member',
    isCakeDay(user) && 'Anniversary',
    user.isTeacher ? 'Teacher' : user.isFellow && 'Fellow',
  ]
    .filter(Boolean)
    .join(', ');

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexShrink: 1,
    maxWidth: '100%',
  },
  center: { justifyContent: 'center' },
  start: { justifyContent: 'flex-start' },
  /** Above the next line, for its touch area. */
  control: { zIndex: 1 },
  name: { flexShrink: 1 },
});
