import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { GroupCreateParams, RootParams } from '@/base/navigation/RootParams';
import type { GroupCreation, NewGroup } from '@/features/groups/create/GroupCreation';
import { randomUuid } from '@/platform/device/randomUuid';
import { InnerStack, type Pages } from './InnerStack';
import { load } from './load';

const PAGES: Pages<GroupCreateParams, GroupCreation> = {
  GroupCreateBase: load('GroupCreateBase', () => import('@/features/groups/create/GroupCreateBase')),
  GroupCreateDetail: load('GroupCreateDetail', () => import('@/features/groups/create/GroupCreateDetail')),
};

/** Creates a group, in two steps if it is public. */
export function GroupCreatePage() {
  const { isPublic } = useRoute<RouteProp<RootParams, 'GroupCreate'>>().params;
  const [group, setGroup] = useState<NewGroup>(() => ({
    id: randomUuid(),
    name: '',
    description: '',
    avatarUrl: '',
    purpose: '',
    level: 'all levels',
    instruments: [],
    tags: '',
    isPublic,
  }));
  const [isSubmitting, setSubmitting] = useState(false);
  const onChange = (fields: Partial<NewGroup>) => setGroup((current) => ({ ...current, ...fields }));
  return <InnerStack pages={PAGES} given={{ group, onChange, isSubmitting, setSubmitting }} />;
}
