import { DIM_WIDTH } from '@/base/screen';
import { Space } from '@/theme/Space';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { ResultText } from './ResultText';

const PICTURE = DIM_WIDTH - 2 * Space.L;

interface Props {
  imageUrl: string;
  /** Whether the picture has a black background, which is then removed by blending. */
  isOnBlack?: boolean;
  headline: string;
  title: string;
  body: string;
  onPressImage: PressHandler;
}

/** A reward that isn't tokens, or the closed chest before it is opened. */
export const RewardContentNonToken = ({
  imageUrl,
  isOnBlack,
  headline,
  title,
  body,
  onPressImage,
}: Props) => (
  <>
    <OKA.Image
      asset={{ uri: imageUrl }}
      width={PICTURE}
      height={PICTURE}
      aria-label={title}
      onPress={onPressImage}
      containerStyle={isOnBlack && { mixBlendMode: 'lighten' }}
    />
    <ResultText overline={headline} title={title} body={body} />
  </>
);
