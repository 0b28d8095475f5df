import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from '.';
import type { AppDispatch, CommandExtra } from './commands';

export type GetExtra = () => CommandExtra;

type MiddlewareApi = {
  dispatch: AppDispatch;
  getState: () => RootState;
  next: (action: UnknownAction) => unknown;
};

/** The body passes the action on itself, by `next`, before or after its own work. */
export const createMiddleware =
  (body: (action: UnknownAction, api: MiddlewareApi) => unknown): Middleware =>
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    body(action as UnknownAction, { dispatch, getState, next });

export const createMiddlewareWithExtraDeps =
  (body: (action: UnknownAction, api: MiddlewareApi & { extra: CommandExtra }) => unknown) =>
  (getExtra: GetExtra): Middleware =>
    // The extra object is asked for at each action: services are injected after the store is made.
    createMiddleware((action, { dispatch, getState, next }) =>
      body(action, { dispatch, getState, next, extra: getExtra() }),
    );
