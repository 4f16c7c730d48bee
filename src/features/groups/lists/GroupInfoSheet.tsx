import { StyleSheet, View } from 'react-native';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  group: Pick<GroupRecord, 'name' | 'avatarUrl' | 'memberCount' | 'description' | 'isPublic'>;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

export function GroupInfoSheet({ group, isOpen, setIsOpen }: Props) {
  const { name, avatarUrl, memberCount, description, isPublic } = group;
  return (
    <OKA.Sheet.Base center modalVisible={isOpen} setModalVisible={setIsOpen}>
      <View style={styles.group}>
        <View>
          <OKA.Avatar uri={avatarUrl} width={Width.ImageXL} />
          {!isPublic && (
            <View accessible role="img" aria-label="Private group" style={styles.lock}>
              <OKA.Svg circle small icon="Lock_S" color="Paper" backgroundColor="Carbon" />
            </View>
          )}
        </View>
        <OKA.Text.H2 center>{name}</OKA.Text.H2>
        <OKA.Text.Desc1 center color="Pebble">
          {formatPluralString(memberCount, 'member')}
        </OKA.Text.Desc1>
        {description !== '' && (
          <>
            <OKA.Text.H5 center>About</OKA.Text.H5>
            <OKA.Text.Body2 center>{description}</OKA.Text.Body2>
          </>
        )}
        <OKA.Space.M />
      </View>
    </OKA.Sheet.Base>
  );
}

const styles = StyleSheet.create({
  group: { alignItems: 'center', gap: Space.S },
  lock: { position: 'absolute', right: 0, bottom: 0 },
});
