import type { MessagingCommand, MessagingStreamParams } from '@/platform/local/messagingProtocol';
import { notSignedIn } from '../auth/authError';
import type { StreamHandler } from '../socket/Streams';
import type { Channels, Subscriber } from './Channels';

export const messagingStream =
  (channels: Channels): StreamHandler =>
  ({ uid, send }, params) => {
    if (uid === null) throw notSignedIn();
    const subscriber: Subscriber = { uid, deliver: send };
    for (const channel of (params as MessagingStreamParams).channels) channels.subscribe(subscriber, channel);
    return {
      onData(data) {
        const command = data as MessagingCommand;
        if ('subscribe' in command) channels.subscribe(subscriber, command.subscribe);
        else channels.unsubscribe(subscriber, command.unsubscribe);
      },
      onClose: () => channels.lose(subscriber),
    };
  };
