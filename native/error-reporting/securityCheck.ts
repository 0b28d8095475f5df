import type { SecurityCheckReport } from '@velto-common/device';
import { captureSentryException, withSentryScope } from './errorReporting';

export function reportSecurityCheck({
  level,
  checkType,
  contextData,
  payload,
}: SecurityCheckReport): void {
  const [name, outcome] =
    level === 'error' ? ['reportCheckFail', 'failed'] : ['reportCheckWarning', 'warning'];
  const error = new Error(`${checkType} check ${outcome}! ${JSON.stringify(contextData)}`);
  error.name = name;
  withSentryScope((scope) => {
    scope.setExtra(`${level}Payload`, payload);
    captureSentryException(error, scope);
  });
}
