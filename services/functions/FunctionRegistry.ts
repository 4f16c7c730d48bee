import type { Fields } from '@/data/contract/fields';
import type {
  RequestField,
  ServerFunctionName,
  ServerReply,
  ServerRequest,
} from '@/data/contract/ServerFunctions';
import { ServiceError } from '@/platform/ServiceError';
import { notSignedIn } from '../auth/authError';
import type { Clock } from '../Clock';
import type { DocumentStore } from '../database/DocumentStore';
import { readRequest } from '../http/readRequest';
import { REQUESTS } from './requestFields';

/** Requests with a `requestId` are answered at once, so that their effect and their reply are saved together. */
type Answer<Name extends ServerFunctionName> =
  'requestId' extends RequestField<Name> ? ServerReply<Name> : ServerReply<Name> | Promise<ServerReply<Name>>;

/**
 * Keyed by name. `uid` is the signed-in caller, whatever the request itself claims, and `session` the token that tells
 * their devices apart.
 */
export type FunctionHandlers = {
  [Name in ServerFunctionName]?: (
    request: ServerRequest<Name>,
    uid: string,
    session?: string | null,
  ) => Answer<Name>;
};

type Handler = (request: object, uid: string, session?: string | null) => unknown;

/** The replies to a user's requests, by `requestId`. */
export const toRepliesPath = (uid: string): string => `users/${uid}/kept_replies`;

interface KeptReply {
  /** As JSON, since documents refuse some of the values that replies contain. */
  reply: string;
  timeCreated: Date;
}

function getFields(name: string, action: string): { isAction: boolean; fields: Fields } {
  const described = REQUESTS[name as ServerFunctionName] as Readonly<Record<string, unknown>>;
  const isAction = Object.values(described).some((fields) => typeof fields === 'object');
  if (isAction && !Object.hasOwn(described, action)) {
    throw new ServiceError('invalid-argument', `There is no action "${action}".`);
  }
  return { isAction, fields: (isAction ? described[action] : described) as Fields };
}

export class FunctionRegistry {
  private readonly handlers = new Map<string, Handler>();

  constructor(
    private readonly store: DocumentStore,
    private readonly clock: Clock,
  ) {}

  register(handlers: FunctionHandlers): void {
    for (const [name, handler] of Object.entries(handlers)) this.handlers.set(name, handler as Handler);
  }

  async call(name: string, request: object, uid: string | null, session?: string | null): Promise<unknown> {
    const handler = this.handlers.get(name);
    if (!handler) throw new ServiceError('unimplemented', `The server function "${name}" isn't built yet.`);
    if (uid === null) throw notSignedIn();
    const { action } = request as { action?: unknown };
    const { isAction, fields } = getFields(name, typeof action === 'string' ? action : '');
    const known = { ...readRequest(request, fields), ...(isAction && { action }) };
    const { requestId, ...wanted } = known as { requestId?: string };
    // The reply to "create" holds tokens, which are never stored. Its handler recognises a repeat by itself.
    if (requestId === undefined || name === 'http-postStudioAction') return handler(known, uid, session);
    // The message of a chat names its request. Other handlers may store all that they get.
    const told = name === 'http-postChatroomAction' ? known : wanted;
    return this.answerOnce(`${toRepliesPath(uid)}/${requestId}`, () => handler(told, uid, session));
  }

  /** A repeat gets the reply that was kept. Refusals aren't kept, since they have changed nothing. */
  private answerOnce(path: string, answer: () => unknown): unknown {
    const kept = this.store.get<KeptReply>(path);
    if (kept) return JSON.parse(kept.reply);
    const reply = answer();
    const isRefusal = Boolean((reply as { error?: string }).error);
    // An `await` before this would let the services stop between the effect and its reply.
    if (!isRefusal) this.store.set(path, { reply: JSON.stringify(reply), timeCreated: this.clock.date() });
    return reply;
  }
}
