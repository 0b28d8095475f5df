// Calls that belong to one purpose, so that they can be told from all others of the device.
import type { CallOptions } from '@korvel/connect';

type CallId = NonNullable<CallOptions['callId']>;

const scopedCallIds = new Set<CallId>();

export const registerScopedCallId = (callId: CallId): void => void scopedCallIds.add(callId);
export const unregisterScopedCallId = (callId: CallId): void => void scopedCallIds.delete(callId);
export const isScopedCallId = (callId: CallId): boolean => scopedCallIds.has(callId);
