export { logsMiddleware } from './logsMiddleware';
export {
  addLog,
  type LogEntry,
  type LogsState,
  logsSlice,
  logsSliceInitialState,
  useCommonApplicationLogs,
} from './logsSlice';
