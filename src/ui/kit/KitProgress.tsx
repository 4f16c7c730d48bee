import { useState } from 'react';
import { Colors } from '@/theme/Colors';
import { HEX } from '@/theme/HEX';
import { Width } from '@/theme/Width';
import { CircularProgress } from '@/ui/progress/CircularProgress';
import { CountdownLabel } from '@/ui/progress/CountdownLabel';
import { LinearProgress } from '@/ui/progress/LinearProgress';
import { TimeDisplay, TimeDisplayNotApplicable } from '@/ui/progress/TimeDisplay';
import { OKAButton } from '../OKAButton';
import { OKAText } from '../OKAText';
import { type KitSectionProps, Sample } from './Sample';

const SECOND = 1000;
const DAY = 24 * 3600 * SECOND;
const blue = ['#AE95FF', '#2694FF'];
const gold = ['#F0B34D', '#FFDF86'];

export function KitProgress({ isDark }: KitSectionProps) {
  const [opened] = useState(() => Date.now());
  const [share, setShare] = useState(0.4);
  const fontColor = isDark ? 'White' : 'Carbon';
  const page = isDark ? Colors.Cosmic : Colors.White;

  return (
    <>
      <Sample name="Bars: none, some, full, too much">
        {[0, share, 1, 3].map((percentComplete) => (
          <LinearProgress key={percentComplete} width={240} percentComplete={percentComplete} />
        ))}
        <LinearProgress
          width={240}
          strokeWidth={12}
          percentComplete={share}
          colors={[Colors.Ocean, Colors.Rain]}
        />
        <OKAButton.Tertiary
          isSmall
          isDark={isDark}
          onPress={() => setShare(share > 0.8 ? 0.1 : share + 0.25)}
        >
          Go on
        </OKAButton.Tertiary>
      </Sample>
      <Sample name="Rings" row>
        <CircularProgress size={Width.ImageXL} percentComplete={share} colors={blue}>
          <OKAText.H5 white={isDark}>{`${Math.round(100 * share)} %`}</OKAText.H5>
        </CircularProgress>
        <CircularProgress
          size={Width.ImageXL}
          percentComplete={2 / 3}
          colors={blue}
          trackColor={HEX.gray}
          segments={{ count: 3, color: page }}
        />
        <CircularProgress
          size={Width.ImageL}
          percentComplete={1.2}
          colors={gold}
          segments={{ count: 7, color: page }}
        />
      </Sample>
      <Sample name="Countdowns">
        <CountdownLabel targetTime={opened + 2 * DAY + 61 * SECOND} fontColor={fontColor} />
        <CountdownLabel
          targetTime={opened + 75 * SECOND}
          size="S"
          hideCompletedSegments
          fontColor={fontColor}
        />
      </Sample>
      <Sample name="Lengths of time">
        <TimeDisplay days={123} hours={4} size="XS" fontColor={fontColor} />
        <TimeDisplay minutes={7} size="S" showUnits={false} fontColor={fontColor} />
        <TimeDisplayNotApplicable size="S" fontColor={fontColor} />
      </Sample>
    </>
  );
}
