import { Lottie } from '@/platform/lottie/Lottie';
import { Width } from '@/theme/Width';
import { LIVE_NOW_ANIMATION } from '@/ui/animations/LIVE_NOW_ANIMATION';
import { LiveNowCountPill } from './LiveNowCountPill';
import { TabBarButton, type TabBarButtonProps } from './TabBarButton';

interface Props extends Pick<TabBarButtonProps, 'active' | 'label' | 'onPress'> {
  liveCount: number;
}

export const TabLiveItem = ({ liveCount, ...button }: Props) => (
  <TabBarButton
    {...button}
    aria-label={`Live tab. ${liveCount} studios are Live Now.`}
    activeColor="Carbon"
    minWidth={66}
  >
    <Lottie source={LIVE_NOW_ANIMATION} width={Width.ImageXXS} height={Width.ImageXXS} />
    {liveCount > 0 && <LiveNowCountPill liveCount={liveCount} />}
  </TabBarButton>
);
