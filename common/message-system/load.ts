import { settings } from '@korvel/settings';
import { deepEqual, scheduleAction } from '@korvel/utils';
import { createThunk } from '@velto-common/redux-utils';
import { readSignedConfiguration } from './configuration';
import { localConfig } from './localConfig';
import {
  ACTION_PREFIX,
  messageSystemActions,
  selectMessageSystemConfig,
  selectMessageSystemConfigSource,
} from './messageSystemSlice';

const LOAD_TIMEOUT = 30_000;

async function fetchText(url: string): Promise<string> {
  return scheduleAction(
    async (signal) => {
      const response = await fetch(url, { signal });
      if (!response.ok) throw new Error(`the message configuration answered ${response.status}`);
      return response.text();
    },
    { timeout: LOAD_TIMEOUT },
  );
}

/** A load that fails, or brings what does not count, leaves the last good configuration in force. */
export const initMessageSystemThunk = createThunk(
  `${ACTION_PREFIX}/init`,
  async (_: void, { dispatch, getState }) => {
    const source = selectMessageSystemConfigSource(getState());
    const load = async () => {
      if (source === 'local') return localConfig;
      const text = await fetchText(settings.messageConfigUrl);
      const { sequence } = getState().messageSystem;
      const read = readSignedConfiguration(text, [settings.messageConfigKey], sequence);
      if (!read.success) throw new Error(`the message configuration is ${read.error}`);
      return read.payload;
    };
    try {
      const config = await load();
      // The developer may have switched the source while this one was on its way.
      if (selectMessageSystemConfigSource(getState()) !== source) return;
      const isKnown = deepEqual(config, selectMessageSystemConfig(getState()));
      const { fetchSuccess, fetchSuccessUpdate } = messageSystemActions;
      dispatch((isKnown ? fetchSuccess : fetchSuccessUpdate)({ config, source }));
    } catch (error) {
      console.warn(`Message system: ${error instanceof Error ? error.message : 'load failed'}`);
      dispatch(messageSystemActions.fetchError());
    }
  },
);
