import { learnServerTime } from '@/base/serverTime';
import { Turns } from '@/base/Turns';
import { StudioAction } from '@/data/studios/contract/StudioAction';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { StudioActionRequest, StudioActionResult } from '@/data/studios/studioActions';
import { getDecisionCount } from '@/data/studios/studioOrder';
import type { LiveStudio } from './LiveStudio';
import { inTime, retry } from './retry';
import type { StudioHost } from './StudioHost';

/** Actions that change the studio's state, which makes replies to earlier requests outdated. */
const DECISIONS: readonly string[] = [
  StudioAction.Break,
  StudioAction.Resume,
  StudioAction.End,
  StudioAction.Teleport,
];

/** Actions that must reach the backend in the order in which the user took them. */
const IN_ORDER: readonly string[] = [...DECISIONS, StudioAction.Join, StudioAction.Leave];

interface RunOptions {
  /** Merged into the cached studio once the action has succeeded. */
  studio?: Partial<StudioRecord>;
  /** No attempt is made, or repeated, once this returns false. */
  isWanted?: () => boolean;
  /** Repeats the action until it is answered or no longer wanted. */
  isLasting?: boolean;
  /** Checked when it is the action's turn: an action that has become unnecessary isn't sent. */
  isDue?: () => boolean;
}

/** Sends studio actions. They aren't queued while offline; most fail after three retries. */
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
    { studio, isWanted, isLasting, isDue }: RunOptions,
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
      const answer = this.host.postStudioAction(request);
      return request.action === StudioAction.Join ? inTime(clock, answer) : answer;
    };
    try {
      const result = await retry(clock, attempt, isWanted, isLasting ? Number.POSITIVE_INFINITY : undefined);
      const { studio: reply, pubnubToken } = result;
      if (pubnubToken) this.host.messaging.setToken(pubnubToken);
      learnServerTime(reply.timeAnswered, askedAt, clock.now());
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
