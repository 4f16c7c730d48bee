import { screen } from '@testing-library/react-native';
import type { UserActivity } from '@/data/users/contract/UserActivity';
import { QuestActivityListItem } from '@/features/activity/public/QuestActivityListItem';
import { renderApp, settle } from '../../app/support/renderApp';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const users = {
  ana: { name: 'Ana', avatarUrl: 'a.webp' },
  ben: { name: 'Ben' },
  blocker: { name: 'Bo', isRedacted: true },
  gone: null,
};

test.each([
  ['ana', 'ben', true, true],
  ['ana', 'blocker', true, false],
  ['ana', 'gone', true, false],
  ['blocker', 'blocker', false, false],
])(
  'a row of %s in the studio of %s only opens pages that can be shown',
  async (userId, host, hasProfile, hasStudio) => {
    const activity = {
      id: 'a',
      type: 'studio-listen',
      userId,
      studioId: 's',
      timeCreated: new Date(),
      metadata: { studioId: 's', studioAuthorId: host },
    } as UserActivity;
    renderApp(<QuestActivityListItem activity={activity} />, { 'http-getUsers': () => ({ users }) });
    await settle();
    const canPress = (name: RegExp) => screen.queryAllByRole('button', { name }).length > 0;
    expect([/^Profile of Ana/, /^Ana listened/, /█/].map(canPress)).toEqual([hasProfile, hasStudio, false]);
    // A pressable name would be a second button for the profile, named by its text alone.
    expect(screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel)).not.toContain(
      undefined,
    );
  },
);
