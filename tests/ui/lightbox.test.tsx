import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { goBack } from '@/base/navigation/navigate';
import { navigationRef } from '@/base/navigation/navigationRef';
import { savePicture } from '@/platform/photos/savePicture';
import { ImageLightboxScreen } from '@/ui/pictures/ImageLightboxScreen';
import { OverlayHost } from '@/ui/sheets/OverlayHost';

jest.mock('@/platform/photos/savePicture', () => ({ savePicture: jest.fn() }));

const Stack = createNativeStackNavigator();
const routes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

test.each([
  ['closes the viewer', false],
  ['does not close the page to which the user has returned meanwhile', true],
])('a saved picture %s', async (_, isLeft) => {
  let finish = (_isSaved: boolean) => {};
  jest.mocked(savePicture).mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  const routeNames = ['LoggedInDrawer', 'GroupLounge', 'ImageLightbox'];
  render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: routeNames.map((name) => ({ name, params: { imageUri: '/a.png' } })) }}
    >
      <OverlayHost>
        <Stack.Navigator>
          <Stack.Screen name="LoggedInDrawer" component={View} />
          <Stack.Screen name="GroupLounge" component={View} />
          <Stack.Screen name="ImageLightbox" component={ImageLightboxScreen} />
        </Stack.Navigator>
      </OverlayHost>
    </NavigationContainer>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'More' }));
  fireEvent.press(screen.getByRole('button', { name: 'Save image' }));
  if (isLeft) act(() => void goBack());
  await act(async () => finish(true));
  expect(routes()).toEqual(['LoggedInDrawer', 'GroupLounge']);
});
