import { eventually } from './harness/eventually';
import { joinStudio } from './harness/joinStudio';
import { openGift } from './harness/openGift';
import { startApp } from './harness/startApp';

const app = startApp();

test('the home frame: tabs with their titles, live studios, news, and the drawer', async () => {
  const phone = await app.openPhone('S');
  await openGift(phone);
  await phone.sees('Selma Brandt');
  await phone.sees('Live tab. 3 studios are Live Now.', 'button');
  await phone.sees('Community, new', 'button');

  await phone.tap(/^Community/);
  await phone.sees('Recently active');
  await phone.tap('Discover');
  await phone.sees('Popular pieces');
  expect(await phone.page.title()).toBe('Virel');
  await phone.tap(/^Live tab/);
  await phone.sees('Live now');
  const { mouse } = phone.page;
  await mouse.move(2, 400);
  await mouse.down();
  await mouse.move(300, 400, { steps: 8 });
  await mouse.up();
  await phone.page.waitForTimeout(500);
  expect((await phone.page.getByText('@selmaplays').boundingBox())?.x ?? -1).toBeLessThan(0);
  await phone.tap('Me');
  await phone.seesNo('Live now');
  await phone.tap('Settings drawer');
  await phone.sees('@selmaplays');
  await phone.sees(/^Version: [A-Z]\w+ \d+\.\d+\.\d+$/);
  await eventually(async () => {
    const { events } = await app.control('received', {});
    expect(events.filter(({ event }) => event === 'Drawer Viewed')).toHaveLength(1);
  });
  await phone.tap('Product support');
  await phone.sees('Report lost Studio');
  await phone.page.goBack();
  await phone.seesNo('Report lost Studio');
  await phone.tap('Sign out');
  await phone.seesNo('Community');
});

test('a page follows a browser’s window that gets higher or lower', async () => {
  const phone = await app.openPhone('A', { height: 560 });
  await phone.tap('Settings drawer');
  await phone.tap('Account settings');
  const last = phone.page.getByRole('button', { name: 'Delete Account' });
  for (const height of [892, 500]) {
    await phone.page.setViewportSize({ width: 412, height });
    await eventually(async () => {
      const box = await last.boundingBox();
      const below = height - (box ? box.y + box.height : 0);
      expect(below).toBeGreaterThan(0);
      expect(below).toBeLessThan(100);
    });
  }
});

test('a phone on its side is to be turned upright, but not a laptop on which the page is magnified', async () => {
  const phone = await app.openPhone(null, { width: 800, height: 360 });
  await phone.sees('Turn your phone upright to use Virel.');
  await phone.page.setViewportSize({ width: 360, height: 800 });
  await phone.sees('Get started', 'button');

  // As Firefox reports a screen of 1366 × 768 at 200 %.
  const sizes = { viewport: { width: 683, height: 320 }, screen: { width: 683, height: 384 } };
  const laptop = await phone.page.context().browser()?.newPage(sizes);
  await laptop?.goto(app.url);
  await laptop?.frameLocator('iframe').getByRole('button', { name: 'Get started' }).waitFor();
  expect(await laptop?.locator('iframe').boundingBox()).toMatchObject({ width: 412, height: 320 });
  expect(await laptop?.title()).toBe('Virel');
  await laptop?.close();
});

test('a studio that the end of the app cut off is saved, once', async () => {
  const phone = await app.openPhone('P');
  await phone.sees('Your studio was paused');
  await phone.sees(/^[12]\dm played$/);
  await phone.tap('Close and save studio');
  await phone.seesNo('Your studio was paused');
  await phone.settles();
  await phone.restartApp();
  await phone.sees('Community');
  await phone.settles();
  await phone.seesNo('Your studio was paused');
  await phone.seesNo(/The app closed while/);
});

test('an account without an email address is asked for one', async () => {
  const phone = await app.openPhone('M');
  await phone.sees('No email found. Please enter your email to continue.');
  await phone.page.mouse.click(200, 100);
  await phone.write('Email address', 'x');
  await phone.tap('Save email');
  await phone.sees('Please enter a valid email');
  await phone.write('Email address', 'Me@163.com');
  await phone.tap('Save email');
  await phone.seesNo('Save email');
  await phone.settles();
  await phone.restartApp();
  await phone.sees('Community');
  await phone.settles();
  await phone.seesNo('Save email');
});

test('a page that can’t be loaded affects nothing else: the listener stays in the studio', async () => {
  const phone = await app.openPhone('A');
  await phone.tap(/^Live tab/);
  await joinStudio(phone, 'Lucía Herrera');
  await phone.sees('Minimize studio', 'button');
  await phone.seesNo(/^Community/, 'button');
  await phone.tap('Minimize studio');
  await phone.page.route('**/CreateStudioScreen*', (route) => route.abort());
  await phone.tap('Create studio');
  await phone.sees("That didn't load. Check your connection.");
  await phone.tap('Back');
  await phone.sees('Leave studio', 'button');
  await eventually(async () => {
    const { reports } = await app.control('received', {});
    // the tests before have reported, too: their restarts cut off requests
    expect(reports.filter(({ message }) => message.includes('CreateStudioScreen'))).toHaveLength(1);
  });
  const { voice } = await app.control('received', {});
  expect(voice.filter(({ uid }) => uid === 'amara').at(-1)?.event).toBe('joined');

  await phone.page.unroute('**/CreateStudioScreen*');
  await phone.tap('Create studio');
  await phone.sees('More studio options', 'button');
  await phone.page.goBack();

  await phone.page.route('**/ExploreScreen*', (route) => route.abort());
  await phone.tap('Discover');
  await phone.tap('Retry');
  await phone.sees("That didn't load. Check your connection.");
  await phone.page.unroute('**/ExploreScreen*');
  await phone.tap('Retry');
  await phone.sees('Popular pieces');
  await phone.sees('Leave studio', 'button');
});
