/*
 * Shows text inputs, a search field, single-choice lists and date pickers, most of them tied to
 * state held here. Some samples share a value on purpose of comparison, so editing one changes
 * another: the name and e-mail fields use one text, and the date inputs use one date. Samples
 * without a value prop, such as the password, are left to keep their own text.
 */
import { useState } from 'react';
import { SingleSelectInput } from '@/ui/controls/SingleSelectInput';
import { DateTimePicker } from '@/ui/dates/DateTimePicker';
import { InputDate } from '@/ui/dates/InputDate';
import { InputLine } from '@/ui/fields/InputLine';
import { SearchInput } from '@/ui/fields/SearchInput';
import { TitleInput } from '@/ui/fields/TitleInput';
import { CommonClipboard } from '@/ui/texts/CommonClipboard';
import { OKAButton } from '../OKAButton';
import { type KitSectionProps, Sample } from './Sample';

export function KitFields({ isDark }: KitSectionProps) {
  // Feeds both the name and the e-mail field. Only the first passes `maxChar`, so the value set
  // through the e-mail field isn't bound by that prop and may reach the name field with more than
  // 15 characters.
  const [name, setName] = useState('');
  const [bio, setBio] = useState('I play the cello.');
  const [search, setSearch] = useState('');
  // The label itself is the stored value, so this initial text has to be spelt exactly like one of
  // the `levels`.
  const [level, setLevel] = useState('all levels');
  // Taken once on mount, so the upper limit for the date and the value given to the reminder
  // picker stay the same object across renders. It doesn't move on if the section stays open past
  // midnight.
  const [today] = useState(() => new Date());
  // Undefined until something is confirmed, which leaves the date inputs without a scheduled date
  // at first.
  const [date, setDate] = useState<Date>();
  // Spread last into the three date inputs, so these props win over any of the same name set
  // before. Confirming in one input updates all three.
  const moment = { scheduledDate: date, onConfirm: setDate, isDark };
  // Handed to the picker together with its setter: the button only opens it, and closing is up to
  // the picker.
  const [isReminderOpen, setReminderOpen] = useState(false);
  // Both single-choice samples use these items and `level`, so a choice made on the sheet also
  // shows on the full screen.
  const levels = ['all levels', 'beginner', 'intermediate', 'advanced'].map((label) => ({
    label,
    // Each item closes over its own label: pressing 'beginner' stores 'beginner'.
    onPress: () => setLevel(label),
  }));

  return (
    <>
      <Sample name="One line, at most 15 characters">
        <InputLine label="Name" maxChar={15} value={name} onChangeText={setName} isDark={isDark} />
      </Sample>
      <Sample name="Several lines with a counter">
        <InputLine
          label="About you"
          numberOfLines={3}
          maxChar={250}
          value={bio}
          onChangeText={setBio}
          isDark={isDark}
        />
      </Sample>
      <Sample name="E-mail, with an icon">
        <InputLine
          type="email"
          placeholder="E-mail"
          value={name}
          onChangeText={setName}
          icon="Envelope_S"
          isDark={isDark}
        />
      </Sample>
      <Sample name="Password">
        <InputLine type="password" placeholder="Password" isDark={isDark} />
      </Sample>
      <Sample name="Wrong">
        <InputLine placeholder="Code" isError errorMessage="This code has expired" isDark={isDark} />
      </Sample>
      <Sample name="Underlined">
        <InputLine hideBox placeholder="Title" isDark={isDark} />
      </Sample>
      <Sample name="Under a heading">
        <TitleInput title="What did you practise?" placeholder="Scales" isDark={isDark} />
      </Sample>
      <Sample name="Search">
        <SearchInput value={search} onChangeText={setSearch} isDark={isDark} />
      </Sample>
      <Sample isLight name="One of a list, on a sheet">
        <SingleSelectInput title="Level" body="Who is this group for?" value={level} actionItems={levels} />
      </Sample>
      <Sample isLight name="One of a list, on a full screen">
        <SingleSelectInput isOverlay title="Level" value={level} actionItems={levels} />
      </Sample>
      <Sample name="A day up to today, a time, and both">
        <InputDate isDate maxDate={today} placeholder="Choose a date" {...moment} />
        <InputDate isTime placeholder="Select time" {...moment} />
        <InputDate isErr errorMessage="Please choose a date" placeholder="When?" {...moment} />
      </Sample>
      <Sample name="A time in steps of 15 minutes">
        <OKAButton.Tertiary isSmall isDark={isDark} onPress={() => setReminderOpen(true)}>
          Open reminder time
        </OKAButton.Tertiary>
        <DateTimePicker
          mode="time"
          minuteStep={15}
          title="Reminder time"
          confirmText="Set time"
          value={today}
          onConfirm={setDate}
          isOpen={isReminderOpen}
          setOpen={setReminderOpen}
          isDark={isDark}
        />
      </Sample>
      <Sample name="Copied by a press">
        <CommonClipboard body="VIVACE" />
      </Sample>
    </>
  );
}
