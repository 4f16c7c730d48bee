import { MINUTE } from '@/format/durations';
import type { Clock } from '../Clock';
import type { Random } from '../random';
import { ANSWERS, NEWS, REPLIES } from './chatLines';
import { makeDeck } from './makeDeck';

const SECOND = 1000;
const ANSWER_CHANCE = 0.8;
const LIKE_CHANCE = 0.5;
/** The chance that somebody takes up what another seeded member has written. */
const ECHO_CHANCE = 0.4;

/** How people write to a group or a quest team. */
interface Room {
  startTyping(uid: string): void;
  send(uid: string, body: string): void;
}

const isAny = () => true;

/** Keeps conversations going at a human pace. A line doesn't repeat before most others have been used. */
export class SmallTalk {
  private readonly news;
  private readonly answers;
  private readonly replies;
  /** When somebody next has something to say, by room. */
  private readonly nextNews = new Map<string, number>();

  constructor(
    private readonly clock: Clock,
    private readonly random: Random,
  ) {
    this.news = makeDeck(NEWS, random);
    this.answers = makeDeck(ANSWERS, random);
    this.replies = makeDeck(REPLIES, random);
  }

  /** True about twice a day for each room. */
  hasNews(roomId: string): boolean {
    const now = this.clock.now();
    const next = this.nextNews.get(roomId);
    if (next !== undefined && now < next) return false;
    const [shortest, longest] = next === undefined ? [10, 12 * 60] : [4 * 60, 20 * 60];
    this.nextNews.set(roomId, now + this.random.between(shortest, longest) * MINUTE);
    return next !== undefined;
  }

  /** One of the people begins a conversation, and another one may join in after a while. */
  begin(people: readonly string[], room: Room): void {
    const [writer, friend] = this.random.sample(people, 2);
    if (!writer) return;
    const body = this.news(isAny);
    this.write(writer, body, room);
    if (!friend || !this.random.isLikely(ECHO_CHANCE)) return;
    this.clock.after(this.random.between(2, 20) * MINUTE, () =>
      this.write(friend, this.getAnswer(body), room),
    );
  }

  /** One of the people may answer a message, and another one may like it. */
  answer(people: readonly string[], body: string, room: Room & { like(uid: string): void }): void {
    const [writer, friend] = this.random.sample(people, 2);
    if (friend && this.random.isLikely(LIKE_CHANCE)) {
      this.clock.after(this.random.between(2, 20) * SECOND, () => room.like(friend));
    }
    if (!writer || !this.random.isLikely(ANSWER_CHANCE)) return;
    const text = this.getAnswer(body);
    this.clock.after(this.random.between(2, 15) * SECOND, () => this.write(writer, text, room));
  }

  private getAnswer = (body: string): string => (body.includes('?') ? this.replies : this.answers)(isAny);

  /** Typing takes a time that suits the length of the text. */
  private write(uid: string, body: string, room: Room) {
    room.startTyping(uid);
    this.clock.after((2 + body.length / 20) * SECOND, () => room.send(uid, body));
  }
}
