import { MONTHS } from '../src/format/dates';
import { openGift } from './harness/openGift';
import { startApp } from './harness/startApp';

const app = startApp();

test('a missed day of last month is frozen from the calendar, and stays so', async () => {
  const phone = await app.openPhone('S');
  await openGift(phone);
  const lastMonth = MONTHS[(new Date().getMonth() + 11) % 12] ?? '';
  const openMonth = async () => {
    await phone.tap(/played this week|Weekly total/);
    await phone.tap('Calendar', 'tab');
    await phone.tap(`Show ${lastMonth}`);
  };
  await openMonth();
  const missed = phone.page.getByRole('button', { name: new RegExp(`^${lastMonth} \\d+$`) }).first();
  const day = (await missed.getAttribute('aria-label')) ?? '';
  await missed.click();
  await phone.sees('Use streak freeze?');
  await phone.tap(`Freeze ${day}`);
  await phone.sees(`${day}, frozen`, 'button');

  await phone.restartApp();
  await openMonth();
  await phone.tap(`${day}, frozen`);
  await phone.sees('Streak freeze');
});
