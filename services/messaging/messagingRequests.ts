/*
 * Turns a posted request into one call on the channels, made in the name of the signed-in user.
 * The returned handler first asks whether that user may follow the channel, which is the whole
 * permission check for reading the history and seeing who is present. The operations that publish,
 * signal or act on messages then add a narrower check of their own.
 */
import type { MessagingRequests } from '@/platform/local/messagingProtocol';
import type { Publication } from '@/platform/messaging/Messaging';
import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';
import type { Call, PostHandler } from '../http/Call';
import { dispatch } from '../http/dispatch';
import type { Services } from '../Services';
import { mayAct, mayFollow, mayPublish, maySignal, withTrueOrigin } from './channelRules';
import { REQUESTS } from './requestFields';

/** The hosted service's limits. */
const MOST_BYTES = { message: 32_768, signal: 64 } as const;

function signedIn({ uid }: Call): string {
  if (uid === null) throw notSignedIn();
  return uid;
}

function check(isAllowed: boolean, refusal: string): void {
  if (!isAllowed) throw new ServiceError('permission-denied', refusal);
}

/**
 * Counts the UTF-8 bytes of the JSON text, not its characters, so an é takes two. A signal of
 * exactly 64 bytes passes and one of 65 is refused.
 */
function checkSize(kind: keyof typeof MOST_BYTES, { message }: Publication): void {
  if (Buffer.byteLength(JSON.stringify(message)) <= MOST_BYTES[kind]) return;
  throw new ServiceError('invalid-argument', `A ${kind} holds ${MOST_BYTES[kind]} bytes at most.`);
}

/** Handles `POST /messaging/{operation}`. */
export function messagingRequests({ channels, store }: Pick<Services, 'channels' | 'store'>): PostHandler {
  const operate = dispatch<MessagingRequests>(
    {
      publish(publication, call) {
        const uid = signedIn(call);
        check(mayPublish(store, uid, publication), 'This isn’t for you to publish.');
        // Measured before the origin is checked. That step can at most drop a field, so the
        // message still fits afterwards.
        checkSize('message', publication);
        return channels.publish(uid, withTrueOrigin(store, publication));
      },
      signal(publication, call) {
        check(maySignal(publication.channel), 'Only the services signal here.');
        checkSize('signal', publication);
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
    // The body may hold anything here. A channel that isn’t text becomes one that no rule’s prefix
    // matches, and is refused.
    const asked = typeof body.channel === 'string' ? body.channel : '';
    check(mayFollow(store, asked, signedIn(call)), 'This channel is for those inside only.');
    return operate(call, body);
  };
}
