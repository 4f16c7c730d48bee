import { MINUTE } from '@/format/durations';
import type { Random } from '../random';
import type { StoredListener } from '../records';
import type { Services } from '../Services';
import type { Actors, LiveStudio } from './Actors';
import { GOODBYES, GREETINGS, REACTIONS, REMARKS } from './lines';
import { makeDeck } from './makeDeck';

const SECOND = 1000;
const MOST_VISITORS = 2;
const LONGEST_VISIT_MINUTES = 14;
const REACTION_CHANCE = 0.35;

interface Visit {
  studioId: string;
  uid: string;
  leavesAt: number;
  speaksAt: number;
  hasGreeted: boolean;
}

interface Room {
  /** Lines already used there, so that they don't repeat. */
  said: Set<string>;
  /** When the next visitor comes, if there is room. */
  arrivesAt: number;
}

/** Sends seeded listeners to every public studio. They join, chat now and then, and leave. */
export class Visitors {
  private visits: Visit[] = [];
  private rooms = new Map<string, Room>();
  private readonly decks: Record<
    'greeting' | 'remark' | 'reaction' | 'goodbye',
    ReturnType<typeof makeDeck<string>>
  >;

  constructor(
    private readonly services: Services,
    private readonly actors: Actors,
    private readonly random: Random,
  ) {
    this.decks = {
      greeting: makeDeck(GREETINGS, random),
      remark: makeDeck(REMARKS, random),
      reaction: makeDeck(REACTIONS, random),
      goodbye: makeDeck(GOODBYES, random),
    };
  }

  async beat(): Promise<void> {
    const live = this.actors.findLive().filter(({ studio }) => !studio.isPrivate);
    this.visits = live.flatMap((studio) => this.findVisits(studio));
    this.rooms = new Map(
      live.map((studio) => [
        studio.id,
        this.rooms.get(studio.id) ?? { said: new Set(), arrivesAt: this.planArrival(studio) },
      ]),
    );
    for (const visit of [...this.visits]) await this.attend(visit, live);
    for (const studio of live) {
      const present = this.visits.filter(({ studioId }) => studioId === studio.id).length;
      const room = this.rooms.get(studio.id);
      if (!room || present >= MOST_VISITORS || this.services.clock.now() < room.arrivesAt) continue;
      room.arrivesAt = this.planArrival(studio);
      await this.arrive(studio.id, live);
    }
  }

  /** Signed-in players don't wait long for their audience. */
  private planArrival({ studio }: LiveStudio): number {
    const [shortest, longest] = this.actors.isActing(studio.authorId) ? [120, 1200] : [10, 60];
    return this.services.clock.now() + this.random.between(shortest, longest) * SECOND;
  }

  /** Includes visitors who joined before the services were started. */
  private findVisits({ id }: LiveStudio): Visit[] {
    return this.services.store
      .all<StoredListener>(`studios/${id}/listeners`)
      .filter(({ id: uid, data }) => !data.isEnded && this.actors.isActing(uid))
      .map(
        ({ id: uid }) =>
          this.visits.find((visit) => visit.studioId === id && visit.uid === uid) ??
          this.plan(id, uid, { hasGreeted: true }),
      );
  }

  private plan(studioId: string, uid: string, { hasGreeted }: Pick<Visit, 'hasGreeted'>): Visit {
    const now = this.services.clock.now();
    const speaksAt = now + this.random.between(hasGreeted ? 40 : 8, hasGreeted ? 180 : 25) * SECOND;
    return {
      studioId,
      uid,
      hasGreeted,
      speaksAt,
      leavesAt: now + this.random.between(5, LONGEST_VISIT_MINUTES) * MINUTE,
    };
  }

  private async arrive(studioId: string, live: readonly LiveStudio[]) {
    const isBusy = (uid: string) =>
      this.visits.some((visit) => visit.uid === uid) || live.some(({ studio }) => studio.authorId === uid);
    const awake = this.actors.findAwake(LONGEST_VISIT_MINUTES * MINUTE);
    const [visitor] = this.random.sample(
      awake.filter((person) => !isBusy(person.uid)),
      1,
    );
    if (!visitor) return;
    const { uid } = visitor;
    const { error } = await this.actors.act(uid, { action: 'join', studioId });
    if (error) return;
    this.actors.announce(uid, studioId, 'JOIN_CHANNEL');
    this.visits.push(this.plan(studioId, uid, { hasGreeted: false }));
  }

  private async attend(visit: Visit, live: readonly LiveStudio[]) {
    const { studioId, uid } = visit;
    const now = this.services.clock.now();
    if (now >= visit.leavesAt) {
      if (this.random.isLikely(0.5)) await this.speak(visit, 'goodbye');
      await this.actors.act(uid, { action: 'leave', studioId });
      this.actors.announce(uid, studioId, 'LEAVE_CHANNEL');
      this.visits = this.visits.filter((other) => other !== visit);
      return;
    }
    const listener = this.services.store.get<StoredListener>(`studios/${studioId}/listeners/${uid}`);
    await this.actors.ping(uid, studioId, listener?.timeSeen);
    const isOnBreak = Boolean(live.find(({ id }) => id === studioId)?.studio.timeBreaked);
    if (now < visit.speaksAt || isOnBreak) return;
    visit.speaksAt = now + this.random.between(120, 400) * SECOND;
    if (!visit.hasGreeted) await this.speak(visit, 'greeting');
    else await this.speak(visit, this.random.isLikely(REACTION_CHANCE) ? 'reaction' : 'remark');
    visit.hasGreeted = true;
  }

  private async speak({ studioId, uid }: Visit, kind: keyof Visitors['decks']) {
    const said = this.rooms.get(studioId)?.said;
    const line = this.decks[kind]((candidate) => !said?.has(candidate));
    said?.add(line);
    await this.actors.say(uid, studioId, line, kind === 'reaction');
  }
}
