import { eventually } from './harness/eventually';
import { startApp } from './harness/startApp';

const app = startApp();

const CHAT = /^Chat/;
const FIELD = 'Chat input field';
const THREAD = /^Replies$/;

test('what is unread, a reply at once, and what was missed without a network', async () => {
  const selma = await app.openPhone('S');
  await selma.openLink('/quests/pass-selma');
  await selma.tap('Chat, 12 unread');
  await selma.tap('12 unread');
  await selma.sees('New');
  await selma.seesNo('12 unread');
  // The list is far up, and sending a message brings it back down.
  await selma.write(FIELD, 'I have packed.');
  await selma.tap('Send message');
  await eventually(async () => {
    const place = await selma.page.getByText('I have packed.').boundingBox({ timeout: 1000 });
    expect(place?.y).toBeLessThan(800);
  });

  const hannah = await app.openPhone('Hannah Weiss');
  await hannah.openLink('/quests/pass-selma');
  await hannah.tap(CHAT);
  await selma.sees('2 active now');
  const call = hannah.page.getByText('Selma, we need you for the last climb!');
  await hannah.hold(call, 'Message options', 'button');
  await hannah.tap('Message options');
  await hannah.tap('Reply in thread');
  await hannah.sees(THREAD);
  await hannah.write(FIELD, 'Bring a scarf.');
  await hannah.tap('Send message');
  await hannah.sees('1 reply');
  await hannah.tap('Back');
  await hannah.seesNo(THREAD);

  await hannah.write(FIELD, 'Are you on your way?');
  await selma.sees('Hannah Weiss is typing...');
  await hannah.tap('Send message');
  const question = selma.page.getByText('Are you on your way?');
  await selma.page.mouse.move(200, 500);
  await eventually(async () => {
    await selma.page.mouse.wheel(0, 3000); // down from the first unread message to the newest
    expect(await question.isVisible()).toBe(true);
  });
  await question.dblclick();
  await hannah.sees('❤️ 1', 'button');

  await selma.setOffline(true);
  await app.control('dropSockets', {}); // an open one would outlive the cut
  await hannah.write(FIELD, 'We wait at the hut.');
  await hannah.tap('Send message');
  await hannah.sees('We wait at the hut.');
  await selma.sees('Are you on your way?');
  await selma.seesNo('You have been removed from the chat');
  await selma.setOffline(false);
  await selma.sees('We wait at the hut.');
  expect(await selma.page.getByText('We wait at the hut.').count()).toBe(1);

  // The reactions appear under the finger, which must not press one of them as it leaves.
  const finger = await hannah.page.context().newCDPSession(hannah.page);
  const place = await hannah.page.getByText('We wait at the hut.').boundingBox();
  const { x = 0, y = 0, height = 0 } = place ?? {};
  const touchPoints = [{ x: x + 10, y: y + height / 2 }];
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  const reaction = (name: string) =>
    hannah.page.getByLabel(/: We wait at the hut/).getByRole('button', { name });
  await reaction('❤️ 0').click({ trial: true }); // waits until it has stopped moving
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await reaction('😂 0').click();
  await reaction('😂 1').waitFor();
  expect(await reaction('❤️ 0').count()).toBe(1);

  await selma.page.getByText('1 reply').first().click();
  await selma.sees('Bring a scarf.');

  await selma.tap('Back');
  await selma.seesNo(THREAD);
  await selma.tap('Back');
  await selma.sees('Chat', 'button');
});
