import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LIMIT } from '@/data/contract/LIMIT';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { useUsersFollowQuery } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { searchFriends } from '@/data/users/searchFriends';
import { AudienceInviteItem } from '@/features/studio/lobby/public/AudienceInviteItem';
import { InviteEmptyStateListItem } from '@/features/studio/lobby/public/InviteEmptyStateListItem';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { TapArea } from '@/ui/controls/TapArea';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { PerformanceStep, type PerformanceTabProps } from './PerformanceStep';

export function PerformanceCreateInvitesTab({
  form: { invites, toggleInvite, isInviteAll, setIsInviteAll },
  friendSearch,
  onSearchFriends,
  onBack,
  onNext,
}: PerformanceTabProps) {
  const { uid: userId } = useMe().me;
  const query = useUsersFollowQuery({ args: { userId, followType: 'friends', limit: LIMIT.S } });
  const { data: friends, ...pages } = usePagedList(query);
  const list = useRef<FlashListRef<PublicUser>>(null);
  const [fieldTop, setFieldTop] = useState(0);
  const chosen = invites.map(({ uid }) => uid);
  return (
    <PerformanceStep onBack={onBack} nextText="Final review" onNext={onNext}>
      <OKA.List
        {...pages}
        ref={list}
        isDark
        data={searchFriends(friends, friendSearch, userId)}
        extraData={[invites, isInviteAll]}
        keyExtractor={({ uid }) => uid}
        ItemSeparatorComponent={OKA.Space.M}
        contentContainerStyle={styles.list}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <AudienceInviteItem
            isMultipleSelect
            item={item}
            studioInvites={chosen}
            isDisabled={isInviteAll}
            onPressAddInvite={toggleInvite}
          />
        )}
        ListHeaderComponent={
          <>
            <TapArea onPress={dismissKeyboard} style={styles.heading}>
              <OKA.TitleBody.H2
                isDark
                overline="Performance"
                title="Let's invite your friends"
                body="Send a notification right when you start. You can also do this during your performance."
              />
            </TapArea>
            <View onLayout={({ nativeEvent }) => setFieldTop(nativeEvent.layout.y)}>
              <OKA.SearchInput
                isDark
                placeholder="Search for friends to invite"
                value={friendSearch}
                onChangeText={(text) => {
                  onSearchFriends(text);
                  pages.onEndReached();
                }}
                onFocus={() => list.current?.scrollToOffset({ offset: fieldTop, animated: true })}
                onPressDone={() => {
                  onSearchFriends('');
                  dismissKeyboard();
                }}
              />
            </View>
            <View style={styles.all}>
              <OKA.Text.Button3 color="Paper" onPress={() => setIsInviteAll(!isInviteAll)}>
                {isInviteAll ? 'Deselect all' : 'Select all'}
              </OKA.Text.Button3>
            </View>
          </>
        }
        ListEmptyComponent={
          <InviteEmptyStateListItem
            needsToConnectFriends={friends.length === 0}
            searchValue={friendSearch.trim()}
          />
        }
        height="100%"
      />
    </PerformanceStep>
  );
}

const styles = StyleSheet.create({
  list: { padding: Space.M },
  heading: { paddingBottom: Space.M },
  all: { alignItems: 'flex-end', paddingVertical: Space.M },
});
