import { OKA } from '@/ui/OKA';
import { GroupCreateStep } from './GroupCreateStep';
import { GROUP_LEVELS, type GroupCreation } from './GroupCreation';
import { GroupLevelInput } from './GroupLevelInput';
import { GroupDescriptionInput, GroupTagsInput } from './GroupTextFields';
import { useCreateGroup } from './useCreateGroup';

/** The second step, for public groups only: what helps others to find the group. */
export function GroupCreateDetail(creation: GroupCreation) {
  const { group, onChange, isSubmitting } = creation;
  const { name, description, level, tags } = group;
  const createGroup = useCreateGroup(creation);
  return (
    <GroupCreateStep>
      <OKA.Text.H2>{`Help others discover ${name.trim()}`}</OKA.Text.H2>
      <GroupDescriptionInput value={description} onChangeText={(text) => onChange({ description: text })} />
      <GroupLevelInput
        levels={GROUP_LEVELS}
        value={level}
        onChange={(chosen) => onChange({ level: chosen })}
      />
      <GroupTagsInput value={tags} onChangeText={(text) => onChange({ tags: text })} />
      <OKA.Button.Primary disabled={description.trim() === '' || isSubmitting} onPress={createGroup}>
        Save & continue
      </OKA.Button.Primary>
    </GroupCreateStep>
  );
}
