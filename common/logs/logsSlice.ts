import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState, useSelector } from '@velto-common/redux-utils';

export type LogEntry = {
  /** When it was made, as HTTP writes dates: always GMT. */
  datetime: string;
  type: string;
  payload: unknown;
};

/** Oldest first. */
export type LogsState = { logEntries: LogEntry[] };

declare module '@velto-common/redux-utils' {
  interface RootState {
    logs: LogsState;
  }
}

const MAX_ENTRIES = 200;

export const logsSliceInitialState: LogsState = { logEntries: [] };

export const logsSlice = createSlice({
  name: 'logs',
  initialState: logsSliceInitialState,
  reducers: {
    addLog: {
      prepare: ({ type, payload }: Pick<LogEntry, 'type' | 'payload'>) => ({
        payload: { datetime: new Date().toUTCString(), type, payload },
      }),
      reducer({ logEntries }, { payload }: PayloadAction<LogEntry>) {
        logEntries.push({ ...payload });
        if (logEntries.length > MAX_ENTRIES) logEntries.shift();
      },
    },
  },
});

export const { addLog } = logsSlice.actions;

const selectLogEntries = (state: RootState) => state.logs.logEntries;

/** What a screen shows and the user can export. */
export const useCommonApplicationLogs = (): LogEntry[] => useSelector(selectLogEntries);
