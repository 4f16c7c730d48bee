/*
 * Shows rows and pills that pair an icon with text: labels in five sizes, pills, menu rows, a time
 * span and guide rows. Everything is fixed input and the handlers are `noop`, so this section only
 * shows looks and layout. `LONG_TEXT` stands in for some labels to show how a row copes with more
 * text than fits on a line.
 */
import { noop } from '@/base/noop';

import { StartAndEnd } from '@/ui/dates/StartAndEnd';
import { GroupDetailListItem } from '@/ui/lists/GroupDetailListItem';
import { ListItemActionIcon } from '@/ui/lists/ListItemActionIcon';
import { SwitchListItem } from '@/ui/lists/SwitchListItem';
import { IconLabel } from '@/ui/texts/IconLabel';
import { PillIconLabel } from '@/ui/texts/PillIconLabel';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

/**
 * `isDark` is left out for the menu rows and the time span: their samples are marked `isLight`
 * instead. A row moved from there to another sample would need the prop.
 */
export function KitLabels({ isDark }: KitSectionProps) {
  // The switch among the menu rows has a fixed `value` and a handler that does nothing, so a press
  // never changes the prop it is given. The time span runs for exactly three days, with the same
  // time of day at both ends.
  return (
    <>
      {(['Overline', 'Body1', 'Body2', 'S', 'M'] as const).map((size) => {
        // The literal `size` picks a member of `IconLabel`, so adding a size to the array compiles
        // only if such a member exists. The capital letter makes JSX treat it as a component.
        const Label = IconLabel[size];
        return (
          <Sample key={size} name={`Icon and label ${size}`}>
            <Label icon="MusicNote" label="Add a piece" isDark={isDark} onPress={noop} />
          </Sample>
        );
      })}
      <Sample name="Disabled, and long">
        <IconLabel.M
          icon="MusicNote"
          label="Add a piece"
          isDark={isDark}
          isDisabled
          onPress={noop}
          withMargin
        />
        <IconLabel.M icon="MusicNote" label={LONG_TEXT} isDark={isDark} />
      </Sample>
      <Sample name="Pills" row>
        <PillIconLabel label="Piano" isDark={isDark} />
        <PillIconLabel label="Live" icon="Flame_S" isDark={isDark} onPress={noop} />
        <PillIconLabel label="5:00" icon="Timer_XS" xs bold isDark={isDark} />
        <PillIconLabel
          label="Sort"
          iconR="ChevronDown_S"
          iconRColor={isDark ? 'White' : 'Carbon'}
          isDark={isDark}
        />
      </Sample>
      <Sample isLight name="Menu rows">
        <GroupDetailListItem icon="People" title="Members" label="24" onPress={noop} />
        <GroupDetailListItem icon="Bell" title={LONG_TEXT} label="Off" onPress={noop} />
        <SwitchListItem icon="Bell" label="Notifications" footer={LONG_TEXT} value onChange={noop} />
        <GroupDetailListItem icon="Exit" title="Leave group" isDelete onPress={noop} />
      </Sample>
      <Sample isLight name="Start and end">
        <StartAndEnd timeStarted="2026-01-05T15:07" timeEnded="2026-01-08T15:07" />
      </Sample>
      <Sample name="Guide rows">
        <ListItemActionIcon
          icon="Handshake"
          title="Respect the game"
          body={LONG_TEXT}
          footer="Learn more"
          onPressFooter={noop}
          paddingH="None"
          isDark={isDark}
        />
        <ListItemActionIcon
          icon="Lightning"
          title="Earn XP"
          body="Play."
          circle
          paddingH="None"
          isDark={isDark}
        />
      </Sample>
    </>
  );
}
