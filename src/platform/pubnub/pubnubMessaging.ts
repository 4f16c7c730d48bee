import type { Messaging } from '../messaging/Messaging';
import { createPubnubClient } from './createPubnubClient';

interface Keys {
  subscribeKey: string;
  publishKey: string;
}

/** The hosted messaging service. */
export const pubnubMessaging = (keys: Keys): Messaging => ({
  createClient: (userId) =>
    createPubnubClient(
      import('pubnub').then(
        ({ default: PubNub }) =>
          new PubNub({
            ...keys,
            userId,
            autoNetworkDetection: true,
            // subscriptions outlive a lost network: the kit's newer engine gives up after a few minutes without one
            restore: true,
            enableEventEngine: false,
          }),
      ),
    ),
});
