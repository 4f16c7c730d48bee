import { StudioAction } from '@/data/studios/contract/StudioAction';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { learnServerTime } from '@/data/studios/serverTime';
import type { StudioActionRequest, StudioActionResult } from '@/data/studios/studioActions';
import { getDecisionCount } from '@/data/studios/studioOrder';
import { toDate } from '@/format/dates';
import type { LiveStudio } from './LiveStudio';
import { retry } from './retry';
import type { StudioHost } from './StudioHost';
import { Turns } from './Turns';

/** They change the studio's state, so that answers from before them are out of date. */
const DECISIONS: readonly string[] = [
  StudioAction.Break,
  StudioAction.Resume,
  StudioAction.End,
  StudioAction.Teleport,
];

/** They must reach the backend in the order in which the user chose them. */
const IN_ORDER: readonly string[] = [...DECISIONS, StudioAction.Join, StudioAction.Leave];

interface RunOptions {
  /** What the cached studio takes over when the action has taken effect. */
  studio?: Partial<StudioRecord>;
  /** Ends the trying early, or keeps it from beginning. */
  isWanted?: () => boolean;
  /** Asked when the action's turn has come: what holds already is not sent again. */
  isDue?: () => boolean;
}

/** Sends studio actions. Nothing is kept for later: offline an action fails after its retries. */
export class StudioActions {
  private readonly turns = new Turns();

  constructor(
    private readonly host: StudioHost,
    private readonly live: (studioId: string) => LiveStudio,
  ) {}

  async run(request: StudioActionRequest, options: RunOptions = {}): Promise<StudioActionResult> {
    const { studioId, action } = request;
    if (!studioId || !IN_ORDER.includes(action)) return this.send(request, options);
    return this.turns.take(studioId, () => this.send(request, options));
  }

  private async send(
    request: StudioActionRequest,
    { studio, isWanted, isDue }: RunOptions,
  ): Promise<StudioActionResult> {
    if (isWanted?.() === false || isDue?.() === false) {
      throw new Error(`"${request.action}" is not needed any more`);
    }
    const { clock } = this.host;
    let decisionCount = 0;
    let askedAt = 0;
    const attempt = () => {
      askedAt = clock.now();
      decisionCount = request.studioId ? getDecisionCount(this.live(request.studioId).studio) : 0;
      return this.host.postStudioAction(request);
    };
    try {
      const result = await retry(clock, attempt, isWanted);
      const { studio: reply, pubnubToken } = result;
      if (pubnubToken) this.host.messaging.setToken(pubnubToken);
      const timeAnswered = toDate(reply.timeAnswered)?.getTime();
      if (timeAnswered !== undefined) learnServerTime(timeAnswered, askedAt, clock.now());
      this.live(reply.id).advance(
        DECISIONS.includes(request.action)
          ? { type: 'decided', reply, studio }
          : { type: 'reply', reply, decisionCount },
      );
      return result;
    } catch (error) {
      this.host.handleError(error);
      throw error;
    }
  }
}
