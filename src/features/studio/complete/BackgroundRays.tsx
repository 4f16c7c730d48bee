/*
 * Draws a decorative backdrop in three layers: a radial glow, eight dark wedges fanning out from
 * one point, and a shade over the lower part. All shapes use the coordinates of a 393 by 852 box,
 * which is stretched to the screen without keeping its proportions. The wedge path is built once,
 * when the module loads.
 */
import { StyleSheet } from 'react-native';
import { Defs, LinearGradient, Path, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';
import { DIM_WIDTH, useScreenHeight } from '@/base/screen';

const WIDTH = 393;
const HEIGHT = 852;
/**
 * Also the centre of the ray gradient, so the wedges are transparent where they meet and darken
 * outwards.
 */
const MEETING = { x: 198, y: 308.5 };
/** Long enough to reach past every edge of the page. */
const LENGTH = 640;
/**
 * 10 degrees to each side, so a wedge spans 20 of the 45 degrees between two centres.
 */
const HALF_ANGLE = Math.PI / 18;
/**
 * The shade starts at y = 852 - 391 = 461.
 */
const SHADE = 391;

const toPoint = (angle: number) =>
  `${MEETING.x + LENGTH * Math.cos(angle)} ${MEETING.y + LENGTH * Math.sin(angle)}`;

/**
 * The centres lie at 22.5, 67.5 and so on up to 337.5 degrees. The first wedge runs from 12.5 to
 * 32.5 degrees.
 */
const rays = [...Array(8).keys()]
  .map((index) => (index * Math.PI) / 4 + Math.PI / 8)
  .map((angle) => {
    const [start, end] = [toPoint(angle - HALF_ANGLE), toPoint(angle + HALF_ANGLE)];
    return `M${MEETING.x} ${MEETING.y}L${start}L${end}Z`;
  })
  .join('');

export const BackgroundRays = () => (
  <Svg
    aria-hidden
    width={DIM_WIDTH}
    height={useScreenHeight()}
    viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
    preserveAspectRatio="none"
    style={styles.behind}
  >
    <Defs>
      <RadialGradient id="glow" gradientUnits="userSpaceOnUse" cx={300} cy={120} r={640}>
        <Stop offset={0} stopColor="#202026" />
        <Stop offset={1} stopColor="#101012" />
      </RadialGradient>
      <RadialGradient id="ray" gradientUnits="userSpaceOnUse" cx={MEETING.x} cy={MEETING.y} r={LENGTH}>
        <Stop offset={0} stopColor="#000" stopOpacity={0} />
        <Stop offset={1} stopColor="#000" stopOpacity={0.44} />
      </RadialGradient>
      <LinearGradient id="shade" x1={0} y1={0} x2={0} y2={1}>
        <Stop offset={0} stopColor="#0F0F10" stopOpacity={0} />
        <Stop offset={0.18} stopColor="#0F0F10" stopOpacity={0.69} />
        <Stop offset={0.43} stopColor="#0E0E0F" stopOpacity={1} />
      </LinearGradient>
    </Defs>
    <Rect width={WIDTH} height={HEIGHT} fill="url(#glow)" />
    <Path d={rays} fill="url(#ray)" />
    <Rect y={HEIGHT - SHADE} width={WIDTH} height={SHADE} fill="url(#shade)" />
  </Svg>
);

const styles = StyleSheet.create({ behind: { position: 'absolute', top: 0, left: 0 } });
