import { StyleSheet, View } from 'react-native';
import { getFirstName } from '@/format/names';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

export interface Candidate {
  id: string;
  name?: string;
  username?: string;
  avatarUrl?: string;
}

interface Props {
  user: Candidate;
  isFollowing: boolean;
  onPress: (user: Candidate) => void;
  onPressButton: (user: Candidate) => Promise<void>;
}

export const FriendCandidate = ({ user, isFollowing, onPress, onPressButton }: Props) => {
  const { name = '', username, avatarUrl } = user;
  const label = isFollowing ? 'Unfollow' : 'Follow';
  return (
    <View style={styles.row}>
      <PlainPressable aria-label={name} onPress={() => onPress(user)} style={styles.person}>
        <OKA.Avatar uri={avatarUrl} width={Width.ImageXS} />
        <View style={styles.texts}>
          <OKA.Text.H6 numberOfLines={2}>{getFirstName(name)}</OKA.Text.H6>
          {username && (
            <OKA.Text.Desc1 color="Pebble" numberOfLines={1}>
              {`@${username}`}
            </OKA.Text.Desc1>
          )}
        </View>
      </PlainPressable>
      <OKA.Button.Tertiary
        isSmall
        aria-label={`${label} ${name}`}
        onPress={() => onPressButton(user)}
        buttonStyle={styles.button}
      >
        {label}
      </OKA.Button.Tertiary>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Space.S },
  texts: { flex: 1 },
  button: { alignSelf: 'center', minWidth: 103 },
});
