/*
 * Shows the details of a profile below its header: bio, instrument, level, join date and location,
 * each left out if it has no value. An empty profile gets an invitation that leads to the editor.
 */
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useDeveloperMode } from '@/common/DeveloperModeContext';
import type { FollowStats } from '@/data/users/contract/PublicUser';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { toLogOwner } from '@/features/progress/public/toLogOwner';
import { formatDateYear } from '@/format/dates';
import { formatCamel } from '@/format/names';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

/** Invites users whose own profile is empty to fill it in. */
export function ProfileInfo({ user, isEmpty }: { user: UserRecord & FollowStats; isEmpty: boolean }) {
  const { isDeveloperMode } = useDeveloperMode();
  // Comes before the `isEmpty` check, so a redacted user yields nothing at all, whatever the
  // caller passes.
  if (user.isRedacted) return null;
  // The caller decides what counts as empty and must set this for one's own profile only, since
  // the button opens the editor.
  if (isEmpty) {
    return (
      <OKA.Box full gap="S" borderRadius="L" backgroundColor="White">
        <OKA.Text.H4>Tell us about yourself!</OKA.Text.H4>
        <OKA.Text.Body1>
          Your profile page is what others on Virel see about you. Add details and write a short bio.
        </OKA.Text.Body1>
        <OKA.Button.Primary onPress={() => goTo('ProfileEdit')}>Edit profile</OKA.Button.Primary>
      </OKA.Box>
    );
  }
  const { bio, instrument, level, createdAt, location } = user;
  // `Boolean` matters for the strings: a bare `bio && ...` would leave an empty string as a child
  // of the View, outside a text element. The join date can be pressed only in developer mode,
  // where it opens the weekly practice of this user.
  return (
    <View style={styles.details}>
      {Boolean(bio) && <OKA.Text.Body1 numberOfLines={6}>{bio}</OKA.Text.Body1>}
      {Boolean(instrument) && <OKA.IconLabel.Body1 icon="MusicNote_S" label={formatCamel(instrument)} />}
      {Boolean(level) && <OKA.IconLabel.Body1 icon="Level_S" label={formatCamel(level)} />}
      {createdAt && (
        <OKA.IconLabel.Body1
          icon="Calendar"
          label={`Joined ${formatDateYear(createdAt)}`}
          onPress={isDeveloperMode ? () => goTo('WeeklyPractice', { forUser: toLogOwner(user) }) : undefined}
        />
      )}
      {Boolean(location) && <OKA.IconLabel.Body1 icon="Globe_S" label={location} />}
    </View>
  );
}

const styles = StyleSheet.create({ details: { width: '100%', gap: Space.XS, paddingTop: Space.XS } });
