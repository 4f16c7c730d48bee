import type { Messaging } from '../messaging/Messaging';
import { createPubnubClient } from './createPubnubClient';

interface Keys {
  subscribeKey: string;
  publishKey: string;
}

export const pubnubMessaging = (keys: Keys): Messaging => ({
  createClient: (userId) =>
    createPubnubClient(
      import('pubnub').then(
        ({ default: PubNub }) =>
          new PubNub({
            ...keys,
            userId,
            autoNetworkDetection: true,
            // Keeps subscriptions while offline; the SDK's newer event engine gives up after minutes.
            restore: true,
            enableEventEngine: false,
          }),
      ),
    ),
});
