/*
 * Holds four sign-in pages in a nested stack, with one top bar beside the navigator rather than
 * inside each page. The bar therefore stays in place while the pages slide. With no initial route
 * named, the stack starts at the first screen listed, Signin.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import type { SignInParams } from '@/app/base/navigation/RootParams';
import { closeSignIn } from '@/onboarding/signIn/closeSignIn';
import { OKA } from '@/ui/OKA';
import { BASE_SCREEN_OPTIONS } from './BASE_SCREEN_OPTIONS';
import { load } from './load';

const Stack = createNativeStackNavigator<SignInParams>();

/**
 * Each page suspends on its first render until its import resolves, so a Suspense boundary has to
 * stand somewhere above this stack.
 */
const OnboardSignin = load('OnboardSignin', () => import('@/onboarding/signIn/OnboardSignin'));
/**
 * Its route is called "Phone Input", with the space, and navigation has to match that exactly.
 */
const PhoneScreen = load('PhoneScreen', () => import('@/onboarding/signIn/PhoneScreen'));
const EmailScreen = load('EmailScreen', () => import('@/onboarding/signIn/EmailScreen'));
const OnboardExists = load('OnboardExists', () => import('@/onboarding/signIn/OnboardExists'));

/** The pages of somebody who has an account. The bar's arrow closes them all, the system's back one by one. */
export const SigninScreen = () => (
  <View style={styles.page}>
    <Stack.Navigator screenOptions={{ ...BASE_SCREEN_OPTIONS, animation: 'slide_from_right' }}>
      <Stack.Screen name="Signin" component={OnboardSignin} />
      <Stack.Screen name="Phone Input" component={PhoneScreen} />
      <Stack.Screen name="Email" component={EmailScreen} />
      <Stack.Screen name="Exists" component={OnboardExists} />
    </Stack.Navigator>
    <OKA.NavTop backgroundColor="White" onPress={closeSignIn} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
