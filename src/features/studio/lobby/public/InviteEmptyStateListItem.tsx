import { useBranchLinkInvite } from '@/common/links/sharing';
import { OKA } from '@/ui/OKA';

interface Props {
  needsToConnectFriends: boolean;
  searchValue: string;
}

/** Shown when there is nobody to invite: the user has no friends yet, or none match the search. */
export function InviteEmptyStateListItem({ needsToConnectFriends, searchValue }: Props) {
  const { showShareSheet } = useBranchLinkInvite();
  if (needsToConnectFriends) {
    return (
      <OKA.ListEmpty
        isDark
        title="Connect with friends first"
        body="Invite your friends to join Virel or meet new friends in our community."
        buttonText="Invite via..."
        onPress={showShareSheet}
      />
    );
  }
  if (searchValue === '') return null;
  return (
    <OKA.ListEmpty
      isDark
      title={`No results for "${searchValue}"`}
      body="Try searching for a different name."
    />
  );
}
