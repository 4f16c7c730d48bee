import { Lottie } from '@/platform/lottie/Lottie';
import { Space } from '@/theme/Space';
import { fill, levelBar, still, toLottie } from '@/ui/animations/lottieParts';
import { OKA } from '@/ui/OKA';

interface Props {
  body: string;
  withAudioIndicator?: boolean;
}

export const PreviewStatusText = ({ body, withAudioIndicator }: Props) => (
  <OKA.Flex row align center gap="XXS" style={{ minHeight: Space.L }}>
    {withAudioIndicator && <Lottie source={audioLevels} width={LEVELS_SIDE} height={LEVELS_SIDE} loop />}
    <OKA.Text.Overline center color="Pebble">
      {body}
    </OKA.Text.Overline>
  </OKA.Flex>
);

const LEVELS_SIDE = 14;

const LEVELS_FRAMES = 72;

const BAR_HEIGHTS = [
  [5, 11, 4, 5],
  [12, 5, 9, 12],
  [7, 4, 12, 7],
];

/** Animation of three volume bars. */
const audioLevels = toLottie(
  LEVELS_SIDE,
  LEVELS_FRAMES,
  BAR_HEIGHTS.map((heights, index) => ({
    shapes: [levelBar(2.5, LEVELS_FRAMES, heights), fill(0.651, 0.655, 0.678)],
    position: still([2.5 + index * 4.5, LEVELS_SIDE / 2, 0]),
  })),
);
