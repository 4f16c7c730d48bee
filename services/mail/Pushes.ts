import type { LocalPush } from '@/platform/local/protocol';
import { makeId } from '../database/DocumentStore';
import type { ServerStream, StreamHandler } from '../socket/Streams';
import type { Outbox } from './Outbox';

export type Push = Omit<LocalPush, 'id'>;

/** Reaches the devices on which the user is signed in and has the app open. The outbox records every push. */
export class Pushes {
  private readonly outbox: Outbox;
  private readonly devices = new Map<ServerStream, string>();

  constructor(outbox: Outbox) {
    this.outbox = outbox;
  }

  readonly listen: StreamHandler = (stream) => {
    if (stream.uid !== null) this.devices.set(stream, stream.uid);
    return { onClose: () => void this.devices.delete(stream) };
  };

  /** Returns how many devices it reached. */
  send(uid: string, push: Push): number {
    const { title, body, deepLink } = push;
    this.outbox.send({
      kind: 'push',
      to: uid,
      text: `${title}: ${body}`,
      ...(deepLink && { link: deepLink }),
    });
    const sent: LocalPush = { ...push, id: makeId() };
    const reached = [...this.devices].filter(([, owner]) => owner === uid);
    for (const [stream] of reached) stream.send(sent);
    return reached.length;
  }
}
