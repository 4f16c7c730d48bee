import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closePage, frontRouteKey, removeRoute } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { getGroupChanges, useGroupQuery } from '@/data/groups/groupRecord';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { Space } from '@/theme/Space';
import { SingleSelectInput } from '@/ui/controls/SingleSelectInput';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { QueryResult } from '@/ui/layout/QueryResult';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { SheetBaseStickyHeader } from '@/ui/sheets/SheetBaseStickyHeader';
import { GROUP_LEVELS, GROUP_PURPOSE_SET } from './GroupCreation';
import { GroupImageInput } from './GroupImageInput';
import { GroupLevelInput } from './GroupLevelInput';
import { GroupDescriptionInput, GroupTagsInput } from './GroupTextFields';
import { LONGEST_GROUP_NAME } from './getGroupNameError';

export function GroupEditScreen() {
  const { groupId } = useRoute<RouteProp<RootParams, 'GroupEdit'>>().params;
  const query = useGroupQuery({ args: { groupId } });
  const group = query.data?.data;
  if (group) return <GroupForm key={groupId} stored={group} />;
  return (
    <OKA.Screen>
      <SheetBaseStickyHeader title="Edit group" onCancel={closePage} />
      <QueryResult queries={[query]} />
    </OKA.Screen>
  );
}

/** "expert" can't be chosen here, but a group that has it keeps it. */
const LEVELS = GROUP_LEVELS.filter((level) => level !== 'expert');

function GroupForm({ stored }: { stored: GroupRecord }) {
  const { key } = useRoute();
  const { onEditGroup } = useGroupUpdate();
  const { onShowToast } = useToasts();
  // The record may be read again while the form is open.
  const [opened] = useState(stored);
  const [group, setGroup] = useState(stored);
  const { name, description, avatarUrl, isPublic, purpose, level, tags } = group;
  const change = (fields: Partial<GroupRecord>) => setGroup((current) => ({ ...current, ...fields }));

  // Keeps the stored picture while the upload of a new one is in flight.
  const changes = getGroupChanges(opened, {
    ...group,
    avatarUrl: avatarUrl === 'loading' ? opened.avatarUrl : avatarUrl,
  });

  const save = async () => {
    const outcome = await onEditGroup(opened.id, changes);
    if (outcome !== 'written') {
      showNotSaved();
      return;
    }
    if (frontRouteKey() !== key) onShowToast('Group saved');
    removeRoute(key);
  };

  return (
    <OKA.Screen>
      <SheetBaseStickyHeader
        title="Edit group"
        onCancel={closePage}
        buttonText="Save"
        isInactive={name.trim() === '' || Object.keys(changes).length === 0}
        onPress={save}
      />
      <KeyboardPage>
        <OKA.Scroll contentContainerStyle={styles.content}>
          <GroupImageInput avatarUrl={avatarUrl} onSelect={(picture) => change({ avatarUrl: picture })} />
          <View>
            <OKA.Text.H5>Group name</OKA.Text.H5>
            <OKA.Space.XS />
            <OKA.Textfield
              aria-label="Group name"
              placeholder="Name"
              value={name}
              maxChar={LONGEST_GROUP_NAME}
              onChangeText={(text) => change({ name: text })}
            />
          </View>
          <GroupDescriptionInput value={description} onChangeText={(text) => change({ description: text })} />
          <View>
            <SingleSelectInput
              title="Group type"
              value={isPublic ? 'public' : 'private'}
              actionItems={[
                {
                  label: 'public',
                  body: 'Anyone can find and join this group',
                  onPress: () => change({ isPublic: true }),
                },
                {
                  label: 'private',
                  body: 'Only invited users can view this group',
                  onPress: () => change({ isPublic: false }),
                },
              ]}
            />
          </View>
          <View>
            <SingleSelectInput
              title="Purpose"
              body="What is the main focus of this group?"
              value={purpose}
              itemSelected={GROUP_PURPOSE_SET.find(({ tag }) => tag === purpose)?.label}
              actionItems={GROUP_PURPOSE_SET.map(({ label, tag }) => ({
                label,
                onPress: () => change({ purpose: tag }),
              }))}
            />
          </View>
          <GroupLevelInput levels={LEVELS} value={level} onChange={(chosen) => change({ level: chosen })} />
          <GroupTagsInput value={tags} onChangeText={(text) => change({ tags: text })} />
        </OKA.Scroll>
      </KeyboardPage>
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({ content: { gap: Space.L, padding: Space.M, paddingBottom: Space.XL } });
