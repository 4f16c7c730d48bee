/*
 * Lets the user pick friends for a new team on the quest from the route, then creates the team and
 * opens it. The screen owns the invitees and the search text: a press on a friend's row goes
 * through toggle, which checks the quest's limit, and the header shows the resulting list.
 * Searching filters the friends loaded so far and asks for further pages as the user types. While
 * the search field has focus, the invitations above it are collapsed, and picking a friend ends
 * the search and brings them back.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { RootParams } from '@/base/navigation/RootParams';
import { LIMIT } from '@/data/contract/LIMIT';
import { useCreateQuestMutation } from '@/data/quests/questTeam';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { useUsersFollowQuery } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { searchFriends } from '@/data/users/searchFriends';
import { formatPluralString } from '@/format/numbers';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { usePagedList } from '@/ui/lists/usePagedList';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { InviteeRow } from '@/ui/people/InviteeRow';
import { openOwnTeam } from './openOwnTeam';
import { QuestTeamSelectedInvitees } from './QuestTeamSelectedInvitees';

export function CreateQuestTeamScreen() {
  // The key identifies this screen's own route entry and is handed to openOwnTeam once the team
  // exists.
  const { key, params } = useRoute<RouteProp<RootParams, 'CreateQuestTeam'>>();
  const { quest } = params;
  const { onShowError } = useToasts();
  const { mutateAsync: create } = useCreateQuestMutation();
  // Whole users are kept, not just their uids, because the header shows them even when the current
  // search filters them out of the list.
  const [invitees, setInvitees] = useState<readonly PublicUser[]>([]);
  const [search, setSearch] = useState('');
  const [isSearching, setIsSearching] = useState(false);
  const friends = useFriends(search);
  const { maxInvites } = quest;
  const list = useRef<FlashListRef<PublicUser>>(null);

  /** The part above the friends collapses or expands, so the list scrolls back to its start. */
  const switchSearch = (isOn: boolean) => {
    // Focus, blur and endSearch can all report the same state, so the scroll happens just when the
    // value differs from the one in this render. A second "off" in a row leaves the list where it
    // is.
    setIsSearching(isOn);
    if (isOn !== isSearching) list.current?.scrollToOffset({ offset: 0 });
  };
  // Clears the text as well as the focus, so the full list of friends returns. The switch is
  // called directly rather than left to the blur event, which doesn't come if the field had no
  // focus.
  const endSearch = () => {
    setSearch('');
    dismissKeyboard();
    switchSearch(false);
  };
  // Compares uids, not objects, since a reloaded page of friends may hold a new object for the
  // same person.
  const remove = ({ uid }: PublicUser) => setInvitees(invitees.filter((invitee) => invitee.uid !== uid));
  const toggle = (friend: PublicUser) => {
    const isInvited = invitees.some(({ uid }) => uid === friend.uid);
    // The limit applies to additions alone. With maxInvites at 3 and three invitees, pressing a
    // fourth friend shows the error, while pressing one of the three still removes that friend.
    // The early return also skips endSearch, so the search stays as it was.
    if (!isInvited && invitees.length >= maxInvites) {
      onShowError(`You can only invite up to ${maxInvites} friends.`);
      return;
    }
    if (isInvited) remove(friend);
    else setInvitees([...invitees, friend]);
    endSearch();
  };
  // Sends just the uids of the invitees. The error handler is the second argument of then, so its
  // message stands for a failed creation and not for a failure in openOwnTeam.
  const submit = () =>
    create({ questId: quest.id, invitees: invitees.map(({ uid }) => uid) }).then(
      (result) => openOwnTeam(result, key),
      () => onShowError('Unable to create quest team. Please try again.'),
    );

  return (
    <OKA.Page>
      <OKA.NavTop noScroll />
      <KeyboardPage>
        <OKA.List
          {...friends.list}
          ref={list}
          keyboardShouldPersistTaps="handled"
          keyExtractor={({ uid }) => uid}
          extraData={invitees}
          renderItem={({ item }) => (
            <View style={styles.friend}>
              <InviteeRow
                invitee={item}
                isInvited={invitees.some(({ uid }) => uid === item.uid)}
                onPress={() => toggle(item)}
              />
            </View>
          )}
          ItemSeparatorComponent={OKA.Space.S}
          ListHeaderComponent={
            <View style={styles.header}>
              <Collapsible isCollapsed={isSearching}>
                <Invitations quest={quest} invitees={invitees} onPressRemove={remove} />
              </Collapsible>
              <OKA.Text.H3 role="heading">Friends</OKA.Text.H3>
              <OKA.SearchInput
                value={search}
                placeholder="Search friends"
                onChangeText={(text) => {
                  // Each change of the text also requests more friends, because the search sees
                  // loaded ones only: a match on a later page can't appear until that page
                  // arrives.
                  setSearch(text);
                  friends.readOn();
                }}
                onFocus={() => switchSearch(true)}
                onBlur={() => switchSearch(false)}
                onPressDone={endSearch}
              />
            </View>
          }
          height="100%"
        />
        <OKA.ButtonSticky
          isBelow
          hasGradient
          buttonText="Create team"
          isInactive={invitees.length === 0}
          onPress={submit}
        />
      </KeyboardPage>
    </OKA.Page>
  );
}

/** Searches the loaded friends; `readOn` loads more of them. */
function useFriends(search: string) {
  // The user's own id serves twice, to select whose friends are loaded and as an argument of the
  // search.
  const { uid: userId } = useMe().me;
  const query = useUsersFollowQuery({ args: { userId, followType: 'friends', limit: LIMIT.S } });
  const { data, ...pages } = usePagedList(query);
  return {
    list: { ...pages, data: searchFriends(data, search, userId), ...getEmptyTexts(data.length > 0, search) },
    readOn: () => pages.onEndReached(),
  };
}

/**
 * Picks the text for an empty list. No loaded friends gives the invitation to connect, whatever
 * the search says. With friends loaded, a search for "zo" that matches nobody gives No results for
 * "zo", and an empty search falls back to the general message.
 */
function getEmptyTexts(hasFriends: boolean, search: string) {
  if (!hasFriends) {
    return {
      emptyTitle: 'Connect with friends first',
      emptyBody: 'Invite your friends to join Virel or meet new friends in our community.',
    };
  }
  return search
    ? { emptyTitle: `No results for "${search}"`, emptyBody: 'Try searching for a different name.' }
    : { emptyTitle: 'Unable to find any friends' };
}

interface InvitationsProps {
  quest: RootParams['CreateQuestTeam']['quest'];
  invitees: readonly PublicUser[];
  onPressRemove: (invitee: PublicUser) => void;
}

const Invitations = ({ quest, invitees, onPressRemove }: InvitationsProps) => {
  const { maxInvites, reservationDurationMinutes } = quest;
  // A reservation of 1 gives "1 minute", while 0 or 30 gives the plural.
  const time = `${reservationDurationMinutes} ${reservationDurationMinutes === 1 ? 'minute' : 'minutes'}`;
  return (
    <>
      <OKA.Text.H2>Create a quest team</OKA.Text.H2>
      <OKA.Text.Body1 color="Pebble">
        {`Start a new quest team and invite friends to join you. Their spots on your team will be reserved for ${time}.`}
      </OKA.Text.Body1>
      <OKA.Text.H3 role="heading">{`Invites (${invitees.length}/${maxInvites})`}</OKA.Text.H3>
      {invitees.length > 0 ? (
        <QuestTeamSelectedInvitees invitees={invitees} onPressRemove={onPressRemove} />
      ) : (
        <OKA.Text.Body1 color="Pebble">
          {`Start adding friends to your team. This quest allows inviting up to ${formatPluralString(maxInvites, 'friend')}.`}
        </OKA.Text.Body1>
      )}
    </>
  );
};

/** Collapses while the user searches, to make room for the results. */
function Collapsible({ isCollapsed, children }: { isCollapsed: boolean; children: ReactNode }) {
  // Undefined until the first layout, when the content is in normal flow and sets its own height.
  // From then on it is positioned absolutely and the outer view takes the measured number, which
  // gives the transition two fixed ends. If 240 was measured, collapsing goes from 240 to 0 and
  // expanding back to 240. The content stays mounted while collapsed, so a change in the invitees
  // is still measured.
  const [height, setHeight] = useState<number>();
  return (
    <Animated.View
      aria-hidden={isCollapsed}
      pointerEvents={isCollapsed ? 'none' : 'auto'}
      style={[styles.collapsible, isCollapsed ? styles.collapsed : { height, opacity: 1 }]}
    >
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.invitations, height !== undefined && styles.measured]}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { gap: Space.M, paddingHorizontal: Space.M, paddingBottom: Space.M },
  collapsible: {
    overflow: 'hidden',
    transitionProperty: ['height', 'opacity'],
    transitionDuration: 200,
  } as object,
  /** The content disappears at once, only the height is animated. */
  collapsed: { height: 0, opacity: 0, transitionProperty: 'height' } as object,
  invitations: { gap: Space.M, paddingBottom: Space.L },
  /** Absolute: a phone would otherwise squeeze the texts into the animated height and measure too little. */
  measured: { position: 'absolute', left: 0, right: 0 },
  friend: { paddingHorizontal: Space.M },
});
