import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { Outbox } from '../../../services/mail/Outbox';
import { Pushes } from '../../../services/mail/Pushes';

test('a push is one line in the terminal, with the name of its recipient', () => {
  const clock = new Clock(() => 0);
  const store = new DocumentStore(clock);
  store.load({ 'users/x7': { name: 'Ana' } });
  const lines: string[] = [];
  const pushes = new Pushes(
    new Outbox(
      store,
      () => clock.date(),
      (line) => lines.push(line),
    ),
  );
  pushes.send('x7', { title: 'Quartet', body: 'Ben: Tonight?\nI bring cake', deepLink: 'virel://groups/g' });
  expect(lines).toEqual(['push to Ana: Quartet: Ben: Tonight? I bring cake']);
});
