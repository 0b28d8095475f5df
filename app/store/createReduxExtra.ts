import type { Middleware } from '@reduxjs/toolkit';
import type { CommandExtra, ExtraDependencies, Services } from '@velto-common/redux-utils';

/** The object that every command and middleware gets. Its services come after the store is made. */
export function createReduxExtra({ extraDependencies }: { extraDependencies: ExtraDependencies }) {
  const extra = { ...extraDependencies } as CommandExtra;
  const thunkMiddleware: Middleware =
    ({ dispatch, getState }) =>
    (next) =>
    (action) =>
      typeof action === 'function' ? action(dispatch, getState, extra) : next(action);
  return {
    getExtra: () => extra,
    thunkMiddleware,
    injectServicesIntoReduxExtra: (services: Services) => {
      extra.services = services;
    },
  };
}
