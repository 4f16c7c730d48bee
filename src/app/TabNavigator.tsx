import {
  type DefaultNavigatorOptions,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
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

/** Mounts only the open tab. A tab loses its state when the user leaves it. */
export function TabNavigator(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(TabRouter, props);
  const open = state.routes[state.index];
  return render(
    <View style={styles.full}>
      <TabBarAndDockedStudio index={state.index}>
        <View key={open?.key} style={styles.full}>
          <PageBoundary>{open && descriptors[open.key]?.render()}</PageBoundary>
        </View>
      </TabBarAndDockedStudio>
    </View>,
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
