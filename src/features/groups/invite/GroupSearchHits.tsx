import { InfiniteHits } from '@/features/search/public/InfiniteHits';
import { useInstantSearch } from '@/features/search/public/InstantSearch';
import { OKA } from '@/ui/OKA';
import { type Invitee, UserInviteItem } from './UserInviteItem';

interface Props {
  invites: readonly string[];
  onPressAddInvite: (user: Invitee) => void;
}

export function GroupSearchHits({ invites, onPressAddInvite }: Props) {
  const { sendClick } = useInstantSearch();
  return (
    <InfiniteHits
      searchType="people"
      extraData={invites}
      ListHeaderComponent={<OKA.Space.L />}
      renderItem={({ item }) => {
        const user = item as typeof item & Invitee;
        return (
          <UserInviteItem
            item={user}
            isInvited={invites.includes(user.uid)}
            onPress={() => {
              sendClick(item, '[Invite To Group] User toggled');
              onPressAddInvite(user);
            }}
          />
        );
      }}
    />
  );
}
