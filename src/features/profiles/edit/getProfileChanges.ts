import type { MeRecord } from '@/data/users/contract/MeRecord';
import type { UserRecord } from '@/data/users/contract/UserRecord';

/** The editor's texts. A field without a stored value is empty. */
export type ProfileForm = Record<(typeof FIELDS)[number], string>;

const FIELDS = ['name', 'bio', 'instrument', 'level', 'location', 'colorId', 'avatarUrl'] as const;

/** These can be changed, but not cleared. */
const KEPT: readonly string[] = ['name', 'instrument', 'colorId'];

export const toProfileForm = (user: UserRecord): ProfileForm =>
  Object.fromEntries(FIELDS.map((field) => [field, user[field] ?? ''])) as ProfileForm;

/** Returns only the fields that differ from what was stored. */
export function getProfileChanges(stored: ProfileForm, form: ProfileForm): Partial<MeRecord> {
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
