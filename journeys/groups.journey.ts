/*
 * Follows members into and out of groups: joining, pinning, leaving, being removed, invited again
 * or blocked. Where an admin acts on someone, the phone of `S` does it through the member's entry
 * under "Manage members", and a second phone shows the effect if the member has one open. The
 * tests share one set of seeded services and run in order: Hannah Weiss has to be back in Tuesday
 * Quartet, as the second test leaves her, before the third can open her sheet.
 */
import { endStudio } from './harness/endStudio';
import { eventually } from './harness/eventually';
import { readFromTop } from './harness/readFromTop';
import { startApp } from './harness/startApp';

const app = startApp();

test('a public group is joined, pinned on top, and left again', async () => {
  const phone = await app.openPhone('Hannah Weiss');
  await phone.openLink('/groups/breath-club');
  await phone.tap('Join group');
  await phone.sees('Group joined');
  await phone.tap('Group details');
  await phone.tap('Pin to top', 'switch');
  await phone.sees('Group pinned to top');

  await phone.openLink('/groups');
  const groups = phone.page.getByRole('button', { name: /^(Breath Club|Bow & Beyond|Early Birds|Tuesday)/ });
  // `nth` counts from zero, so this waits for the fourth matching row. Reading the order earlier
  // could compare an incomplete list.
  await groups.nth(3).waitFor();
  // Retried because the pinned group may move up only after the rows have appeared.
  await eventually(async () => expect((await readFromTop(groups))[0]).toContain('Breath Club'));

  await phone.tap(/^Breath Club/);
  await phone.tap('Group details');
  await phone.tap('Leave group');
  // Two buttons can bear this name once the confirmation is open, and `tap` fails on more than one
  // match. `last` takes the one that comes later in the page.
  await phone.page.getByRole('button', { name: 'Leave group' }).last().click();
  await phone.sees('Group removed');
  await phone.tap('Back');
  await phone.sees(/^Bow & Beyond/, 'button');
  await phone.seesNo(/^Breath Club/, 'button');
  await phone.openLink('/groups/breath-club');
  await phone.sees('Join group', 'button');
});

test('a member who is removed while playing goes on playing; afterwards the group is gone until an invitation', async () => {
  const hannah = await app.openPhone('Hannah Weiss');
  await hannah.openLink('/groups');
  await hannah.tap(/^Tuesday Quartet/);
  await hannah.tap('Live', 'tab');
  await hannah.tap('Start practicing');
  await hannah.tap('Open public studio');
  await hannah.sees('Close studio', 'button');

  const selma = await app.openPhone('S');
  await selma.openLink('/group-chats/tuesday-quartet');
  await selma.tap('Group details');
  await selma.tap(/^Manage members/);
  await selma.tap('More about Hannah Weiss');
  await selma.tap('Remove from group');
  await selma.page.getByRole('button', { name: 'Remove from group' }).last().click();
  await selma.sees('Removed member');

  // This passes only while the removed player's studio is still open, which is the point of the
  // test.
  await endStudio(hannah);
  await hannah.sees('That was fast!');
  await hannah.openLink('/groups');
  await hannah.sees(/^Bow & Beyond/, 'button');
  await hannah.seesNo(/^Tuesday Quartet/, 'button');

  await selma.tap('Add person');
  const search = selma.page.getByRole('searchbox');
  await search.fill('nobody');
  await selma.tap('Clear');
  // Read once, without a retry: the field has to be empty as soon as the tap returns.
  expect(await search.inputValue()).toBe('');
  await search.fill('Hannah');
  await selma.page.keyboard.press('Enter');
  await selma.seesNo('Suggested');
  await selma.tap('Hannah Weiss', 'checkbox');
  await selma.tap('Send 1 invite');
  await selma.sees('1 member invited');
  // Hannah's phone still shows the groups page from before the invitation, so the invitation has
  // to turn up there without a restart.
  await hannah.tap(/^Invitations/);
  await hannah.tap('Join: Tuesday Quartet');
  await hannah.sees('You joined the group.');
});

test('the sheet of a member scrolls in a low window; where all fits, a finger drags it away', async () => {
  const phone = await app.openPhone('S', { height: 437 });
  const { page } = phone;
  await phone.openLink('/group-chats/tuesday-quartet');
  await phone.tap('Group details');
  await phone.tap(/^Manage members/);
  await phone.tap('More about Hannah Weiss');
  const report = page.getByRole('button', { name: 'Report', exact: true });
  await report.waitFor();
  await page.mouse.move(200, 300);
  // Each try scrolls up to 300 pixels further, until the lower edge of the button is above 437,
  // the window's height. A missing box is `null`, which fails the comparison and leads to another
  // try.
  await eventually(async () => {
    await page.mouse.wheel(0, 300);
    const box = await report.boundingBox();
    expect(box && box.y + box.height).toBeLessThan(437);
  });

  await page.setViewportSize({ width: 412, height: 640 });
  // Playwright's own touchscreen only taps, so the drag is sent through Chromium's DevTools
  // protocol.
  const finger = await page.context().newCDPSession(page);
  await eventually(async () => {
    // The finger lands at 400 and moves down in five steps of 40 to 600. If the sheet is still
    // there a second after the release, the whole drag is repeated.
    for (const y of [400, 440, 480, 520, 560, 600]) {
      const type = y === 400 ? 'touchStart' : 'touchMove';
      await finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: 200, y }] });
    }
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await report.waitFor({ state: 'hidden', timeout: 1000 });
  });
});

test('a member whom an admin blocks is listed as blocked', async () => {
  const selma = await app.openPhone('S');
  await selma.openLink('/group-chats/tuesday-quartet');
  await selma.tap('Group details');
  await selma.tap(/^Manage members/);
  await selma.tap(/^More about Priya/);
  await selma.tap('Block from group');
  await selma.page.getByRole('button', { name: 'Block from group' }).last().click();
  await selma.sees('Blocked member');
  await selma.tap('Block');
  await selma.sees('1 total blocked user');
  await selma.sees(/^Priya /);
});
