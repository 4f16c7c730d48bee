import {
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

const channel = text();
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
export const REQUESTS: { readonly [Name in keyof MessagingRequests]: Fields } = {
  publish: publication,
  signal: publication,
  addAction: { channel, messageTimetoken: id, action: map({ type: text(), value: text() }) },
  removeAction: { channel, messageTimetoken: id, actionTimetoken: id },
  history: { channel, start: optional(text()), count: number },
  hereNow: { channel },
};

const subscription = map<ChannelSubscription>({
  channel,
  withPresence: flag,
  since: optional(text()),
});
export const isStreamParams = map<MessagingStreamParams>({ channels: list(subscription) });
export const isCommand = either(map({ subscribe: subscription }), map({ unsubscribe: channel }));
