import type { Locator } from 'playwright-core';
import { eventually } from './harness/eventually';
import { openGift } from './harness/openGift';
import { readFromTop } from './harness/readFromTop';
import { startApp } from './harness/startApp';

const app = startApp();

const WORK = '/songs/saint-saens-the-swan';

const expectCount = (rows: Locator, count: number) =>
  rows
    .nth(count - 1)
    .waitFor()
    .then(() => rows.nth(count).waitFor({ state: 'hidden' }));

test('a user asks about a piece, another answers, and the answer gets a vote', async () => {
  const asker = await app.openPhone('A');
  await asker.openLink(WORK);
  await asker.tap('Ask the community');
  await asker.write("I'm wondering about...", 'One bow or two for the long notes?');
  await asker.tap('Submit');
  await asker.sees('Great question!');
  await asker.tap('Sounds good');
  await asker.sees('One bow or two for the long notes?, No responses', 'button');

  const helper = await app.openPhone('Hannah Weiss');
  await helper.openLink(WORK);
  await helper.tap('One bow or two for the long notes?, No responses');
  await helper.tap('Share your response');
  await helper.tap('Technique', 'checkbox');
  await helper.tap('Next');
  await helper.sees("Amara Okoye's question:");
  await helper.write('Write something...', 'One, and a lot of patience.');
  await helper.tap('Submit');
  await helper.sees('Kudos to you!');
  await helper.tap('Cheers!');

  await asker.openLink(WORK);
  await asker.tap('One bow or two for the long notes?, 1 response');
  await asker.sees('One, and a lot of patience.');
  const upVote = asker.page.getByRole('button', { name: 'Up vote' });
  await upVote.click();
  await asker.page.getByRole('button', { name: 'Up vote', pressed: true }).waitFor();
  await asker.sees(/^1$/);
  await upVote.click();
  await asker.page.getByRole('button', { name: 'Up vote', pressed: false }).waitFor();
  await asker.seesNo(/^1$/);
});

test('a vote and a comment whose answers got lost are stored once, and the vote shows on the answer’s own page too', async () => {
  const phone = await app.openPhone('A');
  const lose = (target: string) =>
    app.control('fault', { target, fail: 'unavailable', isAfterwards: true, times: 1 });
  await phone.openLink(
    '/songs/bach-partita-no-2-in-d-minor-chaconne/questions/bach-partita-no-2-in-d-minor-chaconne-question-1',
  );
  const votes = (pressed: boolean) =>
    phone.page.getByRole('button', { name: 'Up vote', pressed }).filter({ visible: true });
  await lose('http-postVoteSongPost');
  await votes(false).first().click();
  await expectCount(votes(true), 1);

  await phone.page.getByRole('button', { name: '0 comments' }).filter({ visible: true }).click();
  await phone.sees('Chat input field', 'textbox');
  await expectCount(votes(true), 1);
  await phone.sees(/^1$/);
  await lose('http-postAddSongPost');
  await app.control('fault', { target: 'http-postAddSongPost', delayMs: 1000, times: 1 });
  const comments = ['Singing helps.', 'So does counting.', 'And tea.'];
  for (const comment of comments) {
    await phone.write('Chat input field', comment);
    await phone.tap('Send message');
  }
  for (const comment of comments) await phone.sees(comment);
  await phone.settles();
  const shown = phone.page.getByText(new RegExp(comments.join('|')));
  await eventually(async () => expect(await readFromTop(shown)).toEqual(comments.toReversed()));
});

test('a work whose posts can’t be read says so, and asks for them only once', async () => {
  const target = 'http-getSongPosts';
  await app.control('fault', { target, fail: 'unavailable' });
  const phone = await app.openPhone('A');
  let readCount = 0;
  phone.page.on('request', (request) => {
    if (request.url().endsWith(target)) readCount++;
  });
  await phone.openLink(WORK);
  await phone.sees('Retry', 'button');
  await phone.settles();
  expect(readCount).toBe(1);
  await app.control('clearFaults', { target });
  await phone.tap('Retry');
  await phone.seesNo('Retry', 'button');
});

test('a picture that can’t be read or uploaded shows an error, no other takes its place, and a post that isn’t sent stays', async () => {
  const phone = await app.openPhone('A');
  const { page } = phone;
  const photo = { name: 'page.png', mimeType: 'image/png', buffer: await page.screenshot() };
  let uploads = 0;
  await page.route('**/files/communityPostImages/**', (route) =>
    route.request().method() === 'PUT' && ++uploads === 1 ? route.abort() : route.continue(),
  );
  const addPicture = async (file = photo) => {
    const chooser = page.waitForEvent('filechooser');
    await phone.tap('Add picture');
    await (await chooser).setFiles(file);
  };
  await phone.openLink(
    `/songs/bach-partita-no-2-in-d-minor-chaconne/questions/bach-partita-no-2-in-d-minor-chaconne-question-3`,
  );
  await phone.tap('Share your response');
  await phone.tap('Recordings', 'checkbox');
  await phone.tap('Next');
  await phone.write('Write something...', 'Any that breathes.');
  await addPicture({ name: 'IMG_0412.heic', mimeType: 'image/heic', buffer: Buffer.from('ftypheic') });
  await phone.sees(/^This picture can’t be read/);
  await addPicture();
  await phone.sees('Unable to upload picture');
  await addPicture();
  await phone.sees('Remove picture', 'button');
  await phone.settles();
  await phone.tap('Close');
  await phone.tap('Share your response');
  await phone.tap('Recordings', 'checkbox');
  await phone.tap('Next');
  await phone.sees('Remove picture', 'button');
  await app.control('fault', { target: 'http-postAddSongPost', fail: 'permission-denied', times: 1 });
  await phone.tap('Submit');
  await phone.sees('Error adding song post');
  await phone.tap('Submit');
  await phone.tap('Cheers!');
  await phone.tap('Which recording should I start with if I know nothing about it?, 1 response');
  await phone.sees('Any that breathes.');
  await expectCount(page.getByRole('button', { name: /^Picture by / }), 1);
});

test('a player listens to a clip of an earlier studio, labels it and deletes it', async () => {
  const phone = await app.openPhone('S');
  const { page } = phone;
  await openGift(phone);
  await phone.openLink('/studios-completed');
  await page
    .getByRole('button', { name: /, Twenty calm minutes, Studio$/ })
    .first()
    .click();
  await phone.tap('See all audio clips');
  await phone.sees('Audio clips by work');
  await phone.tap(/^Viola Sonata .*, 4 clips$/);
  await phone.tap(/^First Movement, /);

  await phone.sees('00:16');
  await phone.tap('Play');
  await phone.sees(/^00:(0[2-9]|1[0-5])$/);
  await phone.tap('Pause');
  await phone.tap('Play');
  await phone.sees(/^00:(0[4-9]|1[0-5])$/);
  const push = { userId: 'selma', title: 'Hello', body: 'Look who is here', isTapped: true };
  await app.push({ ...push, deepLink: 'users/paolo' });
  await phone.sees('@paoloferrante');
  await phone.tap('Back');
  await phone.sees('Play', 'button');
  await phone.tap('Passage: First Movement');
  await page.getByRole('searchbox').fill(' Coda ');
  await phone.tap('Add coda');
  await phone.sees('Passage added');
  await phone.tap('Add to favorites');
  await phone.sees('Remove from favorites', 'button');

  const note = page.getByRole('textbox', { name: 'Add a note...' });
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/http-postEditRecording', (route) => isAnswered.then(() => route.continue()));
  await note.pressSequentially('Slower');
  await phone.tap('Back');
  await phone.tap(/^Coda, [^,]* • 16s$/);
  await eventually(async () => expect(await note.inputValue()).toBe('Slower'));
  answer();
  await phone.tap('Back');

  const clips = page.getByRole('button', { name: /^(Coda|Add passage), .*s$/ });
  await phone.tap('Filter by passage, All');
  await phone.tap('Coda', 'radio');
  await expectCount(clips, 3);
  await phone.tap('Favorites', 'switch');
  await expectCount(clips, 2);
  await clips.filter({ hasNotText: 'Shifts are late' }).click();
  await phone.tap('Delete');
  await phone.tap('Yes, delete clip');
  await phone.sees('Clip deleted');
  await expectCount(clips, 1);
  await phone.tap('Back');
  await phone.sees(/^Viola Sonata .*, 3 clips$/, 'button');
});
