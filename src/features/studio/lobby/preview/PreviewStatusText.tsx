import { Lottie } from '@/platform/lottie/Lottie';
import { Space } from '@/theme/Space';
import { fill, levelBar, still, toLottie } from '@/ui/animations/lottieParts';
import { OKA } from '@/ui/OKA';

const SIDE = 14;

const FRAMES = 72;

const BARS = [
  [5, 11, 4, 5],
  [12, 5, 9, 12],
  [7, 4, 12, 7],
];

/** Animation of three volume bars. */
const audioLevels = toLottie(
  SIDE,
  FRAMES,
  BARS.map((heights, index) => ({
    shapes: [levelBar(2.5, FRAMES, heights), fill(0.651, 0.655, 0.678)],
    position: still([2.5 + index * 4.5, SIDE / 2, 0]),
  })),
);

interface Props {
  body: string;
  withAudioIndicator?: boolean;
}

export const PreviewStatusText = ({ body, withAudioIndicator }: Props) => (
  <OKA.Flex row align center gap="XXS" style={{ minHeight: Space.L }}>
    {withAudioIndicator && <Lottie source={audioLevels} width={SIDE} height={SIDE} loop />}
    <OKA.Text.Overline center color="Pebble">
      {body}
    </OKA.Text.Overline>
  </OKA.Flex>
);
