import { useState } from 'react';
import { useClientVersionSupported } from '@/base/flags/useClientVersionSupported';
import { PLAYSTORE_URL } from '@/base/pages';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';
import { useAppUpdates } from './useAppUpdates';
import { useIsInStudio } from './useIsInStudio';
import { useSheetTurn } from './useSheetTurn';

const PATCH = {
  title: 'New patch available',
  body: 'To receive the latest patch, please restart Virel.',
  buttonText: 'Restart',
};

const NEW_BUILD = {
  title: 'Fixes and features',
  body: "We've released a major upgrade to performance and stability, including many technical improvements. We hope you enjoy it!",
  buttonText: 'Update on Google Play',
};

/** Can't be dismissed, unless the update fails to download. */
export function UpdateSheet() {
  const isSupported = useClientVersionSupported();
  const { isUpdateAvailable, isDownloading, hasFailed, fetchUpdate } = useAppUpdates();
  const [isPutOff, setPutOff] = useState(false);
  const isPatch = isUpdateAvailable && !isPutOff;
  const isInStudio = useIsInStudio();
  const isVisible = useSheetTurn((isPatch || !isSupported) && !isInStudio, { isUrgent: true });
  const canClose = isPatch && hasFailed;
  const { title, body, buttonText } = isSupported || isPatch ? PATCH : NEW_BUILD;

  return (
    <OKA.Sheet.Base
      hideTab
      isDisableSwipe={!canClose}
      modalVisible={isVisible}
      setModalVisible={() => setPutOff(true)}
      isInactive={isDownloading}
      buttonText={buttonText}
      onPress={isPatch ? fetchUpdate : () => handleHref(PLAYSTORE_URL)}
    >
      <OKA.Space.S />
      <OKA.Text.Overline color="Pebble">PRODUCT UPDATE</OKA.Text.Overline>
      <OKA.Space.XS />
      <OKA.Text.H2>{title}</OKA.Text.H2>
      <OKA.Space.S />
      <OKA.Text.Body2 color="Pebble">{body}</OKA.Text.Body2>
      {canClose && (
        <>
          <OKA.Space.M />
          <OKA.Button.Tertiary onPress={() => setPutOff(true)}>Not now</OKA.Button.Tertiary>
        </>
      )}
    </OKA.Sheet.Base>
  );
}
