/*
 * Shows top bars and list layouts, along with what they display when rows are loading, missing or
 * failed. The same sixty people, or slices of them, fill the lists, and two row renderers draw
 * them. Two pieces of state make it interactive: `state` steers the titled list screen through its
 * four cases, and `isRetried` lets the failed query succeed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { noop } from '@/base/noop';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { SegControl } from '@/ui/controls/SegControl';
import { NavTop } from '@/ui/layout/NavTop';
import { QueryResult } from '@/ui/layout/QueryResult';
import { CardRow } from '@/ui/lists/CardRow';
import { LayoutList } from '@/ui/lists/LayoutList';
import { LayoutSectionList } from '@/ui/lists/LayoutSectionList';
import { ListEmpty } from '@/ui/lists/ListEmpty';
import { LoadingList } from '@/ui/lists/LoadingList';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { CommonUser } from '@/ui/people/CommonUser';
import { OKAText } from '../OKAText';
import { type KitSectionProps, LONG_TEXT, Sample } from './Sample';

/**
 * Built once at module level, so the lists get the same array on each render and don't take it for
 * new data.
 */
const people = Array.from({ length: 60 }, (_, index) => ({ id: `${index}`, name: `Listener ${index + 1}` }));
/**
 * Cuts eight people for each day without overlap: Tuesday has index 1, so it takes positions 8 to
 * 15, which are Listener 9 to 16.
 */
const days = ['Monday', 'Tuesday', 'Wednesday'].map((title, index) => ({
  title,
  data: people.slice(8 * index, 8 * (index + 1)),
}));

/**
 * `as const` keeps the literals, from which the type of `state` is derived. The same array
 * supplies the pages of the control, so a new state is added here first.
 */
const listStates = ['rows', 'loading', 'empty', 'failed'] as const;

export function KitLists({ isDark }: KitSectionProps) {
  // Only 'rows' passes people; the other three pass an empty array and differ in the remaining
  // props. 'loading' is not ended, 'empty' is ended without a retry, and 'failed' is ended with an
  // `onRetry` that switches back to 'rows'.
  const [state, setState] = useState<(typeof listStates)[number]>('rows');
  // Goes from false to true once and stays so until the section is mounted again.
  const [isRetried, setRetried] = useState(false);
  const renderItem = ({ item }: { item: (typeof people)[number] }) => (
    <CommonUser cancelNav size="M" user={{ uid: item.id, name: item.name }} isDark={isDark} />
  );
  // Leaves out `isDark`, since the cards sit on a sample marked `isLight`.
  const renderCard = ({ item }: { item: (typeof people)[number] }) => (
    <CommonUser cancelNav size="M" user={{ uid: item.id, name: item.name }} />
  );
  // Holds a colour's name, not its value: the list screen takes the name, while the gradient and
  // section headers look it up in `Colors`. The gradient appends `00` for zero alpha, so both
  // colours have to be six-digit hex values for it to fade out.
  const background = isDark ? 'Cosmic' : 'White';
  // Imitates a query result for `QueryResult`. It starts with an error and no data; after the
  // retry the error is gone and `data` is true. The `|| undefined` matters because `false` would
  // be a value, not missing data.
  const failed = {
    isPending: false,
    isError: !isRetried,
    data: isRetried || undefined,
    // Being async, it returns a promise as a real refetch does, so a caller can wait for it.
    refetch: async () => setRetried(true),
  };

  return (
    <>
      <Sample name="Top bars: at the top, scrolled, with a count, with a label">
        {[
          { title: 'Groups' },
          { title: LONG_TEXT, body: '24 members', isSmall: true },
          { title: 'Chat', isSmall: true, icon: 'Envelope', icon2: 'Globe', iconAlertCount: 12 } as const,
          { title: 'Groups', isSmall: true, label: 'Explore', onPressLabel: noop },
          { title: 'Groups', withHeader: true, hideBack: true },
        ].map((bar, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the bars stay in their order
          <View key={index} style={styles.bar}>
            <NavTop noScroll isDark={isDark} onPress={noop} {...bar} />
          </View>
        ))}
      </Sample>
      <Sample name="Titled list screen">
        <SegControl pages={listStates} page={state} setPage={setState} isDark={isDark} />
        <View style={styles.phone}>
          <NavListScreen
            title="Listeners"
            isDark={isDark}
            backgroundColor={background}
            height={440}
            data={state === 'rows' ? people : []}
            renderItem={renderItem}
            isEnded={state !== 'loading'}
            onRetry={state === 'failed' ? () => setState('rows') : undefined}
            emptyIcon="People"
            emptyTitle="Nobody here yet"
            emptyBody="Invite your friends to listen."
            emptyButtonText="Invite"
            emptyOnPress={noop}
          />
        </View>
      </Sample>
      <Sample isLight name="Side by side, and with a page that could not be read">
        <CardRow isEnded gap="S" data={people} keyExtractor={({ id }) => id} renderItem={renderCard} />
        <CardRow
          isEnded={false}
          onRetry={noop}
          gap="S"
          data={people.slice(0, 2)}
          keyExtractor={({ id }) => id}
          renderItem={renderCard}
        />
      </Sample>
      <Sample name="Upside down, fading out at the top">
        <LayoutList
          inverted
          isEnded
          width="100%"
          height={240}
          data={people}
          renderItem={renderItem}
          gradientTop={[`${Colors[background]}00`, Colors[background]]}
        />
      </Sample>
      <Sample name="Under headers">
        <LayoutSectionList
          isEnded
          height={240}
          sections={days}
          renderItem={renderItem}
          renderSectionHeader={({ section }) => (
            <View style={{ backgroundColor: Colors[background] }}>
              <OKAText.H5 white={isDark}>{section.title}</OKAText.H5>
            </View>
          )}
        />
      </Sample>
      <Sample name="Empty">
        <ListEmpty icon="Sparkle" title="No highlights yet" body={LONG_TEXT} isDark={isDark} />
      </Sample>
      <Sample name="Loading">
        <LoadingList count={3} colorMode={isDark ? 'dark' : 'light'} />
      </Sample>
      <Sample name="Failed">
        <View style={styles.phone}>
          <QueryResult queries={[failed]} isDark={isDark}>
            <OKAText.Body1 white={isDark}>Read after all</OKAText.Body1>
          </QueryResult>
        </View>
      </Sample>
    </>
  );
}

/**
 * The negative margins cancel a side padding of `Space.M`, letting bars and screens reach the
 * edges. `overflow` clips what would stick out of the fixed height.
 */
const styles = StyleSheet.create({
  bar: { marginHorizontal: -Space.M },
  phone: { height: 440, marginHorizontal: -Space.M, overflow: 'hidden' },
});
