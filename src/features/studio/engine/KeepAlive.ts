import { onlineManager } from '@tanstack/react-query';
import { StudioAction } from '@/data/studios/contract/StudioAction';
import { PING_INTERVAL_SECONDS } from '@/data/studios/contract/studioLimits';
import type { StudioActionResult } from '@/data/studios/studioActions';
import { sleep } from './Clock';
import type { ConnectionHealth } from './connectionError';
import type { StudioActions } from './StudioActions';
import type { StudioHost } from './StudioHost';

/** The pause before a ping that somebody waits for is repeated. */
const REPEAT_MS = 1000;

/** Pings the backend as long as the studio is open, in the foreground and in the background. */
export class KeepAlive {
  private isStopped = false;
  private isPinging = false;
  private appStateReports = 0;
  private cancelPing: (() => void) | undefined;
  private readonly unwatch: () => void;

  constructor(
    private readonly host: StudioHost,
    private readonly actions: StudioActions,
    private readonly studioId: string,
    private readonly onHealth: (health: ConnectionHealth) => void,
    private readonly onAnswer: (answer: StudioActionResult) => void,
  ) {
    this.tick();
    void this.reportAppState(true);
    this.unwatch = host.watchAppState((isActive) => void this.reportAppState(isActive));
  }

  stop(): void {
    this.isStopped = true;
    this.cancelPing?.();
    this.unwatch();
  }

  /** Resolves with the next successful ping sent from now on, or when the studio is left. */
  async reach(): Promise<void> {
    while (!this.isStopped && !(await this.send(StudioAction.Ping))) await sleep(this.host.clock, REPEAT_MS);
  }

  private tick = () => {
    this.cancelPing = this.host.clock.after(PING_INTERVAL_SECONDS * 1000, this.tick);
    if (this.isPinging) return;
    this.isPinging = true;
    void this.send(StudioAction.Ping).finally(() => {
      this.isPinging = false;
    });
  };

  private reportAppState(isActive: boolean) {
    this.host.track('Studio Background State Changed', { studio_id: this.studioId, is_app_active: isActive });
    const report = ++this.appStateReports;
    // A retried older report must not override a newer one.
    const isLatest = () => report === this.appStateReports;
    return this.send(isActive ? StudioAction.Foreground : StudioAction.Background, isLatest);
  }

  /** Resolves to whether the backend has answered. */
  private async send(
    action: 'ping' | 'foreground' | 'background',
    isDue: () => boolean = () => true,
  ): Promise<boolean> {
    const request = { studioId: this.studioId, action };
    const isWanted = () => !this.isStopped && isDue();
    const result = await this.actions
      .run(request, { isWanted })
      .catch((): StudioActionResult | undefined => undefined);
    if (!isWanted()) return false;
    if (result) this.onAnswer(result);
    if (result) this.onHealth(result.studio.pingState === 'healthy' ? 'healthy' : 'unhealthy');
    // While offline, a failure says nothing about the backend.
    else if (onlineManager.isOnline()) this.onHealth('failed');
    return result !== undefined;
  }
}
