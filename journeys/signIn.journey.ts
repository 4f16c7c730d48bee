import { eventually } from './harness/eventually';
import { startApp } from './harness/startApp';

const app = startApp();

afterEach(() => app.control('clearFaults', {}));

const openSignIn = async (way: string) => {
  const phone = await app.openPhone(null);
  await phone.tap('I already have an account');
  await phone.tap(way);
  return phone;
};

const outbox = async (kind: 'mail' | 'sms') =>
  (await app.control('received', {})).outbox.filter((message) => message.kind === kind);

const newestCode = async () => (await outbox('sms'))[0]?.text.match(/\d{6}/)?.[0] ?? '';

test('a wrong password, a lost answer and too many attempts each show their own message, and the email stays in its field', async () => {
  const phone = await openSignIn('Continue with email');
  await phone.write('Email', 'selma@virel.example ');
  await phone.write('Password', 'wrong');
  await phone.tap('Log in');
  await phone.sees('That email and password combination is incorrect.');
  await phone.tap('OK');

  await phone.write('Password', 'practice');
  await app.control('fault', { target: 'auth signIn', fail: 'unavailable' });
  await phone.tap('Log in');
  await phone.sees('Please try again');
  await phone.tap('OK');
  await app.control('clearFaults', {});
  await app.control('fault', { target: 'auth signIn', fail: 'too-many-requests', times: 1 });
  await phone.tap('Log in');
  await phone.sees('Number of attempts exceeded. Try again later.');
  await phone.page.goBack(); // closes only the alert
  await phone.seesNo('Number of attempts exceeded. Try again later.');

  await phone.tap('Log in');
  await phone.sees('Community');
});

test('the film makes room for the buttons when a browser’s window gets lower', async () => {
  const phone = await app.openPhone(null);
  await phone.tap('I already have an account');
  await phone.sees('Continue with phone', 'button');
  await phone.page.setViewportSize({ width: 412, height: 500 });
  const last = phone.page.getByRole('button', { name: 'Continue with phone' });
  await eventually(async () => {
    const box = await last.boundingBox();
    expect(box && box.y + box.height).toBeLessThan(500);
  });
});

test('while a sign-in waits for its answer, nobody can leave the page and enter another account', async () => {
  const phone = await openSignIn('Continue with email');
  await phone.write('Email', 'selma@virel.example');
  await phone.write('Password', 'practice');
  await app.control('fault', { target: 'auth signIn', delayMs: 4000, isAfterwards: true, times: 1 });
  await phone.tap('Log in');
  await phone.seesNo('Back', 'button');
  await phone.page.goBack();
  await phone.page.waitForTimeout(1000);
  await phone.sees('Forgot password?');
  await phone.sees('Community');

  const newcomer = await app.openPhone(null);
  await newcomer.tap('Get started');
  await newcomer.tap('Sign up with Google');
  await app.control('fault', {
    target: 'auth signInWithGoogle',
    delayMs: 4000,
    isAfterwards: true,
    times: 1,
  });
  await newcomer.tap(/^Selma Brandt/);
  await newcomer.page.waitForTimeout(500);
  await newcomer.page.goBack();
  await newcomer.seesNo('Sign up with email', 'button');
  const other = newcomer.page.getByText('Sign up with email');
  await expect(other.click({ timeout: 1000 })).rejects.toThrow('element is inert');
  await newcomer.sees('Community');
});

test('a phone number: a wrong code, a second code, the right one', async () => {
  const phone = await openSignIn('Continue with phone');
  await phone.tap('Country: United States, +1');
  await phone.page.getByRole('searchbox').fill('japan');
  await phone.tap(/Japan/);
  await phone.write('Phone number', '090-5550-1234');
  await phone.tap('Send code');
  await phone.sees("We've sent a 6-digit code to +819055501234.");
  const firstCode = await newestCode();
  await phone.write('Code', firstCode === '000000' ? '000001' : '000000');
  await phone.sees('This code is incorrect.');

  await phone.tap('Send another code');
  await phone.sees('Code resent');
  await phone.seesNo('This code is incorrect.');
  await phone.write('Code', (await newestCode()).replace(/^.../, '$&-'));
  await phone.sees('Community');
});

test('a Google sign-in needs an account, which a sign-up with Google creates', async () => {
  const phone = await openSignIn('Continue with Google');
  await phone.tap(/^Juniper Hale/);
  await phone.sees("Hmm, we couldn't log you in");
  await phone.restartApp();
  await phone.tap('Get started');
  await phone.tap('Sign up with Google');
  await phone.tap(/^Juniper Hale/);
  await phone.sees('Welcome, Juniper!');

  const other = await openSignIn('Continue with Google');
  await other.tap(/^Selma Brandt/);
  await other.sees('Community');
});

test('a forgotten password: the mail goes out, and the arrow closes all pages of the sign-in', async () => {
  const phone = await openSignIn('Continue with email');
  await phone.tap('Forgot password?');
  await phone.write('Email', 'nobody@virel.example');
  await phone.tap('Send reset email');
  await phone.sees("Sorry, there's no Virel account with that email address.");
  await phone.write('Email', ' Paolo@virel.example');
  await phone.tap('Send reset email');
  await phone.sees('Reset email sent!');
  expect((await outbox('mail'))[0]?.to).toBe('paolo@virel.example');

  await phone.sees('Log in', 'button');
  await phone.page.goBack();
  await phone.tap('Continue with phone');
  await phone.tap('Back');
  await phone.sees('Get started', 'button');
});
