import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { IMG_DASHBOARD } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { ConicGradientBox } from './ConicGradientBox';

interface Props {
  imageWidth?: number;
  onPress: () => void;
}

const circle = (diameter: number) => ({ width: diameter, height: diameter, borderRadius: Radius.Round });

/** The raised button in the middle of the tab bar. */
export const TabBarPlayButtonAndroid = memo(function TabBarPlayButtonAndroid({
  imageWidth = Width.ImageXL,
  onPress,
}: Props) {
  const disc = imageWidth + Space.M;
  const logo = imageWidth - Space.L;
  return (
    <View style={{ width: imageWidth, height: imageWidth }}>
      <View style={[styles.halo, circle(disc)]}>
        <View style={[styles.clip, circle(imageWidth + Space.S)]}>
          <View style={[styles.disc, circle(disc - Space.XXS)]}>
            <PlainPressable
              aria-label="Create studio"
              onPress={onPress}
              style={[styles.button, circle(disc)]}
            >
              <OKA.Blur height={imageWidth + Space.XL} />
              <ConicGradientBox />
              <OKA.Image
                asset={{ uri: IMG_DASHBOARD.LogoMark }}
                width={logo}
                height={logo}
                containerStyle={styles.logo}
              />
            </PlainPressable>
          </View>
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  halo: {
    position: 'absolute',
    top: -Space.M / 2,
    left: -Space.M / 2,
    backgroundColor: Colors.Paper,
    boxShadow: '0 -1px 10px rgba(255,237,220,0.6)',
  },
  clip: { top: 2, left: 2, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  disc: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.White,
    boxShadow: '0 1px 4px rgba(0,0,0,0.25)',
  },
  button: { flexShrink: 0, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  logo: { top: -2, left: -2 },
});
