import {
  type DefaultNavigatorOptions,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { Activity, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageBoundary } from './PageBoundary';
import { TabBarAndDockedStudio } from './TabBarAndDockedStudio';

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  TabNavigationState<ParamListBase>,
  object,
  Record<never, never>,
  unknown
>;

/** How often each tab was left. */
function useDepartures(open = ''): Readonly<Record<string, number>> {
  const [last, setLast] = useState<{ open: string; departures: Record<string, number> }>({
    open,
    departures: {},
  });
  if (last.open === open) return last.departures;
  const departures = { ...last.departures, [last.open]: (last.departures[last.open] ?? 0) + 1 };
  setLast({ open, departures });
  return departures;
}

/**
 * A tab that the user leaves starts afresh the next time. It is drawn for that ahead, out of sight and while there is
 * nothing else to do; only once it opens do its effects run and its queries read.
 */
export function TabNavigator(props: Props) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(TabRouter, props);
  const openKey = state.routes[state.index]?.key;
  const departures = useDepartures(openKey);
  return (
    <NavigationContent>
      <View style={styles.full}>
        {state.routes.map(({ key }) => (
          <Activity key={`${key} ${departures[key] ?? 0}`} mode={key === openKey ? 'visible' : 'hidden'}>
            <View style={styles.full}>
              <PageBoundary>{descriptors[key]?.render()}</PageBoundary>
            </View>
          </Activity>
        ))}
        <TabBarAndDockedStudio index={state.index} />
      </View>
    </NavigationContent>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
