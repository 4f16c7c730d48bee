import { LIMIT } from '@/data/contract/LIMIT';
import { useUsersFollowQuery } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { type Invitee, InviteeRow } from '@/ui/people/InviteeRow';

interface Props {
  invites: readonly string[];
  onPressAddInvite: (user: Invitee) => void;
}

export function InvitableFriends({ invites, onPressAddInvite }: Props) {
  const { uid: userId } = useMe().me;
  const query = useUsersFollowQuery({ args: { userId, followType: 'friends', limit: LIMIT.S } });
  const { data, ...pages } = usePagedList(query);
  const friends = data.filter(({ name }) => name);
  return (
    <OKA.List
      {...pages}
      data={friends}
      extraData={invites}
      keyExtractor={({ uid }) => uid}
      renderItem={({ item }) => (
        <InviteeRow
          invitee={item}
          isInvited={invites.includes(item.uid)}
          onPress={() => onPressAddInvite(item)}
        />
      )}
      ItemSeparatorComponent={OKA.Space.M}
      ListHeaderComponent={
        friends.length > 0 ? (
          <OKA.Text.H6 withMargin color="Pebble">
            Suggested
          </OKA.Text.H6>
        ) : null
      }
      emptyTitle="Make new friends"
      emptyBody="Search across Virel or share group externally to invite others."
      width="100%"
      height="auto"
      style={{ flex: 1 }}
    />
  );
}
