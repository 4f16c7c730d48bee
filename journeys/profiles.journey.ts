import { startApp } from './harness/startApp';

const app = startApp();

const RELATION = /^(Follow|Follow back|Following|Friends with) Hannah Weiss$/;

test('a new bio is kept, and one that can’t be stored shows an error and the old one', async () => {
  const phone = await app.openPhone('A');
  await phone.openLink('/users/me');
  await phone.tap('Edit');
  await phone.write('Bio', 'Scales before breakfast.');
  await phone.tap('Save');
  await phone.sees('Profile updated.');
  await phone.openLink('/users/me');
  await phone.sees('Scales before breakfast.');

  await phone.tap('Edit');
  const bio = phone.page.getByRole('textbox', { name: 'Bio' });
  await bio.fill('');
  await bio.pressSequentially(`${'La '.repeat(82)}and🎻`);
  const shown = await bio.inputValue();
  expect(shown).toMatch(/^(La ){82}and$/);
  await phone.tap('Save');
  await phone.sees(shown);
  await phone.settles();

  await app.control('fault', { target: 'write users/*', fail: 'internal' });
  await phone.tap('Edit');
  await phone.write('Bio', 'Never mind.');
  await phone.tap('Save');
  await phone.sees('Unable to update your profile');
  await phone.sees(shown);
  await app.control('clearFaults', {});
});

test('a push opens a second profile above the first, and each shows its own person', async () => {
  const phone = await app.openPhone('A');
  await phone.openLink('/users/hannah');
  await phone.sees('@hannahweiss');
  const relation = await phone.page.getByRole('button', { name: RELATION }).getAttribute('aria-label');
  await app.push({ userId: 'amara', title: 'Virel', body: '', isTapped: true, deepLink: 'users/paolo' });
  await phone.sees('@paoloferrante');
  await phone.sees("Join Paolo Ferrante's studio", 'button');
  await phone.tap('Back');
  await phone.sees('@hannahweiss');
  await phone.seesNo(/^Join /, 'button');
  await phone.sees(String(relation), 'button');
});

test('a work added to the library comes first, and is gone for good after a swipe removes it', async () => {
  const phone = await app.openPhone('A');
  const { page } = phone;
  const work = page.getByRole('button', { name: 'Für Elise, Ludwig van Beethoven', exact: true });
  await phone.openLink('/users/me');
  await phone.tap(/^Library/);
  await phone.tap('Add');
  await page.getByRole('searchbox').fill('elise');
  await work.click();
  await page.getByRole('searchbox').waitFor({ state: 'hidden' });
  const others = page.getByText(/ practiced$/);
  await others.first().waitFor();
  await work.scrollIntoViewIfNeeded(); // waits until it has stopped moving
  const { x = 0, y = 0, width = 0, height = 0 } = (await work.boundingBox()) ?? {};
  const tops = await others.evaluateAll((rows) => rows.map((row) => row.getBoundingClientRect().top));
  expect(Math.min(...tops)).toBeGreaterThan(y + height);

  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', fromRight: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: x + width - fromRight, y: y + height / 2 }],
    });
  await touch('touchStart', 10);
  for (const fromRight of [40, 80, 120, 160, 200]) await touch('touchMove', fromRight);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  const remove = page.getByRole('button', { name: /^Remove / });
  await page.locator('div').filter({ has: work }).filter({ has: remove }).last().locator(remove).click();
  await phone.tap('Yes, remove work');
  await phone.sees('Work removed');
  await work.waitFor({ state: 'hidden' });
  await phone.openLink('/users/me');
  await phone.tap(/^Library/);
  await others.first().waitFor();
  await work.waitFor({ state: 'hidden' });

  // In a browser the mouse swipes too, and doesn't open the work on which it ends.
  await others.first().scrollIntoViewIfNeeded();
  const row = (await others.first().boundingBox()) ?? { x: 0, y: 0 };
  const swipe = async (from: number, to: number) => {
    await page.mouse.move(row.x + from, row.y);
    await page.mouse.down();
    await page.mouse.move(row.x + to, row.y, { steps: 10 });
    await page.mouse.up();
  };
  await swipe(250, 50);
  await remove.first().waitFor();
  await swipe(50, 250);
  await remove.first().waitFor({ state: 'hidden' });
  await swipe(250, 50);
  await remove.first().click();
  await phone.sees('Yes, remove work', 'button');
});
