import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Space } from '@/theme/Space';
import { InputBool } from '@/ui/fields/InputBool';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

interface Props {
  icon: IconName;
  /** Only keeps the row aligned with the one above. */
  isIconHidden?: boolean;
  label: string;
  footer: string;
  value: boolean;
  disabled?: boolean;
  /** If it returns a promise, the switch ignores taps until that settles. */
  onChange: () => unknown;
}

/** A switch among the menu rows of groups, challenges and quest teams. */
export const SwitchListItem = ({ icon, isIconHidden, onChange, ...bool }: Props) => (
  <View style={styles.row}>
    <ImageSvg icon={icon} aria-hidden={isIconHidden} style={isIconHidden && styles.hidden} />
    <InputBool grow shrink {...bool} onValueChange={onChange} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Space.M, padding: Space.S },
  hidden: { opacity: 0 },
});
