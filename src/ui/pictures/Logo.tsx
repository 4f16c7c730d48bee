import { Path, Svg } from 'react-native-svg';
import { HEX } from '@/theme/HEX';
import { getSvgDimensions } from '@/ui/pictures/getSvgDimensions';

const WIDTH = 99.8;
const HEIGHT = 30;

const WORDMARK =
  'M16.6 29.6L11.1 29.6L0 .8L6.8 .8L13.9 20.2L21 .8L27.8 .8L16.6 29.6ZM39.1 29.6L32.9 29.6L32.9 9.8L39.1 9.8L39.1 29.6ZM36 7C35 7 34.2 6.7 33.6 6C32.9 5.4 32.6 4.6 32.6 3.6C32.6 2.6 32.9 1.8 33.6 1.2C34.2 .5 35 .2 36 .2C37 .2 37.8 .5 38.4 1.2C39 1.8 39.3 2.6 39.3 3.6C39.3 4.6 39 5.4 38.4 6C37.8 6.7 37 7 36 7ZM52.8 29.6L46.6 29.6L46.6 9.8L52.8 9.8L52.8 11.3C54 10 55.7 9.4 57.9 9.4C58.8 9.4 59.7 9.5 60.4 9.8C61.1 10.1 61.7 10.5 62.3 11.1L58.6 15.8C58.3 15.5 58 15.3 57.6 15.1C57.2 14.9 56.7 14.9 56.2 14.9C55.1 14.9 54.3 15.2 53.7 15.8C53.1 16.5 52.8 17.4 52.8 18.7L52.8 29.6ZM77.4 30C75.3 30 73.4 29.6 71.7 28.7C70 27.8 68.7 26.6 67.8 25C66.8 23.4 66.3 21.6 66.3 19.7C66.3 17.7 66.8 15.9 67.7 14.3C68.7 12.8 69.9 11.6 71.5 10.7C73.1 9.8 74.9 9.3 77 9.3C78.9 9.3 80.6 9.7 82.1 10.6C83.6 11.4 84.8 12.6 85.6 14.1C86.5 15.6 86.9 17.3 86.9 19.2C86.9 19.6 86.9 19.9 86.9 20.3C86.8 20.7 86.7 21.2 86.6 21.7L72.5 21.7C72.6 22 72.7 22.3 72.8 22.6C73.2 23.4 73.8 24.1 74.6 24.5C75.4 25 76.3 25.2 77.4 25.2C78.3 25.2 79.2 25 80 24.7C80.8 24.3 81.5 23.8 82.1 23.2L85.5 26.6C84.5 27.7 83.3 28.6 82 29.1C80.6 29.7 79.1 30 77.4 30ZM80.8 16.4C80.5 15.6 80 15.1 79.3 14.7C78.7 14.3 77.9 14.1 77 14.1C76 14.1 75.2 14.3 74.4 14.8C73.7 15.2 73.2 15.8 72.8 16.6C72.7 16.9 72.6 17.2 72.5 17.5L81.1 17.4C81 17 80.9 16.7 80.8 16.4ZM99.8 29.6L93.6 29.6L93.6 0L99.8 0L99.8 29.6Z';

interface Props {
  color?: string;
  height?: number;
  width?: number;
}

/** The product's name as its artwork draws it. */
export function Logo({ color = HEX.paper600, height, width }: Props) {
  const size = getSvgDimensions({
    height: height ?? (width ? undefined : HEIGHT),
    width,
    aspectRatio: WIDTH / HEIGHT,
  });
  return (
    <Svg {...size} viewBox={`0 0 ${WIDTH} ${HEIGHT}`} role="img" aria-label="Virel">
      <Path d={WORDMARK} fill={color} fillRule="evenodd" />
    </Svg>
  );
}
