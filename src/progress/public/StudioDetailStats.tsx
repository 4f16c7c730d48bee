import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import { useListenersToStudioCountQuery } from '@/data/studios/studioListeners';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';
import { isPrivateWork } from '@/works/public/isPrivateWork';
import { JUST_JAMMING } from '@/works/public/JUST_JAMMING';
import { SongCardSearch } from '@/works/public/SongCardSearch';
import { SummaryAudience } from './SummaryAudience';

interface Props {
  studioId: string;
  listeners: readonly StudioListener[];
  /** Absent while they load. */
  studioSongs?: readonly SongMinRecord[];
  /** With the gap below it. */
  ListHeaderComponent: ReactElement;
  /** Between the audience and the playlist. */
  children?: ReactNode;
  isDark?: boolean;
}

/** A look back at somebody's studio: who listened and what was played. */
export function StudioDetailStats({
  studioId,
  listeners,
  studioSongs,
  ListHeaderComponent,
  children,
  isDark,
}: Props) {
  const { data: count } = useListenersToStudioCountQuery({ args: { studioId }, options: fiveMinuteCache });
  return (
    <OKA.List
      isEnded
      data={studioSongs}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <View style={styles.sides}>
          <SongCardSearch
            name={item.name}
            composer={item.composer}
            songType={item.songType}
            imageUrl={item.imageUrl}
            isPrivate={isPrivateWork(item)}
            fontType="Body2"
            isDark={isDark}
          />
        </View>
      )}
      ListEmptyComponent={
        <View style={styles.sides}>
          {studioSongs && (
            <SongCardSearch name="Just jamming" songType={JUST_JAMMING} fontType="Body2" isDark={isDark} />
          )}
        </View>
      }
      ListHeaderComponent={
        <View style={styles.sides}>
          <OKA.Space.L />
          {ListHeaderComponent}
          {listeners.length > 0 && (
            <>
              <SummaryAudience
                studioId={studioId}
                totalCount={count?.data ?? 0}
                avatars={listeners.flatMap(({ avatarUrl }) => avatarUrl || [])}
                isDark={isDark}
              />
              <OKA.Line withMargin color={isDark ? 'CosmicHaze' : 'Paper'} />
            </>
          )}
          {children}
          <OKA.Text.H4 white={isDark}>Playlist</OKA.Text.H4>
          <OKA.Space.S />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ sides: { paddingHorizontal: Space.M } });
