import { useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { OKA } from '@/ui/OKA';
import { SpokenTitle } from '@/ui/texts/SpokenTitle';
import { GroupCreateStep } from './GroupCreateStep';
import { GROUP_PURPOSE_SET, type GroupCreation } from './GroupCreation';
import { GroupImageInput } from './GroupImageInput';
import { GroupNameInput } from './GroupNameInput';
import { GroupDescriptionInput } from './GroupTextFields';
import type { GroupNameError } from './getGroupNameError';
import { InputListSelect } from './InputListSelect';
import { useCreateGroup } from './useCreateGroup';

/** The first step: picture, name and purpose. */
export function GroupCreateBase(creation: GroupCreation) {
  const { group, onChange, isSubmitting } = creation;
  const { name, description, avatarUrl, purpose, isPublic } = group;
  const [nameError, setNameError] = useState<GroupNameError>();
  const createGroup = useCreateGroup(creation);
  const isComplete = name.trim() !== '' && !nameError && (isPublic ? purpose : description.trim()) !== '';
  return (
    <GroupCreateStep>
      <SpokenTitle>New group</SpokenTitle>
      <GroupImageInput avatarUrl={avatarUrl} onSelect={(picture) => onChange({ avatarUrl: picture })} />
      <GroupNameInput
        value={name}
        onChangeText={(text) => onChange({ name: text })}
        error={nameError}
        setError={setNameError}
      />
      {isPublic ? (
        <InputListSelect
          title="Purpose"
          body="What is the main focus of this group?"
          valueSet={GROUP_PURPOSE_SET}
          value={purpose}
          setValue={(tag) => onChange({ purpose: tag })}
        />
      ) : (
        <GroupDescriptionInput value={description} onChangeText={(text) => onChange({ description: text })} />
      )}
      <OKA.Button.Primary
        disabled={!isComplete || isSubmitting}
        onPress={
          isPublic ? () => goTo('GroupCreate', { isPublic, screen: 'GroupCreateDetail' }) : createGroup
        }
      >
        Next
      </OKA.Button.Primary>
    </GroupCreateStep>
  );
}
