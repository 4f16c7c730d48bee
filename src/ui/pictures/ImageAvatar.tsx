import { type ImageStyle, Platform, type StyleProp, View, type ViewStyle } from 'react-native';
import type { ColorName } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { ImageDot } from './ImageDot';
import { ImageRound } from './ImageRound';
import { ImageSvg } from './ImageSvg';

type ImageAvatarProps = {
  /** An address, or "loading" during an upload. */
  uri?: string | null;
  width: number;
  onPress?: PressHandler;
  square?: boolean;
  contain?: boolean;
  backgroundColor?: ColorName;
  /** Adds the dot of an active user. */
  isActive?: boolean;
  isDark?: boolean;
  xs?: boolean;
  style?: StyleProp<ImageStyle & ViewStyle>;
  'aria-label'?: string;
};

const LABEL = 'Profile picture';

export function ImageAvatar({
  uri,
  width,
  onPress,
  square,
  contain,
  backgroundColor,
  isActive,
  isDark,
  xs,
  style,
  'aria-label': label = LABEL,
}: ImageAvatarProps) {
  if (uri && uri !== 'loading') {
    return (
      <>
        <ImageRound
          aria-label={onPress && label}
          asset={{ uri }}
          width={width}
          onPress={onPress}
          square={square}
          contain={contain}
          backgroundColor={backgroundColor}
          style={[{ borderRadius: square ? Radius.M : Radius.Round }, style]}
        />
        {isActive && (
          <ImageDot
            backgroundColor="Rain"
            borderColor="White"
            style={{ top: 'auto', bottom: -2, right: -1 }}
          />
        )}
      </>
    );
  }

  const tone = isDark ? 'CosmicHaze' : 'Clay';
  const iconColor = isDark ? 'Stone' : 'Gravity';
  const placeholder = (
    <LayoutBox
      center
      padding="XXS"
      borderColor={tone}
      backgroundColor={tone}
      borderRadius={square ? 'M' : 'Round'}
      style={[{ width, height: width }, style]}
    >
      {xs ? (
        <ImageSvg xs icon="User_XS" color={iconColor} />
      ) : (
        <ImageSvg icon="Dashboard_Active" color={iconColor} />
      )}
    </LayoutBox>
  );
  const description = {
    accessibilityRole: 'imagebutton',
    accessibilityHint: 'Activate to view profile',
    'aria-label': label,
  } as const;
  // Without an action of its own, it leaves the press to the row that contains it.
  if (!onPress) {
    return (
      <View {...description} aria-disabled>
        {placeholder}
      </View>
    );
  }
  return (
    <PlainPressable {...description} role={Platform.OS === 'web' ? 'button' : undefined} onPress={onPress}>
      {placeholder}
    </PlainPressable>
  );
}
