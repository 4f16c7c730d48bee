/*
 * Explains a block in place of the profile, and renders nothing when the profile may be shown.
 */
import type { FollowStats } from '@/data/users/contract/PublicUser';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { OKA } from '@/ui/OKA';

interface Props {
  user: UserRecord & FollowStats;
  showProfile: boolean;
  onShowProfile: () => void;
}

/** Replaces the profile if one of the two users has blocked the other. */
export function ProfileBlocked({ user, showProfile, onShowProfile }: Props) {
  // Falls back to the plain name if the username is empty.
  const name = user.username ? `@${user.username}` : user.name;
  // Checked first: if both users have blocked each other, this text wins and no button to view the
  // profile is offered.
  if (user.isRedacted) {
    return (
      <>
        <OKA.Space.M />
        <OKA.Text.H4>{`${name} has blocked you`}</OKA.Text.H4>
        <OKA.Text.Body1>
          You will not be able to follow them, see their profile, or view their activity.
        </OKA.Text.Body1>
      </>
    );
  }
  // `showProfile` belongs to the parent, which must set it in `onShowProfile` for this notice to
  // disappear.
  if (!user.isBlocked || showProfile) return null;
  return (
    <>
      <OKA.Space.M />
      <OKA.Text.H4>{`${name} is blocked`}</OKA.Text.H4>
      <OKA.Text.Body1>
        Are you sure you want to see their profile? Viewing it won't unblock them.
      </OKA.Text.Body1>
      <OKA.Space.XS />
      <OKA.Button.Primary isSmall onPress={onShowProfile}>
        View profile
      </OKA.Button.Primary>
    </>
  );
}
