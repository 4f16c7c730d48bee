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
            // Keeps subscriptions during a lost network. The SDK's newer event engine gives up after a few
            // minutes.
            restore: true,
            enableEventEngine: false,
          }),
      ),
    ),
});
