import { useState } from 'react';
import { DIM_WIDTH } from '@/base/screen';
import { formatDate, formatTimeMedian } from '@/format/dates';
import { Space } from '@/theme/Space';
import { SegControl } from '@/ui/controls/SegControl';
import { OKAButton } from '@/ui/OKAButton';
import { OKASpacer } from '@/ui/OKASpacer';
import { SheetBase } from '@/ui/sheets/SheetBase';
import { CalendarMonth } from './CalendarMonth';
import { TimeWheels } from './TimeWheels';

interface PickerProps {
  /** The initial selection. */
  value: Date;
  /** Receives `value` with the day, the time or both replaced. */
  onConfirm: (value: Date) => void;
  mode?: 'date' | 'time' | 'datetime';
  confirmText?: string;
  minuteStep?: number;
  minDate?: Date;
  maxDate?: Date;
  isDark?: boolean;
}

interface DateTimePickerProps extends PickerProps {
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
  title?: string;
}

export const DateTimePicker = ({ isOpen, setOpen, title, onConfirm, ...picker }: DateTimePickerProps) => (
  <SheetBase
    modalVisible={isOpen}
    setModalVisible={setOpen}
    title={title}
    isDark={picker.isDark}
    // A downward drag has to turn the wheels, not close the sheet.
    isDisableDrag
  >
    <Picker
      {...picker}
      onConfirm={(value) => {
        setOpen(false);
        onConfirm(value);
      }}
    />
  </SheetBase>
);

const PAGES = ['date', 'time'] as const;

function Picker({
  value,
  onConfirm,
  mode = 'datetime',
  confirmText = 'Confirm',
  minuteStep = 1,
  minDate,
  maxDate,
  isDark,
}: PickerProps) {
  const [chosen, setChosen] = useState(() => {
    const start = new Date(value);
    if (mode !== 'date') start.setMinutes(start.getMinutes() - (start.getMinutes() % minuteStep));
    return start;
  });
  const [page, setPage] = useState<(typeof PAGES)[number]>(mode === 'time' ? 'time' : 'date');
  const confirm = () => {
    const latest = Math.min(chosen.getTime(), maxDate?.getTime() ?? Number.POSITIVE_INFINITY);
    onConfirm(new Date(Math.max(latest, minDate?.getTime() ?? Number.NEGATIVE_INFINITY)));
  };
  return (
    <>
      {mode === 'datetime' && (
        <>
          <SegControl
            pages={PAGES}
            labels={[formatDate(chosen), formatTimeMedian(chosen)]}
            page={page}
            setPage={setPage}
            width={DIM_WIDTH - 2 * Space.L}
            isDark={isDark}
          />
          <OKASpacer.M />
        </>
      )}
      {page === 'date' ? (
        <CalendarMonth
          value={chosen}
          onChange={setChosen}
          minDate={minDate}
          maxDate={maxDate}
          isDark={isDark}
        />
      ) : (
        <TimeWheels value={chosen} onChange={setChosen} minuteStep={minuteStep} isDark={isDark} />
      )}
      <OKASpacer.M />
      <OKAButton.Primary isDark={isDark} onPress={confirm}>
        {confirmText}
      </OKAButton.Primary>
    </>
  );
}
