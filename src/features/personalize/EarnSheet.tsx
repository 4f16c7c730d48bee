/*
 * Shows a picture with explaining texts in a dark sheet and, when there is a goal, the user's XP
 * against it. The caller owns the open state and passes the goal, while the XP is read from the
 * user's record here, so the figures follow that record.
 */
import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { useMe } from '@/data/users/MeContext';
import { formatNumberToString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { LinearProgress } from '@/ui/progress/LinearProgress';

const GOLD = ['#F0B34D', '#FFDF86'] as const;

interface Props {
  isOpen: boolean;
  /**
   * Handed to the sheet as `setModalVisible`, so it should set the owner's flag to closed rather
   * than toggle it.
   */
  onClose: () => void;
  picture: string;
  hasLock?: boolean;
  overline: string;
  title?: string;
  /** The XP at which the item is earned. Without it, no progress is shown. */
  goalXp?: number;
  body?: string;
}

/** Explains an item that is earned with lifetime XP. */
export function EarnSheet({ isOpen, onClose, picture, hasLock, overline, title, goalXp, body }: Props) {
  // With 300 XP and a goal of 1200, the pill shows both numbers and the bar gets 300 / 1200 =
  // 0.25. A goal of 0 still shows the pill but leaves out the bar, because dividing by it would
  // give Infinity or NaN.
  const { xpCount } = useMe().me;
  return (
    <OKA.Sheet.Base isDark center modalVisible={isOpen} setModalVisible={onClose}>
      <View style={styles.content}>
        {hasLock && (
          <OKA.Image asset={{ uri: IMG_PERSONALIZE.LockSimple }} width={Space.L} height={Space.L} />
        )}
        <OKA.Image asset={{ uri: picture }} width={PICTURE} height={PICTURE} />
        <OKA.Text.Overline center color="Gravity">
          {overline}
        </OKA.Text.Overline>
        <OKA.Text.H2 center white>
          {title}
        </OKA.Text.H2>
        {goalXp !== undefined && (
          <>
            <View style={styles.pill}>
              <OKA.Svg small icon="Lightning_S" color="Lightning" />
              <OKA.Text.Body2 color="Gravity">
                {formatNumberToString(xpCount)}
                <OKA.Text.Body2 color="Paper">{` / ${formatNumberToString(goalXp)} XP`}</OKA.Text.Body2>
              </OKA.Text.Body2>
            </View>
            {goalXp > 0 && (
              <LinearProgress
                width={DIM_WIDTH / 3}
                strokeWidth={6}
                percentComplete={xpCount / goalXp}
                colors={GOLD}
                backgroundColor={Colors.Carbon}
              />
            )}
          </>
        )}
        <OKA.Text.Body2 center color="Gravity">
          {body}
        </OKA.Text.Body2>
      </View>
    </OKA.Sheet.Base>
  );
}

/**
 * Leaves two XL spaces on either side: a screen 400 wide with an XL of 32 would give 400 - 128 =
 * 272.
 */
const PICTURE = DIM_WIDTH - 4 * Space.XL;

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: Space.S, paddingBottom: Space.XL },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XXS,
    paddingVertical: Space.XXS,
    paddingHorizontal: Space.S,
    borderRadius: 100,
    backgroundColor: Colors.CosmicHaze,
  },
});
