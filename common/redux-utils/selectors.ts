import { createSelectorCreator, weakMapMemoize } from 'reselect';

export { weakMapMemoize };

/**
 * The one way to make a selector that returns a derived list or record:
 * `createWeakMapSelector.withTypes<RootState>()([inputs], combine)`. The same inputs give the
 * identical result, for as many different arguments as are in use.
 */
export const createWeakMapSelector = createSelectorCreator({
  memoize: weakMapMemoize,
  argsMemoize: weakMapMemoize,
  devModeChecks: { inputStabilityCheck: 'never', identityFunctionCheck: 'never' },
});

const EMPTY: never[] = [];

export const returnStableArrayIfEmpty = <T>(list: T[] | readonly T[] | null | undefined): T[] =>
  list?.length ? (list as T[]) : EMPTY;
