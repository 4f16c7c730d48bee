import { useState } from 'react';
import { track } from '@/base/tracking/track';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import type { FollowStats } from '@/data/users/contract/PublicUser';
import { useFollowStatsQuery, useUserFollow } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { tellFailedWrite } from '@/ui/notices/failedWrites';
import { OKA } from '@/ui/OKA';

function getLabel({ isFollowing, isFollower }: FollowStats): string {
  if (isFollowing) return isFollower ? 'Friends' : 'Following';
  return isFollower ? 'Follow back' : 'Follow';
}

export function StudioFollowButton({ studio }: { studio: StudioRecord }) {
  const isMine = useStudioIsMine(studio);
  const uid = studio.author?.uid;
  if (!uid || isMine) return null;
  return <FollowPill uid={uid} isEnded={studio.isEnded} />;
}

function FollowPill({ uid, isEnded }: { uid: string; isEnded?: boolean }) {
  const { me } = useMe();
  const { onFollowUpdate, onUnfollowUpdate } = useUserFollow();
  const { data } = useFollowStatsQuery({ args: { userId: uid } });
  // Decided once: the button stays after a tap to show its new label, and never appears for those who already
  // follow.
  const [isOffered, setIsOffered] = useState<boolean>();
  if (data && isOffered === undefined) setIsOffered(!data.isFollowing);
  if (!data || !isOffered) return null;

  const toggle = () => {
    if (data.isFollowing) return tellFailedWrite(onUnfollowUpdate(uid), true);
    track('Follow Button Tapped', {
      userId: me.uid,
      source: `studio_player_${isEnded ? 'end' : 'live'}`,
    });
    return tellFailedWrite(onFollowUpdate(uid), true);
  };
  return (
    <OKA.Box
      padding="XXS"
      paddingLeft="S"
      paddingRight="S"
      borderRadius="Round"
      borderColor="CosmicHaze"
      onPress={toggle}
    >
      <OKA.Text.Desc1 bold white>
        {getLabel(data)}
      </OKA.Text.Desc1>
    </OKA.Box>
  );
}
