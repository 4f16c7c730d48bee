/*
 * Founds a private group on the phone of the seeded account `S`, then abandons an edit of an
 * existing group's picture. The first test is one chain: the group and the invitations that it
 * stores are what the second phone, Ingrid Solberg's, finds and accepts. Both tests run on the
 * services that `startApp` seeds once for the whole file, so stored changes outlast the test that
 * made them.
 */
import { startApp } from './harness/startApp';

const app = startApp();

test('a private group is founded, two friends are invited, and one of them joins', async () => {
  const selma = await app.openPhone('S');
  await selma.openLink('/groups');
  await selma.tap('Add');
  await selma.tap(/^Private/);
  await selma.write('Group name', 'Porch Trio 🎵');
  await selma.write('Description', 'Three of us, one porch.');
  await selma.sees('For not very fun reasons, group names can’t contain emoji.');
  expect(await selma.page.getByRole('button', { name: 'Next', exact: true }).isDisabled()).toBe(true);
  await selma.write('Group name', 'Porch Trio');
  // The wait begins before the tap, since a chooser that opens before anyone listens would be
  // missed.
  const chooser = selma.page.waitForEvent('filechooser');
  await selma.tap('Add a picture');
  await (await chooser).setFiles({
    name: 'porch.png',
    mimeType: 'image/png',
    buffer: await selma.page.screenshot(),
  });
  await selma.sees('Change the picture', 'button');
  await selma.seesNo('Loading', 'progressbar');
  await selma.tap('Next');

  await selma.tap('Ingrid Solberg', 'checkbox');
  await selma.tap('Oskar Lindqvist', 'checkbox');
  await selma.tap('Send 2 invites');
  await selma.sees('2 members invited');
  await selma.sees(/Welcome to your new group!/);

  const ingrid = await app.openPhone('Ingrid Solberg');
  await ingrid.openLink('/groups');
  await ingrid.tap('Invitations, 1 new');
  await ingrid.tap('Join: Porch Trio');
  await ingrid.sees('You joined the group.');
  await ingrid.openLink('/groups');
  await ingrid.sees('Porch Trio');
});

test('an edit that is cancelled leaves the group’s picture as it was', async () => {
  const phone = await app.openPhone('S');
  const { page } = phone;
  const picture = () => page.getByRole('button', { name: 'Change the picture' }).locator('img').first();
  const openEditor = async () => {
    await phone.openLink('/group-chats/tuesday-quartet');
    await phone.tap('Group details');
    await phone.tap('Edit details');
    return picture().getAttribute('src');
  };
  const before = await openEditor();
  const chooser = page.waitForEvent('filechooser');
  await phone.tap('Change the picture');
  await (await chooser).setFiles({
    name: 'haydn.png',
    mimeType: 'image/png',
    buffer: await page.screenshot(),
  });
  // Cancelling before the new picture shows would prove nothing. `before` goes in as an argument
  // because the function runs in the page, out of reach of the test's variables.
  await page.waitForFunction((old) => {
    const shown = document.querySelector('[aria-label="Change the picture"] img')?.getAttribute('src');
    return shown && shown !== old;
  }, before);
  await phone.tap('Cancel');
  // `openEditor` restarts the app through its link, so this compares a newly loaded picture.
  expect(await openEditor()).toBe(before);
});
