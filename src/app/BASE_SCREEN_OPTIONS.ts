/** Defaults for every navigator of the app. */
export const BASE_SCREEN_OPTIONS = {
  gestureEnabled: false,
  headerShown: false,
  navigationBarHidden: true,
  freezeOnBlur: true,
  tabBarHideOnKeyboard: true,
  cardStyle: { backgroundColor: 'white' },
  contentStyle: { backgroundColor: 'white' },
} as const;
