/*
 * Ties one open stream to one subscriber. The channels in the opening parameters are subscribed
 * first, later commands add or drop single ones, and closing gives up the rest. All of these steps
 * must use the same subscriber object, since it stands for the stream.
 */
import { notSignedIn } from '../auth/authError';
import { readSent } from '../socket/readSent';
import type { StreamHandler } from '../socket/Streams';
import type { Channels, Subscriber } from './Channels';
import { isCommand, isStreamParams } from './requestFields';

export const messagingStream =
  (channels: Channels): StreamHandler =>
  ({ uid, send }, params) => {
    if (uid === null) throw notSignedIn();
    const subscriber: Subscriber = { uid, deliver: send };
    for (const channel of readSent(params, isStreamParams).channels) channels.subscribe(subscriber, channel);
    return {
      onData(data) {
        const command = readSent(data, isCommand);
        if ('subscribe' in command) channels.subscribe(subscriber, command.subscribe);
        else channels.unsubscribe(subscriber, command.unsubscribe);
      },
      onClose: () => channels.lose(subscriber),
    };
  };
