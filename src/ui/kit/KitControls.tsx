/*
 * Shows switches, segmented controls and a sort and filter bar with working state. The controls
 * are driven from outside: each gets its current value as a prop and reports a press through a
 * callback that sets the state here, which renders it anew. The choices live only as long as the
 * section is mounted.
 */
import { useState } from 'react';
import { SegControl } from '@/ui/controls/SegControl';
import { SortControl } from '@/ui/controls/SortControl';
import { InputBool } from '@/ui/fields/InputBool';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

export function KitControls({ isDark }: KitSectionProps) {
  // Drives two switches at once: the first shows `isOn`, the second its opposite. Either one flips
  // it, so they always change together, starting with the first on and the second off.
  const [isOn, setOn] = useState(true);
  // The literal types tie the state to the `pages` of its control, so a page that is renamed has
  // to be renamed in both places.
  const [mode, setMode] = useState<'practice' | 'performance'>('practice');
  const [tab, setTab] = useState<'chat' | 'live' | 'activity'>('live');
  const [sortType, setSortType] = useState('most-recent');
  // Pressing the chosen filter again clears it, while pressing another replaces it: from 'piano',
  // 'violin' selects violin, and a second 'violin' leaves no filter chosen. Sorting has no such
  // toggle.
  const [filterType, setFilterType] = useState('piano');

  return (
    <>
      <Sample name="Switch">
        <InputBool
          label="Studio alerts"
          footer={LONG_TEXT}
          value={isOn}
          onValueChange={() => setOn(!isOn)}
          isDark={isDark}
        />
      </Sample>
      <Sample name="Switch, smaller, with a link">
        <InputBool
          label="Reminders"
          labelSize="Body1"
          buttonText="Choose days"
          onPressButtonText={() => {}}
          value={!isOn}
          onValueChange={() => setOn(!isOn)}
          isDark={isDark}
        />
      </Sample>
      <Sample name="Switch, disabled">
        <InputBool label="Zen mode" value disabled isDark={isDark} />
      </Sample>
      <Sample name="Two pages">
        <SegControl
          pages={['practice', 'performance']}
          labels={['Practice', 'Perform']}
          page={mode}
          setPage={setMode}
          isGradient
          isDark={isDark}
        />
      </Sample>
      <Sample name="Three pages">
        <SegControl
          pages={['chat', 'live', 'activity']}
          page={tab}
          setPage={setTab}
          indicators={[true, false, true]}
          isDark={isDark}
        />
      </Sample>
      <Sample name="Sort and filter">
        <SortControl
          sortBys={['most-recent', 'least-practiced', 'title']}
          sortType={sortType}
          onSort={setSortType}
          filterTypes={['piano', 'violin', 'cello', 'clarinet', 'guitar']}
          filterType={filterType}
          onFilter={(key) => setFilterType(key === filterType ? '' : key)}
          scrollEnabled
          isDark={isDark}
        />
      </Sample>
    </>
  );
}
