/*
 * Shows a user's works as a list that can be sorted and filtered, and lets the owner add works
 * through a search sheet and remove them by swiping. The query result passes through
 * `usePagedList`, then `getShownWorks`, and reaches the rows; sort and filter are local state and
 * never enter the query. Removal takes two steps: a row's delete press stores the work and opens a
 * question, and only the confirmation starts the mutation. Rows share one ref so that opening one
 * closes the other.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type RefObject, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { noop } from '@/base/noop';
import { useMe } from '@/data/users/MeContext';
import { isPrivateWork } from '@/data/works/contract/privateWorks';
import type { SongRecord } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import {
  useAddToMySongsMutation,
  useRemoveFromMySongsMutation,
  useUserSongsQuery,
} from '@/data/works/userSongs';
import { SongSearchSheet } from '@/features/works/public/SongSearchSheet';
import { formatHHMMfromMins } from '@/format/durations';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { LoadingList } from '@/ui/lists/LoadingList';
import { SwipeToRemove } from '@/ui/lists/SwipeToRemove';
import { usePagedList } from '@/ui/lists/usePagedList';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import { SongCard } from '@/ui/songs/SongCard';

/** The works in a user's library. Only its owner can add and remove them. */
export function ProfileWorksScreen() {
  const { userId } = useRoute<RouteProp<RootParams, 'WorksList'>>().params;
  // Decides between the two modes of the screen: the plus button, swipe rows, call to action for
  // an empty list and search sheet all depend on it.
  const isOwn = useMe().me.uid === userId;
  const { top } = useSafeAreaInsets();
  const query = useUserSongsQuery({ args: { lookupType: 'playCount', userId } });
  // `works` is taken out because the list must get the filtered `shown` array; the remaining
  // paging props are spread into the list unchanged.
  const { data: works, ...pages } = usePagedList(query);
  const [sort, setSort] = useState<WorkSort>('most-recent');
  // Undefined means no filter, so works of every type are shown.
  const [filter, setFilter] = useState<WorkFilter>();
  const shown = useMemo(() => getShownWorks(works, sort, filter), [works, sort, filter]);
  /** Keeps its name while the question closes. */
  const [removed, setRemoved] = useState<SongRecord>();
  // Kept apart from `removed`, since clearing the work to close the question would turn its title
  // into "Remove undefined?" while it is still visible.
  const [isAsking, setAsking] = useState(false);
  // A ref and not state, because rows read and write it during a swipe and nothing needs to render
  // again when it changes.
  const openRow = useRef<RefObject<SwipeableMethods | null>>(null);
  const search = useRef<SheetModalHandle>(null);
  const { isPast, handleScroll } = useScrolledPast(Space.XL);
  // Starts at infinity so that no real scroll offset lies beyond it before `onLayout` has measured
  // where the controls sit in the header.
  const [controlsTop, setControlsTop] = useState(Number.POSITIVE_INFINITY);
  // A second tracker with its own threshold: `isPast` shrinks the title bar, this one shows the
  // pinned copy of the controls.
  const pinned = useScrolledPast(controlsTop);
  const { onShowToast } = useToasts();
  // Wrapped so that the arguments of the mutation callback are not handed on to `showNotSaved`.
  const onError = () => showNotSaved();
  const adding = useAddToMySongsMutation({ onError });
  const removing = useRemoveFromMySongsMutation({ onSuccess: () => onShowToast('Work removed'), onError });

  // The sheet is rendered for the owner only, so the ref can be null; the call then does nothing.
  const openSearch = () => search.current?.present();
  // Closes the question before the request starts. `removed` stays set, because the title still
  // needs the name. The catch only stops an unhandled rejection: `onError` has already reported
  // the failure by then.
  const remove = () => {
    setAsking(false);
    if (removed) return removing.mutateAsync({ songId: removed.id }).catch(noop);
  };

  // One element used in two places, the list header and the pinned bar, so both show the same sort
  // and filter. Pressing the active filter clears it: with `pieces` set, `pieces` gives undefined,
  // while `techniques` replaces it.
  const controls = (
    <OKA.SortControl
      scrollEnabled
      sortBys={WORK_SORTS}
      sortType={sort}
      onSort={(key) => setSort(key as WorkSort)}
      filterTypes={WORK_FILTERS}
      filterType={filter}
      onFilter={(key) => setFilter(key === filter ? undefined : (key as WorkFilter))}
    />
  );

  // The pinned controls come after the list so that they are drawn over it. The question sits
  // outside the list, so one sheet serves every row.
  return (
    <OKA.Screen>
      <OKA.NavTop
        title="Music"
        isSmall={isPast}
        icon={isOwn ? 'Plus' : undefined}
        onPressLabel={openSearch}
      />
      {query.isPending ? (
        <LoadingList height={Space.XXL} style={styles.loading} />
      ) : (
        <OKA.List
          {...pages}
          withNavPadding
          data={shown}
          onScroll={(event) => {
            // The list takes a single scroll handler, so each event has to be passed to both
            // trackers; dropping one would freeze either the title bar or the pinned controls.
            handleScroll(event);
            pinned.handleScroll(event);
          }}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) =>
            isOwn ? (
              <SwipeableWork
                work={item}
                openRow={openRow}
                onPressDelete={() => {
                  // Stores which work the question is about; nothing is deleted until the sheet's
                  // second button calls `remove`.
                  setRemoved(item);
                  setAsking(true);
                }}
              />
            ) : (
              <LibraryWork work={item} />
            )
          }
          ItemSeparatorComponent={OKA.Space.XS}
          ListHeaderComponent={
            <View style={styles.header}>
              <OKA.Text.H1>Library</OKA.Text.H1>
              <View onLayout={({ nativeEvent }) => setControlsTop(nativeEvent.layout.y)}>{controls}</View>
            </View>
          }
          {...(isOwn && {
            emptyTitle: 'What do you play?',
            emptyBody:
              'Add pieces or techniques here or within your studio to track how often you play them.',
            emptyButtonText: 'Add a work',
            emptyOnPress: openSearch,
          })}
        />
      )}
      {pinned.isPast && <View style={[styles.pinned, { top: top + NAV_TOP_HEIGHT }]}>{controls}</View>}
      {isOwn && (
        <SongSearchSheet
          isTrending
          canCreateSong
          sheetRef={search}
          studioSongs={works}
          onAddSong={(song) => adding.mutateAsync(song).catch(noop)}
          onCloseSearch={() => search.current?.dismiss()}
        />
      )}
      <OKA.Sheet.Info
        title={`Remove ${removed?.name}?`}
        body="Removing a piece or technique will also delete any practice data related to it. "
        modalVisible={isAsking}
        setModalVisible={setAsking}
        buttonText="Never mind"
        onPress={() => setAsking(false)}
        buttonTextSecondary="Yes, remove work"
        onPressSecondary={remove}
      />
    </OKA.Screen>
  );
}

/**
 * Milliseconds, so that two dates can be compared by subtraction. `timeUpdated` must be a real
 * Date, not a string.
 */
const timeOf = ({ timeUpdated }: SongRecord) => timeUpdated.getTime();
const minutesOf = ({ totalMinutes }: SongRecord) => totalMinutes;

/**
 * Comparators by sort key. A positive result puts `b` first: for `a` with 30 minutes and `b` with
 * 90, `most-practiced` gives 90 - 30 = 60, so `b` leads, and `least-practiced` gives -60, so `a`
 * leads. Works that compare equal keep their incoming order.
 */
const SORTS = {
  'most-recent': (a, b) => timeOf(b) - timeOf(a),
  'least-recent': (a, b) => timeOf(a) - timeOf(b),
  'most-practiced': (a, b) => minutesOf(b) - minutesOf(a),
  'least-practiced': (a, b) => minutesOf(a) - minutesOf(b),
} as const satisfies Record<string, (a: SongRecord, b: SongRecord) => number>;

/**
 * Maps each filter key to the `songType` it lets through. A work of another type appears only when
 * no filter is set.
 */
const FILTERS = { pieces: WorkType.Music, techniques: WorkType.Technique } as const;

/**
 * Derived from the table, so a new entry in `SORTS` extends the type and the options together.
 */
type WorkSort = keyof typeof SORTS;
type WorkFilter = keyof typeof FILTERS;
/**
 * `Object.keys` is typed as `string[]`, hence the cast. The keys come in the order they are
 * written above, which sets the order passed to the sort control.
 */
const WORK_SORTS = Object.keys(SORTS) as WorkSort[];
const WORK_FILTERS = Object.keys(FILTERS) as WorkFilter[];

/**
 * `filter` runs first even without a chosen filter, because it returns a new array: `sort` works
 * in place and would otherwise reorder the query's own data.
 */
const getShownWorks = (works: readonly SongRecord[], sort: WorkSort, filter?: WorkFilter): SongRecord[] =>
  works.filter(({ songType }) => !filter || songType === FILTERS[filter]).sort(SORTS[sort]);

interface SwipeableWorkProps {
  work: SongRecord;
  /** The row whose delete button is visible. There is at most one. */
  openRow: RefObject<RefObject<SwipeableMethods | null> | null>;
  /**
   * Asks for removal; the row itself deletes nothing.
   */
  onPressDelete: () => void;
}

function SwipeableWork({ work, openRow, onPressDelete }: SwipeableWorkProps) {
  const row = useRef<SwipeableMethods>(null);
  // Runs as a row is about to open. If row A is open and B opens, A is closed and B is stored. The
  // identity check keeps a row that opens again from closing itself. The second `?.` covers a
  // stored row that has since unmounted, whose ref is null.
  const closeOther = () => {
    if (openRow.current !== row) openRow.current?.current?.close();
    openRow.current = row;
  };
  return (
    <SwipeToRemove
      ref={row}
      icon="Trash"
      label={work.name}
      onRemove={onPressDelete}
      onSwipeableWillOpen={closeOther}
    >
      <View style={styles.swiped}>
        <LibraryWork work={work} />
      </View>
    </SwipeToRemove>
  );
}

/**
 * Used alone for visitors and inside `SwipeableWork` for the owner, so both see the same card.
 */
const LibraryWork = ({ work }: { work: SongRecord }) => (
  <View style={styles.work}>
    <SongCard.Search
      name={work.name}
      composer={work.composer}
      songType={work.songType}
      imageUrl={work.imageUrl}
      isPrivate={isPrivateWork(work)}
      footer={work.totalMinutes > 0 ? `${formatHHMMfromMins(work.totalMinutes)} practiced` : undefined}
      fontType="Body2"
      onPress={() => goTo('Work', { songId: work.id })}
    />
  </View>
);

/**
 * `pinned` has no `top` here because it depends on the safe area and is added at render. `loading`
 * adds the bar height to its padding because the placeholder has to clear the navigation bar
 * itself.
 */
const styles = StyleSheet.create({
  pinned: {
    position: 'absolute',
    left: 0,
    right: 0,
    paddingHorizontal: Space.M,
    paddingTop: Space.S,
    paddingBottom: Space.XS,
    backgroundColor: Colors.Translucent,
  },
  loading: { paddingTop: NAV_TOP_HEIGHT + Space.XXL, paddingHorizontal: Space.M },
  header: { gap: Space.S, paddingHorizontal: Space.M, paddingBottom: Space.M },
  swiped: { backgroundColor: Colors.White },
  work: { paddingHorizontal: Space.M },
});
