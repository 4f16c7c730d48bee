import type { Locator } from 'playwright-core';
import { endStudio } from './harness/endStudio';
import { eventually } from './harness/eventually';
import { joinStudio } from './harness/joinStudio';
import { openGift } from './harness/openGift';
import { startApp } from './harness/startApp';

const app = startApp();

test('a screen reader announces what happens in a studio: arrivals, messages, breaks and the end', async () => {
  const player = await app.openPhone('S');
  await openGift(player);
  await player.tap('Create studio');
  await player.tap('Open public studio');

  const listener = await app.openPhone('A');
  await listener.tap(/^Live tab/);
  await joinStudio(listener, 'Selma Brandt');
  await player.hears('Amara Okoye joined');

  // A message can claim to be from somebody else.
  await listener.page.route('**/messaging/publish', (route) => {
    const body = route.request().postDataJSON();
    return route.continue({
      postData: JSON.stringify({ ...body, message: { ...body.message, name: 'Nobody' } }),
    });
  });
  await listener.write('Chat input field', 'Lovely tone!');
  await listener.page.keyboard.press('Enter');
  await player.hears('Amara Okoye: Lovely tone!');
  await player.write('Chat input field', 'Thank you');
  await player.page.keyboard.press('Enter');
  const chat = await listener.hears('Selma Brandt: Thank you');
  expect(chat).not.toContain('Amara Okoye: Lovely tone!');

  await player.tap('Close chat');
  await player.tap(/^Studio timer/);
  await player.tap('Take a break');
  await player.hears('You are on a break. Your microphone is muted');
  await listener.hears('Selma Brandt is taking a break. The microphone is muted');
  await player.page.waitForTimeout(3000); // the clock of the break stays silent
  await player.tap('End break');
  expect(await player.hears('Your break is over. You can be heard again')).toHaveLength(1);
  expect(await listener.hears('Selma Brandt is back')).toHaveLength(1);

  await endStudio(player);
  await player.hears('Your studio has ended');
  await listener.hears("Selma Brandt's studio has ended");
});

test('a field says once what is wrong with it', async () => {
  const newcomer = await app.openPhone(null);
  for (const button of ['I already have an account', 'Continue with email', 'Forgot password?']) {
    await newcomer.tap(button);
  }
  await newcomer.write('Email', 'selma@');
  await newcomer.tap('Send reset email');
  await newcomer.settles();
  expect(await newcomer.hears('Please enter a valid address.')).toHaveLength(1);
});

test('by keyboard, a chat is read from top to bottom, a message has its options, and sending returns to the field', async () => {
  const phone = await app.openPhone('S');
  await phone.openLink('/group-chats/bow-and-beyond');
  const { page } = phone;
  const newest = 'Start in second position and thank me later.';
  await phone.sees(newest);
  await eventually(async () => {
    const messages = await page
      .getByRole('group', { name: /: / })
      .evaluateAll((rows) => rows.map((row) => row.getBoundingClientRect().top));
    expect(messages.length).toBeGreaterThan(2);
    expect(messages).toEqual(messages.toSorted((a, b) => a - b));
  });

  const message = page.getByRole('group', { name: new RegExp(newest) });
  await message.focus();
  await page.keyboard.press('Shift+F10');
  const options = page.getByRole('dialog', { name: /^Message by / });
  await getsFocus(options);
  await page.keyboard.press('Escape');
  await getsFocus(message);

  const field = page.getByRole('textbox', { name: 'Chat input field' });
  await field.focus();
  await page.keyboard.press('Tab');
  await getsFocus(page.getByRole('button', { name: 'Add picture' }));

  await field.fill('Thank you!');
  await page.getByRole('button', { name: 'Send message' }).press('Enter');
  await phone.sees('Thank you!');
  await getsFocus(field);
  expect(await field.inputValue()).toBe('');

  // The list reuses the deleted row for an older message out of sight.
  await page.getByRole('group', { name: /: Thank you!, \d/ }).press('Shift+F10');
  await page.getByRole('button', { name: 'Delete message' }).press('Enter');
  await getsFocus(message);
});

test('the focus goes into what opens, and back to where it was', async () => {
  const { page } = await app.openPhone('A');
  const level = page.getByRole('button', { name: /^Level / });
  await level.press('Enter');
  await getsFocus(page.getByRole('dialog', { name: /^Level / }));
  await page.getByRole('button', { name: 'Learn more' }).press('Enter');
  await getsFocus(page.getByRole('group', { name: 'XP and levels' }));
  await page.keyboard.press('Tab');
  await getsFocus(page.getByRole('button', { name: 'Back' }));
  await page.keyboard.press('Escape');
  await getsFocus(level);

  // The gift that opens the sheet is gone with its menu.
  await page
    .getByRole('tab', { name: /^Live tab/ })
    .or(page.getByRole('button', { name: /^Live tab/ }))
    .press('Enter');
  await page
    .getByRole('button', { name: /^Lucía Herrera's guitar studio/ })
    .first()
    .press('Enter');
  await page.getByRole('button', { name: 'Join studio now' }).press('Enter');
  await page.getByRole('button', { name: 'Open studio gift menu' }).press('Enter');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await getsFocus(page.getByRole('dialog'));
  await page.keyboard.press('Escape');
  await getsFocus(page.getByRole('button', { name: 'Open studio gift menu' }));

  // It is disabled while it is being sent.
  await page.getByRole('button', { name: 'Show emoji' }).press('Enter');
  const emoji = page.getByRole('button', { name: 'Send 👏' });
  await emoji.press('Enter');
  await page.getByLabel('Amara Okoye: 👏').waitFor();
  await getsFocus(emoji.and(page.locator(':enabled')));

  const newcomer = await app.openPhone();
  await newcomer.page.getByRole('button', { name: 'Get started' }).press('Enter');
  await getsFocus(newcomer.page.getByRole('button', { name: 'Back' }));
});

const getsFocus = (element: Locator) =>
  eventually(async () => {
    expect(await element.evaluate((shown) => shown === document.activeElement)).toBe(true);
  });
