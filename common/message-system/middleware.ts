// A door of its own: it is put together with the device and wallet state, which stand above it.
import type { UnknownAction } from '@reduxjs/toolkit';
import { geolocationActions, selectCountryCode } from '@velto-common/geolocation';
import { createMiddleware, type RootState } from '@velto-common/redux-utils';
import { initMessageSystemThunk } from './load';
import { messageSystemActions, selectMessageSystemConfig } from './messageSystemSlice';
import { categorizeMessages, getValidExperimentIds, getValidMessages } from './messages';
import type { ConditionContext, ConditionDevice } from './types';

type Sources = {
  /** The selected device; none for the portfolio tracker. */
  selectDevice: (state: RootState) => ConditionDevice | undefined;
  selectEnabledNetworks: (state: RootState) => readonly string[];
  /** Selecting or connecting a device, and changing the enabled networks. */
  isContextChange: (action: UnknownAction) => boolean;
};

const CONFIG_CHANGES = [
  initMessageSystemThunk.pending,
  messageSystemActions.fetchSuccessUpdate,
  messageSystemActions.addMessage,
  messageSystemActions.removeMessage,
  messageSystemActions.addExperiment,
  messageSystemActions.removeExperiment,
  geolocationActions.setCountryCode,
];

/** Keeps the valid messages and experiments in step with what they depend on. */
export const createMessageSystemMiddleware = (sources: Sources) =>
  createMiddleware((action, { next, dispatch, getState }) => {
    next(action);
    if (!CONFIG_CHANGES.some(({ match }) => match(action)) && !sources.isContextChange(action))
      return action;

    const state = getState();
    const config = selectMessageSystemConfig(state);
    const context: ConditionContext = {
      device: sources.selectDevice(state),
      settings: { tor: false, enabledNetworks: sources.selectEnabledNetworks(state) },
      countryCode: selectCountryCode(state),
    };
    const messages = getValidMessages(config, context);
    const experimentIds = getValidExperimentIds(config, context);
    dispatch(messageSystemActions.updateValidMessages(categorizeMessages(messages)));
    dispatch(messageSystemActions.updateValidExperiments(experimentIds));
    return action;
  });
