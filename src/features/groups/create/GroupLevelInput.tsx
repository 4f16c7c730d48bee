import { View } from 'react-native';
import { SingleSelectInput } from '@/ui/controls/SingleSelectInput';

interface Props {
  levels: readonly string[];
  value: string;
  onChange: (level: string) => void;
}

export const GroupLevelInput = ({ levels, value, onChange }: Props) => (
  <View>
    <SingleSelectInput
      title="Level"
      body="Give guidance on the type of content shared. People of all skill levels can still join. "
      value={value}
      actionItems={levels.map((level) => ({ label: level, onPress: () => onChange(level) }))}
    />
  </View>
);
