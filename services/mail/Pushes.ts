import type { LocalPush } from '@/platform/local/protocol';
import { makeId } from '../database/DocumentStore';
import type { ServerStream, StreamHandler } from '../socket/Streams';
import type { Outbox } from './Outbox';

export type Push = Omit<LocalPush, 'id'>;

/** Reaches the devices on which the user is signed in and has the app open. The outbox records every push. */
export class Pushes {
  private readonly outbox: Outbox;
  private readonly devices = new Map<string, Set<ServerStream>>();

  constructor(outbox: Outbox) {
    this.outbox = outbox;
  }

  readonly listen: StreamHandler = (stream) => {
    const { uid } = stream;
    if (uid === null) return {};
    const own = this.devices.get(uid) ?? new Set();
    this.devices.set(uid, own.add(stream));
    return { onClose: () => void own.delete(stream) };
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
    const devices = this.devices.get(uid) ?? new Set();
    const sent: LocalPush = { ...push, id: makeId() };
    for (const stream of devices) stream.send(sent);
    return devices.size;
  }
}
