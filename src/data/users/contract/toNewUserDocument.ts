/** What a sign-up has gathered; every answer may still be missing. */
export interface AccountForm {
  name?: string | null;
  avatarUrl?: string | null;
  email?: string | null;
  /** Key of the main instrument. */
  instrument?: string | null;
  goalCount?: number | null;
  age?: number | null;
}

/** The profile fields of a new account. */
export const toNewUserDocument = ({ name, avatarUrl, email, instrument, goalCount, age }: AccountForm) => ({
  isTeacher: false,
  name: name?.trim() ?? '',
  avatarUrl: avatarUrl ?? '',
  bio: '',
  email: email ?? '',
  instrument: instrument ?? 'music',
  studioMedia: [instrument ?? 'music'],
  goalCount: goalCount ?? 3,
  age: age ?? 0,
});
