import { useState } from 'react';
import { View } from 'react-native';
import { formatDate, formatTimeMedian } from '@/format/dates';
import { useAnnounced } from '@/platform/announcements/useAnnounced';
import { FieldError } from '@/ui/fields/FieldError';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { DateTimePicker } from './DateTimePicker';

interface InputDateProps {
  placeholder: string;
  scheduledDate?: Date;
  onConfirm: (date: Date) => void;
  isDark?: boolean;
  minDate?: Date;
  maxDate?: Date;
  /** `isTime` limits the picker to a time of day, `isDate` to a day; without either it offers both. */
  isTime?: boolean;
  isDate?: boolean;
  isErr?: boolean;
  errorMessage?: string;
}

export function InputDate({
  placeholder,
  scheduledDate,
  onConfirm,
  isDark,
  minDate,
  maxDate,
  isTime,
  isDate,
  isErr,
  errorMessage,
}: InputDateProps) {
  const [opened, setOpened] = useState<Date>();
  const errorText = isErr ? errorMessage : undefined;
  useAnnounced(errorText);
  const parts = scheduledDate && [
    !isTime && formatDate(scheduledDate),
    !(isDate && !isTime) && formatTimeMedian(scheduledDate),
  ];
  const text = parts?.filter(Boolean).join(', ');
  return (
    <View>
      <LayoutBox
        full
        row
        gap="XS"
        padding="M"
        borderRadius="Default"
        backgroundColor={isDark ? 'CosmicHaze' : 'Paper'}
        borderColor={isErr ? 'Ruby' : isDark ? 'CosmicHaze' : 'Paper'}
        style={{ justifyContent: 'flex-start', alignItems: 'center' }}
        aria-label={text ? `${placeholder}: ${text}` : placeholder}
        onPress={() => setOpened(scheduledDate ?? new Date())}
      >
        {text && <ImageSvg icon="Clock_S" small color={isDark ? 'White' : 'Carbon'} />}
        <OKAText.Body1 noLineHeight shrink color={isDark ? 'White' : text ? 'Carbon' : 'Stone'}>
          {text ?? placeholder}
        </OKAText.Body1>
      </LayoutBox>
      {errorText && <FieldError text={errorText} isDark={isDark} />}
      <DateTimePicker
        isOpen={opened !== undefined}
        setOpen={() => setOpened(undefined)}
        title={placeholder}
        mode={isTime ? 'time' : isDate ? 'date' : 'datetime'}
        value={opened ?? new Date()}
        minDate={minDate}
        maxDate={maxDate}
        onConfirm={onConfirm}
        isDark={isDark}
      />
    </View>
  );
}
