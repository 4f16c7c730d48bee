import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { PaperTexture } from '@/ui/pictures/PaperTexture';
import { TitleBody } from '@/ui/texts/TitleBody';

interface InputBoolProps {
  value?: boolean;
  /**
   * The switch only moves once the owner changes `value`. If this returns a promise, it ignores taps until that settles.
   */
  onValueChange?: () => unknown;
  label?: string;
  footer?: string;
  labelSize?: 'Body1';
  onPressFooter?: () => void;
  /** Text of a link below the label and footer. */
  buttonText?: string;
  onPressButtonText?: () => void;
  isDark?: boolean;
  /** For boxes with a grey background. */
  isOnPaper?: boolean;
  disabled?: boolean;
  grow?: boolean;
  shrink?: boolean;
}

const OFF = 4;
const ON = 23;

export function InputBool({
  value = false,
  onValueChange,
  label,
  footer,
  labelSize,
  onPressFooter,
  buttonText,
  onPressButtonText,
  isDark,
  isOnPaper,
  disabled,
  grow,
  shrink,
}: InputBoolProps) {
  const Heading = TitleBody[labelSize ?? 'H5'];
  const knob = useSharedValue(OFF);
  useEffect(() => {
    knob.value = withTiming(value ? ON : OFF, { duration: 300 });
  }, [value, knob]);
  const knobStyle = useAnimatedStyle(() => ({ transform: [{ translateX: knob.value }] }));
  const trackColor = isDark ? (value ? 'Rain' : 'Carbon') : value ? 'Carbon' : 'Clay';

  return (
    <View
      style={[
        styles.row,
        { flexGrow: grow ? 1 : 0, flexShrink: shrink ? 1 : 0, opacity: disabled ? 0.4 : 1 },
      ]}
    >
      <View style={styles.text}>
        <Heading title={label} body={footer} isDark={isDark} isOnPaper={isOnPaper} onPress={onPressFooter} />
        {buttonText ? (
          <>
            <OKASpacer.M />
            <OKAText.H6 color={isDark ? 'Starflower' : 'Cobalt'} onPress={onPressButtonText}>
              {buttonText}
            </OKAText.H6>
          </>
        ) : null}
      </View>
      <OKASpacer.S row />
      <PlainPressable
        role="switch"
        aria-checked={value}
        aria-label={label}
        disabled={disabled}
        onPress={onValueChange}
        style={[styles.track, { backgroundColor: Colors[trackColor] }]}
      >
        {value && <PaperTexture name={isDark ? 'PrimaryDark' : 'Primary'} />}
        <Animated.View style={[styles.knob, isDark && styles.darkKnob, knobStyle]} />
      </PlainPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  text: { flexGrow: 1, flexShrink: 1 },
  track: { width: 51, height: 32, borderRadius: Radius.Round },
  knob: {
    position: 'absolute',
    top: 4,
    width: 24,
    height: 24,
    borderRadius: Radius.L,
    backgroundColor: Colors.White,
  },
  darkKnob: { backgroundColor: Colors.Paper },
});
