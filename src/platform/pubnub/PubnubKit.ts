import type PubNub from 'pubnub';

/** The part of the SDK that the app uses. */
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
