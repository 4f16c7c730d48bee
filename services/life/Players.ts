import { MINUTE } from '@/format/durations';
import { createRandom } from '../random';
import type { Services } from '../Services';
import { LIVE_TURNS, TURNS_UNDER_WAY } from '../seed/liveNow';
import { toSongDocument } from '../seed/studioDocuments';
import { WORKS } from '../seed/works';
import type { Actors, LiveStudio } from './Actors';

const MOST_LIVE = 2;

/** Varies by studio, so that players don't all stop at once. */
const getTurnLength = (studioId: string) => createRandom(studioId).between(18, 26) * MINUTE;

/** Keeps two seeded players live, who take turns. A player who stops teleports the listeners to the next one. */
export class Players {
  private nextTurn: number = TURNS_UNDER_WAY.length;

  constructor(
    private readonly services: Services,
    private readonly actors: Actors,
  ) {}

  async beat(): Promise<void> {
    const now = this.services.clock.now();
    const playing = this.findPlaying();
    for (const { id, studio } of playing) await this.actors.ping(studio.authorId, id, studio.timeSeen);
    const tired = playing.find(({ id, studio }) => now - studio.timeCreated.getTime() >= getTurnLength(id));
    if (!tired && playing.length >= MOST_LIVE) return;
    const nextStudioId = await this.openNext();
    if (!tired) return;
    await this.actors.act(
      tired.studio.authorId,
      nextStudioId
        ? { action: 'teleport', studioId: tired.id, nextStudioId }
        : { action: 'end', studioId: tired.id, endReason: 'user-ended' },
    );
  }

  private findPlaying(): LiveStudio[] {
    const isInTurn = (uid: string) => LIVE_TURNS.some((turn) => turn.uid === uid) && this.actors.isFree(uid);
    return this.actors.findLive().filter(({ studio }) => isInTurn(studio.authorId));
  }

  private async openNext(): Promise<string | undefined> {
    const live = this.actors.findLive().map(({ studio }) => studio.authorId);
    const order = LIVE_TURNS.map((_, index) => (this.nextTurn + index) % LIVE_TURNS.length);
    const place = order.find((index) => {
      const uid = LIVE_TURNS[index]?.uid ?? '';
      return this.actors.isFree(uid) && !live.includes(uid);
    });
    const turn = LIVE_TURNS[place ?? -1];
    if (place === undefined || !turn) return undefined;
    this.nextTurn = place + 1;
    const { studio } = await this.actors.act(turn.uid, {
      action: 'create',
      isPrivate: false,
      isPerformance: false,
      bio: turn.bio,
      currentSongId: '',
    });
    this.choosePieces(studio.id, turn.workIds);
    return studio.id;
  }

  private choosePieces(studioId: string, workIds: readonly string[]) {
    const { store, clock } = this.services;
    for (const work of WORKS.filter(({ id }) => workIds.includes(id))) {
      store.set(`studios/${studioId}/studio_songs/${work.id}`, {
        ...toSongDocument(work),
        isRemoved: false,
        timeCreated: clock.date(),
      });
    }
    store.update(`studios/${studioId}`, { currentSongId: workIds[0] ?? '' });
  }
}
