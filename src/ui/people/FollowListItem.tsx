import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTextScale } from '@/platform/textSize/getTextScale';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { CommonFollow } from './CommonFollow';

interface Props
  extends Pick<ComponentProps<typeof CommonFollow>, 'user' | 'source'>,
    Pick<ComponentProps<typeof OKA.User>, 'size' | 'footer' | 'label'> {
  /** Shown at the right end. */
  children?: ReactNode;
}

export const FollowListItem = ({ user, source, children, ...person }: Props) => (
  <View style={styles.row}>
    <View style={styles.content}>
      <View style={styles.person}>
        <OKA.User size="M" user={user} footer={user.username && `@${user.username}`} {...person} />
      </View>
      <CommonFollow hideAlert user={user} source={source} />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
  content: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: Space.XS,
  },
  /** Large text moves the button to the next line. */
  person: { flexGrow: 1, flexShrink: 1, flexBasis: Width.ImageXS + Space.S + 100 * getTextScale() },
});
