import { Check } from '@korvel/schema-utils';
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import {
  type CategorizedMessages,
  ExperimentEntry,
  MessageEntry,
  type MessageSystemConfig,
} from './types';

export const ACTION_PREFIX = '@message-system';

export type ConfigSource = 'remote' | 'local';

export type MessageSystemState = {
  config?: MessageSystemConfig;
  configSource: ConfigSource;
  /** The highest sequence number that was ever accepted: it outlives the configuration itself. */
  sequence: number;
  validMessages: CategorizedMessages;
  validExperiments: string[];
  inclusionOverrides: Record<string, number>;
  dismissedMessages: string[];
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    messageSystem: MessageSystemState;
  }
}

export const messageSystemInitialState: MessageSystemState = {
  configSource: 'remote',
  sequence: 0,
  validMessages: { banner: [], context: [], feature: [], killswitch: [] },
  validExperiments: [],
  inclusionOverrides: {},
  dismissedMessages: [],
};

type LoadResult = { config: MessageSystemConfig; source: ConfigSource };

const type = (name: string) => `${ACTION_PREFIX}/${name}`;

// The overrides' types are written in the plural, their creators in the singular.
export const setExperimentInclusionOverride = createAction<{
  experimentId: string;
  inclusion: number;
}>(type('setExperimentsInclusionOverride'));
export const clearExperimentInclusionOverride = createAction<string>(
  type('clearExperimentsInclusionOverride'),
);

export const messageSystemActions = {
  fetchSuccess: createAction<LoadResult>(type('fetchConfigSuccess')),
  fetchSuccessUpdate: createAction<LoadResult>(type('fetchConfigSuccessUpdate')),
  fetchError: createAction(type('fetchConfigError')),
  updateValidMessages: createAction<CategorizedMessages>(type('updateValidMessages')),
  dismissMessage: createAction<{ id: string }>(type('dismissMessage')),
  updateValidExperiments: createAction<string[]>(type('updateValidExperiments')),
  setConfigSource: createAction<ConfigSource>(type('setConfigSource')),
  addMessage: createAction<MessageEntry>(type('addMessage')),
  removeMessage: createAction<{ id: string }>(type('removeMessage')),
  addExperiment: createAction<ExperimentEntry>(type('addExperiment')),
  removeExperiment: createAction<{ id: string }>(type('removeExperiment')),
  setExperimentInclusionOverride,
  clearExperimentInclusionOverride,
};

const EMPTY_CONFIG: MessageSystemConfig = {
  version: 1,
  sequence: 0,
  messages: [],
  experiments: [],
};

export const messageSystemReducer = createReducer(messageSystemInitialState, (builder) => {
  const { addMessage, removeMessage, addExperiment, removeExperiment } = messageSystemActions;
  builder
    .addCase(messageSystemActions.fetchSuccessUpdate, (state, { payload }) => {
      state.config = payload.config;
      if (payload.source === 'remote') state.sequence = payload.config.sequence;
    })
    .addCase(messageSystemActions.updateValidMessages, (state, { payload }) => {
      state.validMessages = payload;
    })
    .addCase(messageSystemActions.updateValidExperiments, (state, { payload }) => {
      state.validExperiments = payload;
    })
    .addCase(messageSystemActions.dismissMessage, (state, { payload }) => {
      if (!state.dismissedMessages.includes(payload.id)) state.dismissedMessages.push(payload.id);
    })
    .addCase(messageSystemActions.setConfigSource, (state, { payload }) => {
      state.configSource = payload;
    })
    // Developers type these by hand, and what is stored is there again at the next start.
    .addCase(addMessage, (state, { payload }) => {
      if (!Check(MessageEntry, payload)) return;
      state.config ??= EMPTY_CONFIG;
      state.config = { ...state.config, messages: [...state.config.messages, payload] };
    })
    .addCase(removeMessage, ({ config }, { payload }) => {
      if (config)
        config.messages = config.messages.filter(({ message }) => message.id !== payload.id);
    })
    .addCase(addExperiment, (state, { payload }) => {
      if (!Check(ExperimentEntry, payload)) return;
      state.config ??= EMPTY_CONFIG;
      state.config = { ...state.config, experiments: [...state.config.experiments, payload] };
    })
    .addCase(removeExperiment, ({ config }, { payload }) => {
      if (config)
        config.experiments = config.experiments.filter(
          ({ experiment }) => experiment.id !== payload.id,
        );
    })
    .addCase(setExperimentInclusionOverride, (state, { payload }) => {
      state.inclusionOverrides[payload.experimentId] = payload.inclusion;
    })
    .addCase(clearExperimentInclusionOverride, (state, { payload }) => {
      delete state.inclusionOverrides[payload];
    });
});

export const selectMessageSystemConfig = (state: RootState) => state.messageSystem.config;
export const selectMessageSystemConfigSource = (state: RootState) =>
  state.messageSystem.configSource;
