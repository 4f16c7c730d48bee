/*
 * Sets up one set of channels and opens three ways into it: a publisher for the other services, a
 * stream that delivers to clients, and a handler for clients’ posted requests. What enters through
 * any of them meets in the same channels, so a message published by a service or a request can
 * reach the streams subscribed there.
 */
import type {
  MessagingCommand,
  MessagingRequests,
  MessagingStreamParams,
} from '@/platform/local/messagingProtocol';
import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';
import type { PostHandler } from '../http/Call';
import { dispatch } from '../http/dispatch';
import type { Services } from '../Services';
import { Channels, type Subscriber } from './Channels';
import { mayPublish } from './clientMessageTypes';

/** Carries the messages of studios and chats; gives the answers to `/messaging/{operation}`. */
export function startMessaging(services: Services): PostHandler {
  const channels = new Channels(services);
  // Publications from the services go straight to the channels. The check of message types applies
  // to clients’ requests, so a type that is closed to clients can still be sent from here.
  services.registerPublisher((publisher, publication, isSignal) =>
    isSignal ? channels.signal(publisher, publication) : channels.publish(publisher, publication),
  );

  services.registerStream('messaging', ({ uid, send }, params) => {
    if (uid === null) throw notSignedIn();
    // The same object is used to subscribe, unsubscribe and close, so that the channels can tell
    // whose subscriptions are meant.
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
  });

  // Built anew for each request, so that the operations can use the caller’s uid, which is known
  // not to be null by then.
  const operate = (uid: string) =>
    dispatch<MessagingRequests>({
      publish(publication) {
        if (!mayPublish(publication.channel, publication.message)) {
          throw new ServiceError('permission-denied', 'Only the services publish this.');
        }
        return channels.publish(uid, publication);
      },
      signal(publication) {
        // This beginning also covers the player and listeners channels, whose names start with it
        // too.
        if (publication.channel.startsWith('studio.')) {
          throw new ServiceError('permission-denied', 'Only the services signal in studios.');
        }
        return channels.signal(uid, publication);
      },
      addAction: ({ channel, messageTimetoken, action }) =>
        channels.addAction(uid, channel, messageTimetoken, action),
      removeAction: ({ channel, messageTimetoken, actionTimetoken }) =>
        channels.removeAction(uid, channel, messageTimetoken, actionTimetoken),
      history: (request) => channels.history(request),
      hereNow: ({ channel }) => channels.hereNow(channel),
    });

  return (call, body) => {
    if (call.uid === null) throw notSignedIn();
    return operate(call.uid)(call, body);
  };
}
