/*
 * Offers unfollowing, sharing, blocking and reporting for a user in an action sheet. The follow
 * relation decides which actions appear and how they are labelled. Blocking goes through a second
 * sheet that asks first, while unblocking takes effect at once.
 */
import { useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { URL_GUIDE } from '@/base/pages';
import { VirelAdminUid } from '@/base/systemAccount';
import { useBranchLinkProfile } from '@/common/links/sharing';
import { REPORT_FEATURE } from '@/data/contract/reports';
import type { FollowStats } from '@/data/users/contract/PublicUser';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { useUserFollow } from '@/data/users/follows';
import { useAuthStore } from '@/data/users/useAuthStore';
import { tellFailedWrite } from '@/ui/notices/failedWrites';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';

interface Props {
  user: UserRecord;
  followStats?: FollowStats;
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
}

export function ProfileOptionsSheet({ user, followStats, modalVisible, setModalVisible }: Props) {
  const { onUnfollowUpdate, onBlockUpdate } = useUserFollow();
  const { showShareSheet } = useBranchLinkProfile(user);
  const [isAsking, setAsking] = useState(false);
  // Must stay below the hooks, which have to run on every render. Until the relation is loaded
  // there is nothing to show, even if `modalVisible` is true.
  if (!followStats) return null;
  const { isBlocked = false, isFollowing = false, isRedacted = false } = followStats;
  const close = () => setModalVisible(false);

  // Serves both directions by sending the opposite of the current state: `isBlocked` false sends
  // true, and true sends false. Both sheets are closed before the request, so a failure is
  // reported after they have been dismissed.
  const changeBlock = () => {
    setAsking(false);
    close();
    return tellFailedWrite(onBlockUpdate(user, !isBlocked));
  };
  // The report is set up in the store before navigating, so the reported user and feature are
  // already there when the screen opens.
  const report = () => {
    close();
    useAuthStore.getState().initReport({ reporteeId: user.uid, featureId: REPORT_FEATURE.user.id });
    goTo('Report');
  };

  // Unfollow is hidden for a blocked user even if `isFollowing` is still true. The block action is
  // missing for the system account `VirelAdminUid`. The question is a sibling of the action sheet,
  // with its own visibility state.
  return (
    <>
      <OKA.Sheet.Action
        modalVisible={modalVisible}
        setModalVisible={setModalVisible}
        actionItems={[
          {
            icon: 'UserWithMinus',
            label: 'Unfollow',
            isHide: !isFollowing || isBlocked,
            // `close` is handed over as a callback and not called here, unlike in the other
            // handlers.
            onPress: () => tellFailedWrite(onUnfollowUpdate(user.uid, close)),
          },
          { icon: 'Share', label: 'Share profile', isHide: isRedacted, onPress: showShareSheet },
          {
            icon: isBlocked ? 'UserCircle' : 'Block',
            label: isBlocked ? 'Unblock' : 'Block',
            isHide: user.uid === VirelAdminUid,
            onPress: isBlocked ? changeBlock : () => setAsking(true),
          },
          { icon: 'Flag', label: 'Report', onPress: report },
        ]}
      />
      <OKA.Sheet.Info
        modalVisible={isAsking}
        setModalVisible={setAsking}
        title="Block this user?"
        body={`${user.name} will no longer be able to follow, message you, or see your studios.  `}
        onPress={changeBlock}
        buttonText="Block"
        onPressSecondary={() => setAsking(false)}
        buttonTextSecondary="Never mind"
        footer="Learn more on our Community Guidelines"
        onPressFooter={() => handleHref(URL_GUIDE)}
      />
    </>
  );
}
