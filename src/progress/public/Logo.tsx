import { Path, Svg } from 'react-native-svg';
import { getSvgDimensions } from '@/ui/pictures/getSvgDimensions';
import { HEX } from '@/ui/theme/HEX';

const WIDTH = 106;
const HEIGHT = 30;

const WORDMARK =
  'M16.6 29.6L11.1 29.6L0 .8L6.8 .8L13.9 20.2L21 .8L27.8 .8L16.6 29.6ZM41.5 29.6L35.3 29.6L35.3 9.8L41.5 9.8L41.5 29.6ZM38.4 7C37.4 7 36.6 6.7 36 6C35.3 5.4 35 4.6 35 3.6C35 2.6 35.3 1.8 36 1.2C36.6 .5 37.4 .2 38.4 .2C39.4 .2 40.2 .5 40.8 1.2C41.4 1.8 41.7 2.6 41.7 3.6C41.7 4.6 41.4 5.4 40.8 6C40.2 6.7 39.4 7 38.4 7ZM55.2 29.6L49 29.6L49 9.8L55.2 9.8L55.2 11.3C56.4 10 58.1 9.4 60.3 9.4C61.2 9.4 62.1 9.5 62.8 9.8C63.5 10.1 64.1 10.5 64.7 11.1L61 15.8C60.7 15.5 60.4 15.3 60 15.1C59.6 14.9 59.1 14.9 58.6 14.9C57.5 14.9 56.7 15.2 56.1 15.8C55.5 16.5 55.2 17.4 55.2 18.7L55.2 29.6ZM83 30C80.9 30 79 29.6 77.3 28.7C75.6 27.8 74.3 26.6 73.4 25C72.4 23.4 71.9 21.6 71.9 19.7C71.9 17.7 72.4 15.9 73.3 14.3C74.3 12.8 75.5 11.6 77.1 10.7C78.7 9.8 80.5 9.3 82.6 9.3C84.5 9.3 86.2 9.7 87.7 10.6C89.2 11.4 90.4 12.6 91.2 14.1C92.1 15.6 92.5 17.3 92.5 19.2C92.5 19.6 92.5 19.9 92.5 20.3C92.4 20.7 92.3 21.2 92.2 21.7L78.1 21.7C78.2 22 78.3 22.3 78.4 22.6C78.8 23.4 79.4 24.1 80.2 24.5C81 25 81.9 25.2 83 25.2C83.9 25.2 84.8 25 85.6 24.7C86.4 24.3 87.1 23.8 87.7 23.2L91.1 26.6C90.1 27.7 88.9 28.6 87.6 29.1C86.2 29.7 84.7 30 83 30ZM86.4 16.4C86.1 15.6 85.6 15.1 84.9 14.7C84.3 14.3 83.5 14.1 82.6 14.1C81.6 14.1 80.8 14.3 80 14.8C79.3 15.2 78.8 15.8 78.4 16.6C78.3 16.9 78.2 17.2 78.1 17.5L86.7 17.4C86.6 17 86.5 16.7 86.4 16.4ZM106 29.6L99.8 29.6L99.8 0L106 0L106 29.6Z';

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
