import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { navigationRef } from '@/base/navigation/navigationRef';
import type { OnboardParams } from '@/base/navigation/RootParams';
import { services } from '@/base/services';
import { userDefault } from '@/data/users/contract/MeRecord';
import { MeContextProvider } from '@/data/users/MeContext';
import { OnboardFormScreen } from '@/features/onboarding/steps/OnboardFormScreen';
import { OnboardGoal } from '@/features/onboarding/steps/OnboardGoal';
import { OnboardInstrument } from '@/features/onboarding/steps/OnboardInstrument';
import { ServiceError } from '@/platform/ServiceError';
import { useToastStore } from '@/ui/notices/toasts';
import { startData } from '../../../data/support/startData';

const Stack = createNativeStackNavigator<OnboardParams>();
const Next = () => null;

/** Renders one step. All following steps are empty pages. */
function openStep(name: keyof OnboardParams, Step: ComponentType) {
  const { store, queryClient } = startData({ 'users/me': { name: 'Noor' } });
  Object.assign(services(), { analytics: { track: jest.fn() } });
  render(
    <QueryClientProvider client={queryClient}>
      <MeContextProvider me={{ ...userDefault, uid: 'me' }}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator initialRouteName={name}>
            <Stack.Screen name={name} component={Step} />
            {(['OnboardForm', 'OnboardConfettiHorn', 'OnboardRewards'] as const)
              .filter((other) => other !== name)
              .map((other) => (
                <Stack.Screen key={other} name={other} component={Next} />
              ))}
          </Stack.Navigator>
        </NavigationContainer>
      </MeContextProvider>
    </QueryClientProvider>,
  );
  return {
    stored: () => store.get('users/me'),
    follows: (next: keyof OnboardParams) =>
      waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(next)),
  };
}

const press = (role: 'button' | 'checkbox' | 'radio', name: string) =>
  fireEvent.press(screen.getByRole(role, { name }));

test.each([
  [['Double bass'], 'Next', { isListener: false, instrument: 'Double bass', studioMedia: ['doublebass'] }],
  [
    ['Violin', 'Violin'],
    "I don't play an instrument",
    { isListener: true, instrument: 'General', studioMedia: ['music'] },
  ],
])('the answer after pressing %j', async (tiles, button, answer) => {
  const { stored, follows } = openStep('OnboardInstrument', OnboardInstrument);
  for (const tile of tiles) press('radio', tile);
  press('button', button);
  await follows('OnboardForm');
  expect(stored()).toMatchObject(answer);
});

test('at most three wishes are stored, in their listed order', async () => {
  const { stored, follows } = openStep('OnboardForm', OnboardFormScreen);
  expect(screen.queryByRole('button', { name: 'Continue' })).toBeNull();
  for (const wish of ['Expand my repertoire', 'Get feedback', 'Improve technique(s)'])
    press('checkbox', wish);
  press('checkbox', 'Practice more often');
  press('checkbox', 'Get feedback');
  press('checkbox', 'Gain confidence to perform');
  press('button', 'Continue');
  await follows('OnboardConfettiHorn');
  expect(stored()?.focusOptions).toEqual(['peform-with-confidence', 'tecnique', 'expand-repertoire']);
});

test('a goal is between one and seven days', async () => {
  const { stored, follows } = openStep('OnboardGoal', OnboardGoal);
  for (let presses = 0; presses < 3; presses++) press('button', 'Fewer days');
  expect(screen.getByText('1 day')).toBeVisible();
  for (let presses = 0; presses < 9; presses++) press('button', 'More days');
  expect(screen.getByText('7 days')).toBeVisible();
  press('button', 'Set goal');
  await follows('OnboardRewards');
  expect(stored()?.goalCount).toBe(7);
});

test('an answer that could not be stored shows an error, and can be given again', async () => {
  const { follows } = openStep('OnboardGoal', OnboardGoal);
  jest.spyOn(services().database, 'transaction').mockRejectedValueOnce(new ServiceError('internal', 'No'));
  press('button', 'Set goal');
  await waitFor(() => expect(useToastStore.getState().toasts).toMatchObject([{ isError: true }]));
  expect(navigationRef.getCurrentRoute()?.name).toBe('OnboardGoal');

  press('button', 'Set goal');
  await follows('OnboardRewards');
});
