import { rememberAccount, whenUserGone } from '@/base/session/userGone';
import { Turns } from '@/base/Turns';

let turns = new Turns();
whenUserGone(() => {
  turns = new Turns();
});

/** Sends what is written in a conversation one after the other, so that it arrives in this order. */
export function sendInTurn<T>(conversation: string, send: () => Promise<T>): Promise<T> {
  const isSameAccount = rememberAccount();
  return turns.take(conversation, async () => {
    if (!isSameAccount()) throw new Error('The account has changed.');
    return send();
  });
}
