import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import type { OnboardingJourneyEntry } from '@/data/users/contract/onboarding';
import type { DocumentData } from '@/platform/database/Database';
import type { Services } from '../Services';
import { SYSTEM_ACCOUNT } from '../SYSTEM_ACCOUNT';
import { notify } from './notify';
import { onWritten } from './onWritten';

const isAtFirstSteps = (user: DocumentData = {}) =>
  ((user.onboardingJourney ?? []) as OnboardingJourneyEntry[]).some(({ type }) => type === 'ONBOARDING');

/** Sent once, after the onboarding, which administrators can repeat. */
export function welcomeNewcomers(services: Services): void {
  onWritten(services, 'users', ({ ids: [uid = ''], before, after }) => {
    if (!after || !isAtFirstSteps(before) || isAtFirstSteps(after)) return;
    const { welcome } = NOTIF_TYPE;
    const notices = services.store.all(`users/${uid}/notifications`);
    if (notices.some(({ data }) => data.notificationType === welcome.id)) return;
    notify(services, uid, { type: welcome, authorId: SYSTEM_ACCOUNT.uid });
  });
}
