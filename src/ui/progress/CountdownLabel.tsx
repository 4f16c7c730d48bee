import { memo } from 'react';

import type { Instant } from '@/format/dates';

import { TimeDisplay, type TimeDisplayProps } from './TimeDisplay';
import { useAnimatedCountdown } from './useAnimatedCountdown';

type Props = Omit<TimeDisplayProps, 'days' | 'hours' | 'minutes' | 'seconds'> & { targetTime: Instant };

export const CountdownLabel = memo(function CountdownLabel({ targetTime, ...look }: Props) {
  const { days, hours, minutes, seconds } = useAnimatedCountdown(targetTime);
  return <TimeDisplay days={days} hours={hours} minutes={minutes} seconds={seconds} {...look} />;
});
