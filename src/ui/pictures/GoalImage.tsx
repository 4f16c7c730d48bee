import { type ColorName, Colors, GradientColors } from '@/theme/Colors';
import { HEX } from '@/theme/HEX';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { CircularProgress } from '@/ui/progress/CircularProgress';
import { ImageInstrument } from './ImageInstrument';

interface Props {
  /** Days per week; without a goal one day is enough. */
  goalCount: number;
  /** Days practised this week. */
  weekCount: number;
  /** The instrument's key. */
  tag: string;
  imageWidth?: number;
  small?: boolean;
  /** Colour of the surface behind the image. */
  backgroundColor?: ColorName;
}

/** An instrument inside the ring of the weekly goal, which turns gold once the goal is reached. */
export function GoalImage({
  goalCount,
  weekCount,
  tag,
  imageWidth = Width.ImageXL,
  small = false,
  backgroundColor = 'White',
}: Props) {
  const goal = Math.max(goalCount, 1);
  return (
    <CircularProgress
      size={imageWidth + Space[small ? 'XXS' : 'M']}
      strokeWidth={small ? 3 : 4}
      percentComplete={weekCount / goal}
      colors={weekCount >= goal ? GradientColors.Bonus : GradientColors.StudioMinimum}
      trackColor={HEX.gray}
      segments={{ count: goal, color: Colors[backgroundColor] }}
    >
      <ImageInstrument tag={tag} width={imageWidth} />
    </CircularProgress>
  );
}
