import {
  type ActionReducerMapBuilder,
  createReducer,
  createSlice,
  type Reducer,
  type SliceCaseReducers,
  type SliceSelectors,
  type ValidateSliceCaseReducers,
} from '@reduxjs/toolkit';
import type { ExtraDependencies } from '.';

type BuildCases<State> = (
  builder: ActionReducerMapBuilder<State>,
  extra: ExtraDependencies,
) => void;

/** A slice some of whose cases depend on what the front end brings along. */
export function createSliceWithExtraDeps<
  State,
  Cases extends SliceCaseReducers<State>,
  Name extends string,
>({
  extraReducers,
  ...options
}: {
  name: Name;
  initialState: State | (() => State);
  reducers: ValidateSliceCaseReducers<State, Cases>;
  extraReducers?: BuildCases<State>;
}) {
  const { actions } = createSlice<State, Cases, Name, SliceSelectors<State>>(options);
  const prepareReducer = (extra: ExtraDependencies): Reducer<State> =>
    createSlice<State, Cases, Name, SliceSelectors<State>>({
      ...options,
      extraReducers: (builder) => extraReducers?.(builder, extra),
    }).reducer;
  return { actions, prepareReducer };
}

export const createReducerWithExtraDeps =
  <State>(initialState: State | (() => State), build: BuildCases<State>) =>
  (extra: ExtraDependencies): Reducer<State> =>
    createReducer(initialState as State & (() => State), (builder) => build(builder, extra));
