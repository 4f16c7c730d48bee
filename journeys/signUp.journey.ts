import type { Route } from 'playwright-core';
import { post } from './harness/control';
import type { Phone } from './harness/Phone';
import { startApp } from './harness/startApp';

const app = startApp();

afterEach(() => app.control('clearFaults', {}));

async function answerUpToName(phone: Phone) {
  await phone.tap('Get started');
  await phone.tap('Sign up with email');
  await phone.write('Your age', '30');
  await phone.tap('Next');
}

async function answerUpToPassword(phone: Phone, email: string) {
  await answerUpToName(phone);
  await phone.write('Full name', 'Ida Lindqvist');
  await phone.tap('Next');
  await phone.write('Your email', email);
  await phone.tap('Next');
  await phone.write('Password', 'practice');
}

async function answerAfterAccount(phone: Phone) {
  for (const step of ['Continue', "I don't play an instrument"]) await phone.tap(step);
  await phone.tap('Get feedback', 'checkbox');
  await phone.tap('Continue');
  await phone.sees('Great! We can help with that.');
  for (const step of ['Continue', 'Sounds fun!', 'Not now']) await phone.tap(step);
}

test('a child is refused kindly; a grown-up gets an account and is greeted by name', async () => {
  const phone = await app.openPhone(null);
  await phone.tap('Get started');
  await phone.tap('Sign up with email');
  await phone.write('Your age', '12');
  await phone.tap('Next');
  await phone.sees("Sorry, we can't sign you up");
  await phone.hears(/^Sorry, we can't sign you up/);
  await phone.tap('Back');
  await phone.tap('Back');

  await answerUpToPassword(phone, ' Ida.Lindqvist@example.com ');
  await phone.tap('Create profile');
  await phone.sees('Welcome, Ida!');
  await phone.page.goBack();
  await phone.sees('Welcome, Ida!');
  await phone.restartApp();
  await phone.sees('Welcome, Ida!');
});

test('the back button returns through the steps, which keep what was typed, and a blank name is refused', async () => {
  const phone = await app.openPhone(null);
  await answerUpToPassword(phone, 'back@example.com');
  await phone.page.goBack();
  await phone.sees("What's your email?");
  expect(await phone.page.getByRole('textbox', { name: 'Your email' }).inputValue()).toBe('back@example.com');
  await phone.page.goBack();
  await phone.sees("What's your name?");
  await phone.write('Full name', '  ');
  await phone.tap('Next');
  await phone.sees('Please enter your name.');
  await phone.page.goBack();
  await phone.sees('How old are you?');
  await phone.page.goBack();
  await phone.sees('Sign up with email', 'button');
  await phone.page.goBack();
  await phone.sees('Get started', 'button');
});

test('a curly apostrophe becomes a straight one in its place, and people hear how long a name may be', async () => {
  const phone = await app.openPhone(null);
  await answerUpToName(phone);
  await phone.write('Full name', 'Conor Brien');
  for (const _ of 'Brien') await phone.page.keyboard.press('ArrowLeft');
  await phone.page.keyboard.type('O’Mac');
  const name = phone.page.getByRole('textbox', { name: 'Full name' });
  expect(await name.inputValue()).toBe("Conor O'MacBrien");
  await phone.page.keyboard.insertText(' van der Heijden');
  await phone.hears('Max 25 characters');
  expect(await name.inputValue()).toHaveLength(25);
});

test('a newcomer arrives at the tabs even if every answer takes two seconds', async () => {
  const phone = await app.openPhone(null);
  await answerUpToPassword(phone, 'late@example.com');
  await app.control('fault', { target: '*', delayMs: 2000 });
  await phone.tap('Create profile');
  await phone.sees('Preparing your virel');
  await phone.sees('Welcome, Ida!');
  const ending = phone.page.waitForRequest((request) =>
    Boolean(request.postData()?.includes('FTE_NUDGE_GROUPS_FRIENDS')),
  );
  await answerAfterAccount(phone);
  await phone.sees('Saving…');
  expect((await ending).postData()).toContain('"isPushEnabled":false');
  await phone.sees('Community');
});

test('the answers survive a network that is lost while the profile is stored', async () => {
  const phone = await app.openPhone(null);
  await answerUpToPassword(phone, 'tunnel@example.com');
  const lose = async (route: Route) => {
    await phone.setOffline(true);
    await route.abort();
  };
  await phone.page.route('**/database/commit', lose, { times: 1 });
  await phone.tap('Create profile');
  await phone.sees('We couldn’t save your profile');
  await phone.sees('An internet connection is required to use Virel.');
  await phone.setOffline(false);
  await phone.sees('Welcome, Ida!');
});

test('an account whose document could not be stored keeps the answers and offers to try again', async () => {
  const phone = await app.openPhone(null);
  await answerUpToPassword(phone, 'stuck@example.com');
  await app.control('fault', { target: 'write users/*', fail: 'unavailable' });
  await phone.tap('Create profile');
  await phone.sees('Retry', 'button');
  await app.control('clearFaults', {});
  await phone.tap('Retry');
  await phone.sees('Welcome, Ida!');
});

test('an account whose creation got no answer is used by the next attempt', async () => {
  const phone = await app.openPhone(null);
  await answerUpToPassword(phone, 'lost@example.com');
  await app.control('fault', {
    target: 'auth createAccount',
    fail: 'unavailable',
    isAfterwards: true,
    times: 1,
  });
  await phone.tap('Create profile');
  await phone.sees('Please check your connection and try again.');
  await phone.tap('Create profile');
  await phone.sees('Welcome, Ida!');
});

test('a sign-up that was cut off before the user document existed is completed at the next start', async () => {
  const phone = await app.openPhone(null);
  await answerUpToPassword(phone, 'cut.short@example.com');
  await app.control('fault', { target: 'write users/*', fail: 'unavailable' });
  await phone.tap('Create profile');
  await phone.sees('Retry', 'button');
  await app.control('clearFaults', {});
  await phone.restartApp();
  await phone.sees('Welcome, Ida!');
});

test('where the browser may store nothing, a newcomer gets an account too, and is signed out once the page is left', async () => {
  const phone = await app.openPhone(null);
  await phone.page.addInitScript(() => {
    const refusal = new DOMException('Access is denied.', 'SecurityError');
    const get = () => {
      throw refusal;
    };
    Object.defineProperties(globalThis, { localStorage: { get }, sessionStorage: { get } });
    const refuse = () => Promise.reject(refusal);
    Object.defineProperty(navigator, 'locks', { value: { query: refuse, request: refuse } });
  });
  await phone.restartApp();
  await answerUpToPassword(phone, 'nothing.stored@example.com');
  await phone.tap('Create profile');
  await phone.sees('Welcome, Ida!');
  await phone.restartApp();
  await phone.sees('Get started', 'button');
});

test('an invitation names who sent it, before and after the sign-up', async () => {
  const request = { path: 'app-invite?inviteFromId=paolo' };
  const { url } = await post<{ url: string }>(app.url, 'links/create', request);
  const phone = await app.openPhone(null);
  await phone.openLink(url.slice(app.url.length));
  for (const step of ['I already have an account', 'Continue with Google', /^Juniper Hale/, 'Sign up']) {
    await phone.tap(step);
  }
  await phone.tap('Get started');
  await phone.sees(/^Paolo .* invited you to Virel!$/);
  await phone.tap('Back');

  await answerUpToPassword(phone, 'invited@example.com');
  await phone.tap('Create profile');
  await answerAfterAccount(phone);
  await phone.sees('Paolo is now a friend!');
  await phone.tap('Continue');
  await phone.seesNo('Paolo is now a friend!');
  await phone.settles();
  await phone.page.reload();
  await phone.sees('Community');
  await phone.settles();
  await phone.seesNo('Paolo is now a friend!');
});
