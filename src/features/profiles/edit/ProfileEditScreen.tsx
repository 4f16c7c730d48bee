import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closePage, goTo } from '@/base/navigation/navigate';
import { DIM_HEIGHT } from '@/base/screen';
import { COLORS } from '@/data/contract/COLORS';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { updateProfile, useUserProfileQuery } from '@/data/users/viewedUser';
import { formatName } from '@/format/names';
import { Space } from '@/theme/Space';
import { SingleSelectInput } from '@/ui/controls/SingleSelectInput';
import { FIELD_HEIGHT } from '@/ui/fields/fieldSizes';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { QueryResult } from '@/ui/layout/QueryResult';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { SheetBaseStickyHeader } from '@/ui/sheets/SheetBaseStickyHeader';
import { ProfileImageInput } from './ProfileImageInput';
import { ThemeSelect } from './ThemeSelect';

const LEVELS = ['beginner', 'intermediate', 'advanced', 'expert'];
const LONGEST_NAME = 25;
const LONGEST_BIO = 250;
const LONGEST_DETAIL = 25;

export function ProfileEditScreen() {
  const { uid } = useMe().me;
  const query = useUserProfileQuery({ args: { userId: uid } });
  const user = query.data?.data;
  if (user) return <ProfileEditor user={user} />;
  return (
    <OKA.Screen>
      <SheetBaseStickyHeader title="Edit Profile" onCancel={closePage} />
      <QueryResult queries={[query]} loading={<OKA.Loading />} />
    </OKA.Screen>
  );
}

function ProfileEditor({ user }: { user: UserRecord }) {
  const queryClient = useQueryClient();
  const { uid, username } = useMe().me;
  // Changes are relative to what the user has seen, not to what another device may write meanwhile.
  const [stored] = useState(() => toProfileForm(user));
  const [form, setForm] = useState(stored);
  const { onUpdateFields } = useUserUpdate();
  const { onShowError, onShowToast } = useToasts();
  const change = (field: keyof ProfileForm) => (value: string) =>
    setForm((current) => ({ ...current, [field]: value }));

  const changes = getProfileChanges(stored, form);

  const save = async () => {
    if (form.name.trim().length > LONGEST_NAME) {
      return onShowError(`Name cannot be more than ${LONGEST_NAME} characters`);
    }
    closePage();
    // An optimistic update of the profile, which is rolled back below if the write fails.
    updateProfile(queryClient, uid, changes);
    if ((await onUpdateFields(changes)) === 'written') return onShowToast('Profile updated.');
    const fields = Object.keys(changes) as (keyof UserRecord)[];
    updateProfile(queryClient, uid, Object.fromEntries(fields.map((field) => [field, user[field]])));
    onShowError('Unable to update your profile');
  };

  return (
    <OKA.Screen>
      <KeyboardPage>
        <OKA.Scroll hasSticky paddingBottom={DIM_HEIGHT / 3}>
          <SheetBaseStickyHeader
            title="Edit Profile"
            onCancel={closePage}
            buttonText="Save"
            isInactive={Object.keys(changes).length === 0}
            onPress={save}
          />
          <View style={styles.form}>
            <ProfileImageInput avatarUrl={form.avatarUrl} onSelect={change('avatarUrl')} />
            <OKA.TitleInput
              title="Name"
              value={form.name}
              onChangeText={(name) => change('name')(formatName(name))}
            />
            <View style={styles.field}>
              <OKA.Text.H5>Username</OKA.Text.H5>
              <OKA.Box
                full
                paddingV="S"
                paddingLeft="M"
                paddingRight="M"
                backgroundColor="Paper"
                borderRadius="Default"
                aria-label={username ? `Username, ${username}` : 'Username'}
                style={styles.username}
                onPress={() => goTo('ProfileUsername')}
              >
                {/* The space preserves the line's height. */}
                <OKA.Text.Body1 noLineHeight>{username || ' '}</OKA.Text.Body1>
              </OKA.Box>
            </View>
            <OKA.TitleInput
              title="Bio"
              numberOfLines={3}
              maxChar={LONGEST_BIO}
              value={form.bio}
              onChangeText={change('bio')}
            />
            <OKA.TitleInput
              title="Instrument"
              maxChar={LONGEST_DETAIL}
              value={form.instrument}
              onChangeText={change('instrument')}
            />
            <View style={styles.choice}>
              <SingleSelectInput
                title="Skill level"
                detail="Your experience with your main instrument(s)."
                value={form.level}
                actionItems={LEVELS.map((level) => ({ label: level, onPress: () => change('level')(level) }))}
              />
            </View>
            <OKA.TitleInput
              title="Location"
              maxChar={LONGEST_DETAIL}
              value={form.location}
              onChangeText={change('location')}
            />
            <View style={styles.field}>
              <OKA.Text.H5>Theme</OKA.Text.H5>
              <View role="radiogroup" aria-label="Theme" style={styles.themes}>
                {COLORS.map(({ id, name, index }) => (
                  <ThemeSelect
                    key={id}
                    id={id}
                    name={name}
                    index={index}
                    selectedId={form.colorId}
                    onSelect={change('colorId')}
                  />
                ))}
              </View>
            </View>
          </View>
        </OKA.Scroll>
      </KeyboardPage>
    </OKA.Screen>
  );
}

/** The editor's texts. A field without a stored value is empty. */
type ProfileForm = Record<(typeof FIELDS)[number], string>;

const FIELDS = ['name', 'bio', 'instrument', 'level', 'location', 'colorId', 'avatarUrl'] as const;

/** These can be changed, but not cleared. */
const KEPT: readonly string[] = ['name', 'instrument', 'colorId'];

const toProfileForm = (user: UserRecord): ProfileForm =>
  Object.fromEntries(FIELDS.map((field) => [field, user[field] ?? ''])) as ProfileForm;

/** Returns only the fields that differ from what was stored. */
function getProfileChanges(stored: ProfileForm, form: ProfileForm): Partial<MeRecord> {
  const changes = FIELDS.map(
    (field) => [field, field === 'bio' ? form.bio : form[field].trim()] as const,
  ).filter(
    ([field, value]) =>
      value !== stored[field] &&
      !(field === 'avatarUrl' && value === 'loading') &&
      !(value === '' && KEPT.includes(field)),
  );
  return Object.fromEntries(changes);
}

const styles = StyleSheet.create({
  form: { gap: Space.L, padding: Space.M },
  field: { gap: Space.M },
  username: { minHeight: FIELD_HEIGHT, justifyContent: 'center' },
  choice: { gap: Space.XS },
  themes: { flexDirection: 'row', justifyContent: 'center' },
});
