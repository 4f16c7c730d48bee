import { InfiniteHits } from '@/features/search/public/InfiniteHits';
import { useInstantSearch } from '@/features/search/public/InstantSearch';
import { OKA } from '@/ui/OKA';
import { type Invitee, InviteeRow } from '@/ui/people/InviteeRow';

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
          <InviteeRow
            invitee={user}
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
