import { IMG_SCHEDULED_EVENTS } from '@/theme/pictures';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

export interface GoldenHourInfoSheetProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  onPress: () => void;
  isDark?: boolean;
  title?: string;
  body?: string;
  buttonText?: string;
}

export function GoldenHourInfoSheet({
  modalVisible,
  setModalVisible,
  onPress,
  isDark = false,
  title = "It's Golden Hour!",
  body = 'During this magical time, players and listeners may find more rewards. Go explore!',
  buttonText = 'Sweet!',
}: GoldenHourInfoSheetProps) {
  const color = isDark ? 'Gravity' : 'Pebble';
  return (
    <OKA.Sheet.Info
      modalVisible={modalVisible}
      setModalVisible={setModalVisible}
      isDark={isDark}
      center
      onPress={onPress}
      buttonText={buttonText}
      SheetHeaderComponent={
        <>
          <OKA.Image
            asset={{ uri: IMG_SCHEDULED_EVENTS.GoldenHourHero }}
            width={Width.ImageXXXL}
            height={Width.ImageXXXL}
            cover
          />
          <OKA.Space.M />
          <OKA.Text.Overline color={color}>Special Event</OKA.Text.Overline>
          <OKA.Text.H2 center white={isDark}>
            {title}
          </OKA.Text.H2>
          <OKA.Space.S />
          <OKA.Text.Body2 center color={color}>
            {body}
          </OKA.Text.Body2>
          <OKA.Space.XL />
        </>
      }
    />
  );
}
