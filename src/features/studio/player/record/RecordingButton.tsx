import { OKA } from '@/ui/OKA';

export const RecordingButton = ({ onPress }: { onPress: () => void }) => (
  <OKA.PillIconLabel
    icon="Record"
    iconColor="Ruby"
    label="Record"
    fontType="Overline"
    color="White"
    backgroundColor="Transparent"
    borderColor="White"
    onPress={onPress}
  />
);
