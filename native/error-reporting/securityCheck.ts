import { captureSentryException, withSentryScope } from './errorReporting';

export type SecurityCheckReport = {
  level: 'error' | 'warning';
  /** Such as "Entropy". */
  checkType: string;
  contextData: Record<string, unknown>;
  payload?: unknown;
};

declare module '@velto-common/redux-utils' {
  interface Services {
    reportSecurityCheck: (report: SecurityCheckReport) => void;
  }
}

export function reportSecurityCheck({
  level,
  checkType,
  contextData,
  payload,
}: SecurityCheckReport): void {
  const [name, outcome] =
    level === 'error' ? ['reportCheckFail', 'failed'] : ['reportCheckWarning', 'warning'];
  withSentryScope((scope) => {
    scope.setExtra(`${level}Payload`, payload);
    const error = new Error(`${checkType} check ${outcome}! ${JSON.stringify(contextData)}`);
    error.name = name;
    captureSentryException(error, scope);
  });
}
