import type { EventName } from './definitions';
import { type AnalyticsEvent, encodeDataToQueryString, getUrl, reportEvent } from './report';

/** Reports made before the app knows the user's answer wait here: enough for a start, no more. */
const MAX_QUEUE = 100;

type InitOptions = {
  instanceId: string;
  sessionId: string;
  environment?: string;
  /** In place of the default log. */
  url?: string;
  loggerEnabled?: boolean;
  commitId?: string;
  isDev: boolean;
  callbacks?: { onEnable?: () => void; onDisable?: () => void };
};

type ReportOptions = {
  /** Sent although reporting is off: for the report of switching it off, and nothing else. */
  force?: boolean;
};

export class QueuedAnalytics {
  private readonly held: AnalyticsEvent[] = [];
  private options?: InitOptions;
  private isEnabled = false;
  /** What the user said before the app was ready to act on it. */
  private earlyAnswer?: boolean;

  constructor(private readonly identity: { version: string; app: string }) {}

  init(hasUserAllowedTracking: boolean, options: InitOptions): void {
    const { earlyAnswer } = this;
    this.options = options;
    this.isEnabled = earlyAnswer ?? hasUserAllowedTracking;
    this.earlyAnswer = undefined;
    const waiting = this.held.splice(0);
    // Without consent they are dropped, not kept for a later yes.
    if (this.isEnabled) for (const event of waiting) this.send(event);
    if (earlyAnswer !== undefined) this.tellAnswer();
  }

  /** The payload must be the one that belongs to the event's name. */
  report<Payload>(
    event: { type: EventName<Payload>; payload?: NoInfer<Payload>; timestamp?: string },
    { force = false }: ReportOptions = {},
  ): void {
    const timestamp = event.timestamp ?? Date.now().toString();
    const dated = { ...event, timestamp } as AnalyticsEvent;
    if (!this.options) {
      if (this.held.length < MAX_QUEUE) this.held.push(dated);
    } else if (this.isEnabled || force) this.send(dated, force);
  }

  enable(): void {
    this.answer(true);
  }

  disable(): void {
    this.answer(false);
  }

  private answer(isEnabled: boolean): void {
    this.isEnabled = isEnabled;
    if (this.options) this.tellAnswer();
    else this.earlyAnswer = isEnabled;
  }

  private tellAnswer(): void {
    const { onEnable, onDisable } = this.options?.callbacks ?? {};
    (this.isEnabled ? onEnable : onDisable)?.();
  }

  setUrl(url?: string): void {
    if (this.options) this.options = { ...this.options, url };
  }

  private send(event: AnalyticsEvent, force = false): void {
    if (!this.options) return;
    const { instanceId, sessionId, commitId = '', environment, url, isDev } = this.options;
    const { app, version } = this.identity;
    const query = encodeDataToQueryString(instanceId, sessionId, commitId, version, event);
    void reportEvent({
      type: event.type,
      url: `${url ?? getUrl(app, isDev, environment)}?${query}`,
      options: { method: 'GET', mode: 'no-cors' },
      retry: true,
      isAllowed: () => force || this.isEnabled,
      loggerEnabled: this.options.loggerEnabled ?? false,
    });
  }
}
