/*
 * Describes the fields that messaging requests, stream parameters and stream commands must have.
 * The two type guards at the end narrow what a stream has sent, and the table of requests goes to
 * the dispatcher.
 */
import {
  type Check,
  either,
  type Fields,
  flag,
  id,
  LONGEST,
  list,
  map,
  number,
  oneOf,
  optional,
  partial,
  text,
} from '@/data/contract/fields';
import { MESSAGE_FIELDS } from '@/data/contract/messageFields';
import type {
  ChannelSubscription,
  MessagingRequests,
  MessagingStreamParams,
} from '@/platform/local/messagingProtocol';

/** For one request. The first is the hosted service's limit, the other far above what the app sends. */
const MOST = { messages: 100, channels: 1000 } as const;

const channel = text();
/** Anything below 1 would mean the whole history. */
const count: Check<number> = (value): value is number =>
  Number.isInteger(value) && Number(value) >= 1 && Number(value) <= MOST.messages;
/**
 * Shared by publishing and signalling, which take the same fields and differ in their size limits
 * and permissions, checked elsewhere.
 */
const publication = {
  channel,
  message: partial({
    ...MESSAGE_FIELDS,
    tag: text(),
    level: text(),
    bio: text(LONGEST.text),
    isAnon: flag,
    timeBreaked: either(number, oneOf([null])),
  }),
  customMessageType: optional(text()),
};
/**
 * The mapped type ties this table to the protocol: an operation added there without its fields
 * here no longer compiles.
 */
export const REQUESTS: { readonly [Name in keyof MessagingRequests]: Fields } = {
  publish: publication,
  signal: publication,
  addAction: { channel, messageTimetoken: id, action: map({ type: text(), value: text() }) },
  removeAction: { channel, messageTimetoken: id, actionTimetoken: id },
  history: { channel, start: optional(text()), count },
  hereNow: { channel },
};

const subscription = map<ChannelSubscription>({
  channel,
  withPresence: flag,
  since: optional(text()),
});
export const isStreamParams = map<MessagingStreamParams>({ channels: list(subscription, MOST.channels) });
/**
 * A subscription carries its options, while leaving takes just the channel’s name.
 */
export const isCommand = either(map({ subscribe: subscription }), map({ unsubscribe: channel }));
