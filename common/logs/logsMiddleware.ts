import type { UnknownAction } from '@reduxjs/toolkit';
import { createMiddleware } from '@velto-common/redux-utils';
import { loggedActions } from './loggedActions';
import { addLog } from './logsSlice';

type LoggableAction = UnknownAction & {
  payload?: Record<string, unknown>;
  error?: { name?: string; code?: string };
};

function describe({ type, payload, error }: LoggableAction) {
  const pick = loggedActions[type];
  if (pick) return { type, payload: pick(payload ?? {}) };
  // Of a failed command the kind of error alone: its message may quote what it was given.
  if (type.endsWith('/rejected') && error)
    return { type, payload: { name: error.name, code: error.code } };
  return undefined;
}

export const logsMiddleware = createMiddleware((action, { dispatch, next }) => {
  const result = next(action);
  const entry = describe(action as LoggableAction);
  if (entry) dispatch(addLog(entry));
  return result;
});
