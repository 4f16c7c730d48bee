import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { formatInstrument } from '@/data/users/contract/instruments';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { getTextScale } from '@/platform/textSize/getTextScale';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { CardRow } from '@/ui/lists/CardRow';
import { OKA } from '@/ui/OKA';
import { describeUser } from '@/ui/people/UserName';

interface Props {
  user: PublicUser;
  /** Shown instead of the person's instrument. */
  footer?: string;
}

export const PeoplePreviewCard = memo(function PeoplePreviewCard({ user, footer }: Props) {
  const text = footer ?? formatInstrument(user.instrument);
  return (
    <PlainPressable
      aria-label={describeUser(user, text)}
      onPress={() => goTo('Profile', { userId: user.uid })}
      style={styles.card}
    >
      <OKA.Avatar uri={user.isRedacted ? IMG_SYSTEM.Redacted : user.avatarUrl} width={Space.XXXL} />
      <OKA.Space.XS />
      <OKA.UserName center user={user} size="Desc1" />
      <OKA.Text.Desc2 center color="Pebble">
        {text}
      </OKA.Text.Desc2>
    </PlainPressable>
  );
});

type Row = ComponentProps<typeof CardRow<PublicUser>>;
type PeopleRowProps = Omit<Row, 'keyExtractor' | 'renderItem'> & Partial<Pick<Row, 'renderItem'>>;

export const PeopleRow = (row: PeopleRowProps) => (
  <CardRow usualHeight={87} renderItem={renderPerson} {...row} keyExtractor={({ uid }) => uid} />
);

const renderPerson = ({ item }: { item: PublicUser }) => <PeoplePreviewCard user={item} />;

/** Large names would otherwise break within a word. */
const CARD_WIDTH = Space.XXXXXL * Math.min(getTextScale(), 1.5);

const styles = StyleSheet.create({
  card: { alignItems: 'center', width: CARD_WIDTH, paddingHorizontal: Space.XXS },
});
