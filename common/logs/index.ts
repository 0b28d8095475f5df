export { logsMiddleware } from './logsMiddleware';
export { type LogEntry, logsSlice, useCommonApplicationLogs } from './logsSlice';
