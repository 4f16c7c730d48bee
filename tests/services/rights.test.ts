import { device, signIn, start } from './support/device';

const refused = { code: 'permission-denied' };

test('private fields and lists stay with their owner', async () => {
  const { url } = await start();
  const [selma, paolo, nobody] = [await signIn(url, 'selma'), await signIn(url, 'paolo'), device(url)];
  await selma.database.update('users/selma', { pushToken: 'token', deviceID: 'phone' });
  const secrets = ['email', 'age', 'pushToken', 'deviceID', 'blocklist'];

  const own = (await selma.database.get('users/selma')).data ?? {};
  expect(secrets.filter((field) => field in own)).toEqual(secrets);
  for (const reader of [paolo, nobody]) {
    const seen = (await reader.database.get('users/selma')).data ?? {};
    expect(seen.name).toBe(own.name);
    expect(secrets.filter((field) => field in seen)).toEqual([]);
  }
  const { documents } = await paolo.database.query({ collection: 'users' });
  expect(documents.filter(({ id, data }) => id !== 'paolo' && 'email' in data)).toEqual([]);

  const reads = [
    paolo.database.query({ collection: 'users', where: [['email', '==', 'selma@virel.example']] }),
    paolo.database.query({ collection: 'users/selma/notifications' }),
    paolo.database.get('accounts/selma'),
    paolo.database.query({ collection: 'outbox' }),
    nobody.database.query({ collection: 'users' }),
    nobody.database.get('studios/paolo-open'),
    nobody.call('http-getUsers', { userIds: ['selma'] }).catch((error) => {
      expect(error.code).toBe('unauthenticated');
      throw Object.assign(error, refused);
    }),
  ];
  for (const outcome of await Promise.allSettled(reads)) expect(outcome).toMatchObject({ reason: refused });
});

test('an id in a request leads to no other document', async () => {
  const { url } = await start();
  const paolo = await signIn(url, 'paolo');
  const groupIds = ['tuesday-quartet/group_messages/tuesday-quartet-1'];
  await expect(paolo.call('http-getGroups', { groupIds })).rejects.toMatchObject({
    code: 'invalid-argument',
  });
});

test('the lists of a group are open to whoever is signed in', async () => {
  const { url } = await start();
  const [paolo, nobody] = [await signIn(url, 'paolo'), device(url)];
  for (const list of ['group_members', 'group_invites', 'group_blocked']) {
    const query = { collection: `groups/any/${list}` };
    await expect(paolo.database.query(query)).resolves.toMatchObject({ documents: [] });
    await expect(nobody.database.query(query)).rejects.toMatchObject(refused);
  }
});

test('people change only what is theirs to change', async () => {
  const { url } = await start();
  const { database } = await signIn(url, 'paolo');
  const open = 'studios/paolo-open';
  const allowed: [string, object][] = [
    ['users/paolo', { bio: 'Chopin', goalCount: 5 }],
    [open, { journal: 'Slower.', isFocus: true }],
  ];
  for (const [path, fields] of allowed) {
    await database.update(path, { ...fields });
    expect((await database.get(path)).data).toMatchObject(fields);
  }
  const denied: [string, object][] = [
    ['users/paolo', { role: 'VIREL_ADMIN' }],
    ['users/paolo', { xpCount: 99_999 }],
    ['users/paolo', { bio: 'Ravel', rank: 10 }],
    ['users/paolo', { invitations: 50 }],
    ['users/selma', { bio: 'Hello' }],
    [open, { isEnded: true }],
    [open, { currentSongId: 'any/thing' }],
    [open, { totalPracticeDuration: 99_999_999 }],
    ['studios/lucia-live', { bio: 'Hello' }],
    ['studios/lucia-live/listeners/hannah', { reaction: '🔥' }],
  ];
  for (const [path, fields] of denied) {
    await expect(database.update(path, { ...fields })).rejects.toMatchObject(refused);
  }
  const others = [
    database.set('users/paolo/following/paolo', {}),
    database.set('users/paolo/followers/selma', {}),
    database.set('users/selma/following/paolo', {}),
    database.set('inventories/paolo', { TOKEN: 9999 }),
    database.delete('users/paolo'),
    database.add('reports', { reporterId: 'selma' }),
  ];
  for (const outcome of await Promise.allSettled(others)) expect(outcome).toMatchObject({ reason: refused });
});
