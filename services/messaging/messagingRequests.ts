import type { MessagingRequests } from '@/platform/local/messagingProtocol';
import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';
import type { Call, PostHandler } from '../http/Call';
import { dispatch } from '../http/dispatch';
import type { Channels } from './Channels';
import { mayPublish } from './clientMessageTypes';

function signedIn({ uid }: Call): string {
  if (uid === null) throw notSignedIn();
  return uid;
}

/** The messages of studios and chats, `POST /messaging/{operation}`. */
export function messagingRequests(channels: Channels): PostHandler {
  const operate = dispatch<MessagingRequests>({
    publish(publication, call) {
      if (!mayPublish(publication.channel, publication.message)) {
        throw new ServiceError('permission-denied', 'Only the services publish this.');
      }
      return channels.publish(signedIn(call), publication);
    },
    signal(publication, call) {
      if (publication.channel.startsWith('studio.')) {
        throw new ServiceError('permission-denied', 'Only the services signal in studios.');
      }
      return channels.signal(signedIn(call), publication);
    },
    addAction: ({ channel, messageTimetoken, action }, call) =>
      channels.addAction(signedIn(call), channel, messageTimetoken, action),
    removeAction: ({ channel, messageTimetoken, actionTimetoken }, call) =>
      channels.removeAction(signedIn(call), channel, messageTimetoken, actionTimetoken),
    history: (request) => channels.history(request),
    hereNow: ({ channel }) => channels.hereNow(channel),
  });
  return (call, body) => {
    signedIn(call);
    return operate(call, body);
  };
}
