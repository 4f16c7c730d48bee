import { getKey } from '@/base/getKey';
import { handleError } from '@/base/handleError';
import { whenUserGone } from '@/base/session/userGone';
import type { AccountForm } from '@/data/users/contract/onboarding';
import { deviceStorage } from '@/platform/storage/deviceStorage';

const KEY = getKey('sign-up-answers');

/** Sign-up answers, saved until the user document exists, because the app may be closed before that. */
export const savedAnswers = {
  save: ({ name, email, age }: AccountForm): Promise<void> =>
    deviceStorage.setItem(KEY, JSON.stringify({ name, email, age })).catch(handleError),

  /** Ignores the answers of another account. */
  async read(email: AccountForm['email']): Promise<AccountForm> {
    const stored = await deviceStorage.getItem(KEY).catch(() => null);
    const answers = JSON.parse(stored ?? '{}') as AccountForm;
    return email && answers.email?.toLowerCase() === email.toLowerCase() ? answers : {};
  },

  drop: (): Promise<void> => deviceStorage.removeItem(KEY).catch(handleError),
};

whenUserGone(savedAnswers.drop);
