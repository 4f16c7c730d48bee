import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { toInstrument } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { getDisplayName, getSpokenName } from '@/ui/people/UserName';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';
import { getStudioTime } from './getStudioTime';

function getTitle({ author, isPerformance, isPrivate, sessionId }: StudioRecord, isOwn: boolean): string {
  if (sessionId) return 'Studio class';
  if (!isOwn) return `${(author && getDisplayName(author)) || 'User'}'s studio`;
  if (isPerformance) return 'Performance';
  return isPrivate ? 'Private studio' : 'Studio';
}

/** Names the host of a studio class, in front of its date. */
function getHost({ author, sessionId, sessionAuthorName }: StudioRecord, myName: string): string {
  if (!sessionId || !sessionAuthorName) return '';
  if (sessionAuthorName === myName) return 'Hosted on ';
  return sessionAuthorName === author?.name
    ? `${sessionAuthorName} • Attended `
    : `${sessionAuthorName}'s studio class on `;
}

export function StudioDetailHeader({ studio, isOwn }: { studio: StudioRecord; isOwn: boolean }) {
  const { timeZone, name } = useMe().me;
  const { author, authorId, bio, tag } = studio;
  return (
    <View style={styles.header}>
      {isOwn ? (
        <ImageInstrument tag={toInstrument(tag)} width={Width.ImageXL} />
      ) : (
        <OKA.Avatar
          uri={author?.isRedacted ? IMG_SYSTEM.Redacted : author?.avatarUrl}
          width={Width.ImageXL}
          aria-label={author ? `Profile of ${getSpokenName(author)}` : undefined}
          onPress={() => goTo('Profile', { userId: authorId })}
        />
      )}
      <OKA.Text.H2 center>{getTitle(studio, isOwn)}</OKA.Text.H2>
      {bio !== '' && (
        <OKA.Text.Body2 center numberOfLines={2}>
          {bio}
        </OKA.Text.Body2>
      )}
      <OKA.Text.Desc1 center color="Pebble">
        {getHost(studio, name) + getStudioTime(studio, author ?? {}, { isAuthor: isOwn, timeZone })}
      </OKA.Text.Desc1>
    </View>
  );
}

const styles = StyleSheet.create({ header: { alignItems: 'center', gap: Space.XS } });
