import { createAction, type PrepareAction } from '@reduxjs/toolkit';

/** An action that only its own module can create, and everyone can recognise. */
export function createOwnedAction<Prepare extends PrepareAction<unknown>>(
  type: string,
  prepare: Prepare,
) {
  const create = createAction(type, prepare);
  return { create, matcher: { type, match: create.match } };
}
