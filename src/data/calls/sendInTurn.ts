import { rememberAccount, whenUserGone } from '@/base/session/userGone';
import { Turns } from '@/base/Turns';

let turns = new Turns();
whenUserGone(() => {
  turns = new Turns();
});

/** Sends the requests about one thing, such as the messages of a conversation, one after the other. */
export function sendInTurn<T>(subject: string, send: () => Promise<T>): Promise<T> {
  const isSameAccount = rememberAccount();
  return turns.take(subject, async () => {
    if (!isSameAccount()) throw new Error('The account has changed.');
    return send();
  });
}
