import type { MessagingRequests } from '@/platform/local/messagingProtocol';
import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';
import type { Call, PostHandler } from '../http/Call';
import { dispatch } from '../http/dispatch';
import type { Services } from '../Services';
import { mayAct, mayFollow, mayPublish, maySignal, withTrueOrigin } from './channelRules';
import { REQUESTS } from './requestFields';

/** The hosted service's limit. */
const MOST_SIGNAL_BYTES = 64;

function signedIn({ uid }: Call): string {
  if (uid === null) throw notSignedIn();
  return uid;
}

function check(isAllowed: boolean, refusal: string): void {
  if (!isAllowed) throw new ServiceError('permission-denied', refusal);
}

/** Handles `POST /messaging/{operation}`. */
export function messagingRequests({ channels, store }: Pick<Services, 'channels' | 'store'>): PostHandler {
  const operate = dispatch<MessagingRequests>(
    {
      publish(publication, call) {
        const uid = signedIn(call);
        check(mayPublish(store, uid, publication), 'This isn’t for you to publish.');
        return channels.publish(uid, withTrueOrigin(store, publication));
      },
      signal(publication, call) {
        check(maySignal(publication.channel), 'Only the services signal here.');
        if (Buffer.byteLength(JSON.stringify(publication.message)) > MOST_SIGNAL_BYTES) {
          throw new ServiceError('invalid-argument', `A signal holds ${MOST_SIGNAL_BYTES} bytes at most.`);
        }
        return channels.signal(signedIn(call), publication);
      },
      addAction({ channel, messageTimetoken, action }, call) {
        check(mayAct(channel), 'Only the services act here.');
        return channels.addAction(signedIn(call), channel, messageTimetoken, action);
      },
      removeAction({ channel, messageTimetoken, actionTimetoken }, call) {
        check(mayAct(channel), 'Only the services act here.');
        return channels.removeAction(signedIn(call), channel, messageTimetoken, actionTimetoken);
      },
      history: (request) => channels.history(request),
      hereNow: (request) => channels.hereNow(request.channel),
    },
    REQUESTS,
  );
  return (call, body) => {
    const asked = typeof body.channel === 'string' ? body.channel : '';
    check(mayFollow(store, asked, signedIn(call)), 'This channel is for those inside only.');
    return operate(call, body);
  };
}
