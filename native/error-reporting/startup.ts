import { withClient } from './errorReporting';
import {
  APP_LOAD_TRANSACTION,
  getSentryPerformanceEnabledOnAppStart,
  holdStartupReport,
  type StartupPerformanceReport,
} from './performance';

let startedAtMs: number | undefined;
let isReported = false;

export function markStartupJsBundleEvaluated(): void {
  startedAtMs ??= performance.now();
}

export function reportStartupAppLoaded(): void {
  if (isReported || startedAtMs === undefined) return;
  isReported = true;
  const endedAtMs = performance.now();
  captureStartupPerformanceReport({
    startedAtMs,
    endedAtMs,
    measurements: { appLoad: endedAtMs - startedAtMs },
  });
}

export function captureStartupPerformanceReport(report: StartupPerformanceReport): void {
  if (!getSentryPerformanceEnabledOnAppStart()) return;
  holdStartupReport(report);
  withClient(({ startInactiveSpan }) =>
    startInactiveSpan({
      name: APP_LOAD_TRANSACTION,
      op: 'mobile.app_load',
      startTime: report.startedAtMs / 1000,
      forceTransaction: true,
    }).end(report.endedAtMs / 1000),
  );
}
