import { Lottie } from '@/platform/lottie/Lottie';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { audioLevels } from './audioLevels';

const SIDE = 14;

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
