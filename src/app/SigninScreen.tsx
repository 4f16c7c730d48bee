import { StyleSheet, View } from 'react-native';
import { closePage } from '@/base/navigation/navigate';
import type { SignInParams } from '@/base/navigation/RootParams';
import { OKA } from '@/ui/OKA';
import { InnerStack, type Pages } from './InnerStack';
import { load } from './load';

const PAGES: Pages<SignInParams> = {
  Signin: load('OnboardSignin', () => import('@/features/onboarding/signIn/OnboardSignin')),
  'Phone Input': load('PhoneScreen', () => import('@/features/onboarding/signIn/PhoneScreen')),
  Email: load('EmailScreen', () => import('@/features/onboarding/signIn/EmailScreen')),
  Exists: load('OnboardExists', () => import('@/features/onboarding/signIn/OnboardExists')),
};

/** The arrow in the bar closes the whole sign-in; the system's back button goes back one page. */
export const SigninScreen = () => (
  <View style={styles.page}>
    <OKA.NavTop backgroundColor="White" onPress={closePage} />
    <InnerStack pages={PAGES} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
