import { createAsyncThunk, type ThunkDispatch, type UnknownAction } from '@reduxjs/toolkit';
import type { ExtraDependencies, RootState, Services } from '.';

export type CommandExtra = ExtraDependencies & { services: Services };
export type AppDispatch = ThunkDispatch<RootState, CommandExtra, UnknownAction>;

type CommandConfig = { state: RootState; extra: CommandExtra; dispatch: AppDispatch };

/**
 * An asynchronous command. What its body throws becomes the rejected action; the promise that
 * `dispatch` returns resolves all the same, and offers `unwrap` to those who want the result.
 */
export const createThunk = createAsyncThunk.withTypes<CommandConfig>();

export type CommandApi = Pick<
  Parameters<Parameters<typeof createThunk<unknown, unknown>>[1]>[1],
  'dispatch' | 'getState' | 'extra' | 'rejectWithValue' | 'fulfillWithValue' | 'signal'
>;

/**
 * A command whose argument holds a secret. Lifecycle actions carry the argument, and middlewares,
 * logs and reports read actions: so they get what `show` leaves of it, and only the body gets all.
 */
export function createSecretThunk<Returned, Arg, Shown extends object>(
  type: string,
  show: (arg: Arg) => Shown,
  body: (arg: Arg, api: CommandApi) => Promise<Returned> | Returned,
) {
  const held = new WeakMap<object, { arg: Arg }>();
  const command = createThunk<Returned, object>(type, (shown, api) => {
    const secret = held.get(shown);
    held.delete(shown);
    if (!secret) throw new Error(`${type} has to be dispatched through its creator`);
    return body(secret.arg, api as CommandApi);
  });
  const create = (arg: Arg) => {
    const shown = { ...show(arg) };
    held.set(shown, { arg });
    return command(shown);
  };
  const { pending, fulfilled, rejected, settled, typePrefix } = command;
  return Object.assign(create, { pending, fulfilled, rejected, settled, typePrefix });
}
