import { type ReactElement, useRef, useState } from 'react';
import { Text } from 'react-native';

import { noop } from '@/base/noop';
import { ShareSheet } from '@/ui/sheets/ShareSheet';
import { SheetBaseStickyHeader } from '@/ui/sheets/SheetBaseStickyHeader';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import { SheetSingleSelect } from '@/ui/sheets/SheetSingleSelect';
import { OKAButton } from '../OKAButton';
import { OKASheet } from '../OKASheet';
import { OKASpacer } from '../OKASpacer';
import { OKAText } from '../OKAText';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

interface ShownSheet {
  isDark: boolean;
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
}

const sheets: Record<string, (sheet: ShownSheet) => ReactElement> = {
  Base: (sheet) => (
    <OKASheet.Base
      {...sheet}
      title="Your week"
      body={LONG_TEXT}
      overline="Practice"
      buttonText="Close"
      onPress={() => sheet.setModalVisible(false)}
    >
      <OKAText.Body1 white={sheet.isDark}>Two hours and ten minutes</OKAText.Body1>
    </OKASheet.Base>
  ),
  Tall: (sheet) => (
    <OKASheet.Base
      {...sheet}
      isTall
      hasGradient
      title={LONG_TEXT}
      buttonText="Done"
      onPress={() => sheet.setModalVisible(false)}
    >
      <OKAText.Body1 white={sheet.isDark}>The button stays at the lower edge</OKAText.Body1>
    </OKASheet.Base>
  ),
  Action: (sheet) => (
    <OKASheet.Action
      {...sheet}
      title="Group"
      actionItems={[
        { icon: 'Pin', label: 'Pin', onPress: noop },
        { icon: 'Bell', label: 'Alerts', onPress: noop },
        { icon: 'Exit', label: 'Leave', onPress: noop },
      ]}
    />
  ),
  Info: (sheet) => (
    <OKASheet.Info
      {...sheet}
      title="Golden hour"
      body={LONG_TEXT}
      onPress={() => sheet.setModalVisible(false)}
      onPressSecondary={noop}
      buttonTextSecondary="Read more"
      onPressNegative={() => sheet.setModalVisible(false)}
      footer="Ends at nine"
    >
      <OKAText.Body2 white={sheet.isDark}>{`${LONG_TEXT}. `.repeat(12)}</OKAText.Body2>
      <OKASpacer.M />
    </OKASheet.Info>
  ),
  'Info, loading': (sheet) => (
    <OKASheet.Info {...sheet} title="Joining" isLoading onPress={noop} buttonText="Join">
      <OKAText.Body2 white={sheet.isDark} onPress={() => sheet.setModalVisible(false)}>
        Only the owner closes this sheet: press here
      </OKAText.Body2>
      <OKASpacer.M />
    </OKASheet.Info>
  ),
  Button: (sheet) => (
    <OKASheet.Button {...sheet} onPress={() => sheet.setModalVisible(false)}>
      <SheetBaseStickyHeader
        title="Instrument"
        isDark={sheet.isDark}
        onCancel={() => sheet.setModalVisible(false)}
        buttonText="Save"
        onPress={noop}
      />
    </OKASheet.Button>
  ),
  Form: (sheet) => (
    <OKASheet.Form
      {...sheet}
      title="Say thanks"
      placeholder="Your words"
      onPressSubmit={noop}
      toastMessage="Sent"
      footer="Only they can read it"
    />
  ),
  Edit: (sheet) => (
    <OKASheet.Edit
      {...sheet}
      title="Note"
      currentValue="Slower in bar 12"
      onPressSubmit={noop}
      toastMessage="Saved"
    />
  ),
  'Single choice': (sheet) => (
    <SheetSingleSelect
      {...sheet}
      title="Sort by"
      itemSelected="most-recent"
      actionItems={[{ label: 'most-recent' }, { label: 'title', body: LONG_TEXT }]}
    />
  ),
  Share: (sheet) => (
    <ShareSheet
      {...sheet}
      title="Invite"
      body="Bring a friend"
      message="Come and listen"
      link="https://virel.example/s/1"
      subject="Studio"
    />
  ),
  'Sheet on a sheet': (sheet) => <SheetOnSheet {...sheet} />,
};

function SheetOnSheet(sheet: ShownSheet) {
  const [isInnerOpen, setInnerOpen] = useState(false);
  return (
    <OKASheet.Base
      {...sheet}
      title="Below"
      height
      buttonText="Open another"
      onPress={() => setInnerOpen(true)}
    >
      <OKASheet.Base {...sheet} modalVisible={isInnerOpen} setModalVisible={setInnerOpen} title="On top" />
    </OKASheet.Base>
  );
}

export function KitSheets({ isDark }: KitSectionProps) {
  const [shown, setShown] = useState<string>();
  const list = useRef<SheetModalHandle>(null);
  return (
    <>
      {Object.entries(sheets).map(([name, draw]) => (
        <Sample key={name} name={name}>
          <OKAButton.Tertiary isDark={isDark} isSmall onPress={() => setShown(name)}>
            {`Open ${name}`}
          </OKAButton.Tertiary>
          {draw({ isDark, modalVisible: shown === name, setModalVisible: () => setShown(undefined) })}
        </Sample>
      ))}
      <Sample name="List">
        <OKAButton.Tertiary isDark={isDark} isSmall onPress={() => list.current?.present()}>
          Open list
        </OKAButton.Tertiary>
        <OKASheet.Multi
          sheetRef={list}
          isDark={isDark}
          title="Listeners"
          listData={Array.from({ length: 200 }, (_, index) => `Listener ${index + 1}`)}
          renderItem={({ item }) => (
            <OKAText.Body1 white={isDark} withMargin>
              {item}
            </OKAText.Body1>
          )}
          ListEmptyComponent={Text}
          buttonText="Close"
          onPress={() => list.current?.dismiss()}
        />
      </Sample>
    </>
  );
}
