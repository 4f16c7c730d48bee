import type PubNub from 'pubnub';

/** What the app uses of the service's own client. */
export type PubnubKit = Pick<
  PubNub,
  | 'publish'
  | 'signal'
  | 'addMessageAction'
  | 'removeMessageAction'
  | 'fetchMessages'
  | 'hereNow'
  | 'subscribe'
  | 'unsubscribe'
  | 'addListener'
  | 'setToken'
  | 'reconnect'
  | 'destroy'
>;
