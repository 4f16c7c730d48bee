import { DIM_HEIGHT, DIM_WIDTH } from '@/base/screen';
import { ImageAction } from '@/features/onboarding/ImageAction';
import { OnboardPage } from '@/features/onboarding/OnboardPage';
import { StepCenter } from '@/features/onboarding/StepCenter';
import { Textstack } from '@/features/onboarding/Textstack';
import { IMG_ONBOARD } from '@/theme/IMG_ONBOARD';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { OKA } from '@/ui/OKA';

interface Props {
  icon: IconName;
  title: string;
  body: string;
}

export const OnboardActionTemplate = ({ icon, title, body }: Props) => (
  <OnboardPage>
    <OKA.ImageMask uri={IMG_ONBOARD.Background} width={DIM_WIDTH} height={DIM_HEIGHT} zIndex={0} />
    <StepCenter>
      <OKA.Box center full>
        <ImageAction icon={icon} />
        <OKA.Space.L />
        <Textstack center fontSize="H2" title={title} body={body} />
      </OKA.Box>
    </StepCenter>
  </OnboardPage>
);
