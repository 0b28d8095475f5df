// Which measurements may leave the phone, and what is left of them.
import type { Event } from './client';

export const APP_LOAD_TRANSACTION = 'Mobile App Load';

export type StartupPerformanceReport = {
  startedAtMs: number;
  endedAtMs: number;
  measurements: { appLoad: number };
};

let isEnabledOnAppStart = false;
let isPerformanceReportAllowed = false;
let held: StartupPerformanceReport | undefined;

export function setSentryPerformanceEnabledOnAppStart(isEnabled: boolean): void {
  isEnabledOnAppStart = isEnabled;
}
export const getSentryPerformanceEnabledOnAppStart = (): boolean => isEnabledOnAppStart;

export function setPerformanceReportAllowed(isAllowed: boolean): void {
  isPerformanceReportAllowed = isAllowed;
}

export function holdStartupReport(report: StartupPerformanceReport): void {
  held = report;
}

/** Leaves the measurement and the kind of phone, and nothing about the user. */
export function sanitizeStartupPerformanceTransaction<E extends Event>(event: E): E | null {
  if (event.transaction !== APP_LOAD_TRANSACTION || !held) return null;
  const { breadcrumbs, extra, request, spans, user, contexts, ...rest } = event;
  const { app, device, os, trace } = contexts ?? {};
  return {
    ...rest,
    tags: { startupPerformanceReport: 'appLoad' },
    contexts: { app, device, os, trace },
    measurements: Object.fromEntries(
      Object.entries(held.measurements).map(([name, value]) => [
        `mobile.startup.${name}`,
        { value, unit: 'millisecond' },
      ]),
    ),
  } as unknown as E;
}

/** Moving between screens is not measured, so there is none to let through. */
export const sanitizeNavigationPerformanceTransaction = <E extends Event>(_event: E): E | null =>
  null;

export function beforeSendPerformanceTransaction<E extends Event>(event: E): E | null {
  if (!isEnabledOnAppStart || !isPerformanceReportAllowed) return null;
  return (
    sanitizeStartupPerformanceTransaction(event) ?? sanitizeNavigationPerformanceTransaction(event)
  );
}
