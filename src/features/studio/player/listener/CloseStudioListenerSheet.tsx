import { useEffect, useEffectEvent } from 'react';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { MinimumListenerStudioDuration } from '@/data/studios/contract/studioLimits';
import { OKA } from '@/ui/OKA';

interface Props {
  isOpen: boolean;
  timeJoined: number;
  onClose: () => void;
  onLeave: () => void;
}

/** Asks new listeners to stay for a minute. After that, they leave without being asked. */
export function CloseStudioListenerSheet({ isOpen, timeJoined, onClose, onLeave }: Props) {
  const getStay = () => Date.now() - timeJoined;
  const leaveIfStayed = useEffectEvent(() => {
    if (getStay() > MinimumListenerStudioDuration * 60_000) onLeave();
  });
  useEffect(() => {
    if (isOpen) leaveIfStayed();
  }, [isOpen]);
  return (
    <OKA.Sheet.Info
      isDark
      modalVisible={isOpen}
      setModalVisible={onClose}
      buttonTextSecondary="Leave anyway"
      onPressSecondary={() => {
        track(TRK_ONBOARD.FTELeaveFirstStudio, { duration: getStay() / 1000 });
        onLeave();
      }}
      buttonText="Stay in studio"
      onPress={onClose}
    >
      <OKA.Text.H3 role="heading" white>
        Leave studio?
      </OKA.Text.H3>
      <OKA.Space.XS />
      <OKA.Text.Body2 color="Gravity">
        Stay in the studio for at least one minute to earn your first badge and unlock the full Live now view.
        The player will appreciate your presence!
      </OKA.Text.Body2>
      <OKA.Space.L />
    </OKA.Sheet.Info>
  );
}
