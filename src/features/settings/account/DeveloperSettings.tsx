import { StyleSheet, View } from 'react-native';
import { FeatureFlagManager } from '@/base/flags/FeatureFlagManager';
import { DeveloperModeOnly, useDeveloperMode } from '@/common/DeveloperModeContext';
import { useMe } from '@/data/users/MeContext';
import { Space } from '@/theme/Space';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';

/** Visible only to the app's own staff. */
export function DeveloperSettings() {
  const { uid } = useMe().me;
  const { onShowToast } = useToasts();
  return (
    <>
      <DeveloperModeToggle />
      <DeveloperModeOnly
        title="Current User ID"
        description="View and copy the logged-in user's ID."
        style={styles.panel}
      >
        <OKA.Text.H5>User ID (tap to copy)</OKA.Text.H5>
        <OKA.Text.Body1
          onPress={() => onCopyToClipboard(uid, () => onShowToast('User ID copied to clipboard.'))}
        >
          {uid}
        </OKA.Text.Body1>
      </DeveloperModeOnly>
      <DeveloperModeOnly
        title="Enabled Feature Flags"
        description="Lists all feature flags that are enabled on the current device."
        style={styles.panel}
      >
        <EnabledFeatureFlagList />
      </DeveloperModeOnly>
    </>
  );
}

function DeveloperModeToggle() {
  const { isDeveloperModeAllowed, isDeveloperMode, toggleDeveloperMode } = useDeveloperMode();
  if (!isDeveloperModeAllowed) return null;
  return (
    <View style={styles.column}>
      <OKA.Bool label="Enable Developer Mode?" value={isDeveloperMode} onValueChange={toggleDeveloperMode} />
      <OKA.Text.Desc1 color="Pebble">
        Reveals features throughout the app that are only available to the Virel team for support or debugging
        purposes.
      </OKA.Text.Desc1>
    </View>
  );
}

function EnabledFeatureFlagList() {
  const enabled = FeatureFlagManager.get()
    .allFlags()
    .filter((flag) => flag.isOn())
    .map(({ key }) => key)
    .sort((a, b) => (a < b ? -1 : 1));
  return (
    <>
      <OKA.Text.H5>Enabled Feature Flags</OKA.Text.H5>
      <View style={styles.flags}>
        {enabled.map((key) => (
          <OKA.Text.Body1 key={key}>{key}</OKA.Text.Body1>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: Space.XS },
  panel: { gap: Space.XS, padding: Space.S },
  flags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.M },
});
