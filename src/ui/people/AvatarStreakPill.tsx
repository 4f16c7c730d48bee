import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { StreakInfoSheet, type StreakOwner } from './StreakInfoSheet';

interface Props {
  streaksCount?: number;
  /** If given, a press opens details about the streak. */
  user?: StreakOwner;
  withShadow?: boolean;
  /** In points; by default the pill covers the avatar's lower edge. */
  marginTop?: number;
}

export function AvatarStreakPill({ streaksCount = 0, user, withShadow = true, marginTop = -Space.M }: Props) {
  const [isOpen, setOpen] = useState(false);
  if (streaksCount < 1) return <View style={styles.room} />;
  const label = `Current streak is ${formatPluralString(streaksCount, 'day')}`;
  const style = [styles.pill, withShadow && styles.shadow, { marginTop }];
  const content = (
    <>
      <OKA.Svg icon="Flame_XS" xs color="Fire" />
      <OKA.Text.Desc1 bold>{formatPluralString(streaksCount, 'day')}</OKA.Text.Desc1>
    </>
  );
  if (!user) {
    return (
      <View role="img" aria-label={label} style={style}>
        {content}
      </View>
    );
  }
  return (
    <>
      <PlainPressable aria-label={label} onPress={() => setOpen(true)} style={style}>
        {content}
      </PlainPressable>
      <StreakInfoSheet
        modalVisible={isOpen}
        setModalVisible={setOpen}
        user={user}
        streakCount={streaksCount}
      />
    </>
  );
}

const styles = StyleSheet.create({
  /** What the pill takes below the avatar, so that nothing moves when the streak arrives. */
  room: { height: Space.S },
  pill: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: Space.XXXS,
    paddingVertical: Space.XXS,
    paddingHorizontal: Space.XS,
    borderRadius: Radius.Round,
    backgroundColor: Colors.White,
  },
  shadow: { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)' },
});
