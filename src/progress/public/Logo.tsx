import { Path, Svg } from 'react-native-svg';
import { getSvgDimensions } from '@/ui/getSvgDimensions';
import { HEX } from '@/ui/theme/HEX';

const WIDTH = 106;
const HEIGHT = 30;

/** "virel", each letter one closed outline; the bowl of the e is cut out. */
const WORDMARK = [
  'M1 9H7.4L12.6 21.6 17.8 9H24.2L15.4 29H9.8Z',
  'M28 9H34V29H28ZM31 0A3.4 3.4 0 1 1 31 6.8 3.4 3.4 0 1 1 31 0Z',
  'M40 9H46V12.2C47.4 9.9 49.8 8.6 53 8.7V14.6C48.6 14.3 46 16.3 46 20.4V29H40Z',
  'M66.6 8.5C73 8.5 77.3 13 77.3 19.2V21H61.6C62.3 23.3 64.3 24.6 67 24.6 69.2 24.6 70.9 23.8 72.1 22.4L76.1 25.5C74 28.2 70.9 29.5 66.9 29.5 60.1 29.5 55.6 25.1 55.6 19 55.6 13 60.1 8.5 66.6 8.5ZM61.7 16.9H71.4C70.9 14.7 69.1 13.3 66.6 13.3 64.1 13.3 62.3 14.7 61.7 16.9Z',
  'M83 0H89V29H83ZM95 21.4A3.9 3.9 0 1 1 95 29.2 3.9 3.9 0 1 1 95 21.4Z',
].join('');

interface Props {
  /** A colour value. */
  color?: string;
  width?: number;
  height?: number;
}

/** The name of the app as it is drawn. */
export function Logo({ color = HEX.paper600, width, height = width ? undefined : HEIGHT }: Props) {
  const size = getSvgDimensions({ width, height, aspectRatio: WIDTH / HEIGHT });
  return (
    <Svg {...size} viewBox={`0 0 ${WIDTH} ${HEIGHT}`} role="img" aria-label="Virel">
      <Path d={WORDMARK} fill={color} fillRule="evenodd" />
    </Svg>
  );
}
