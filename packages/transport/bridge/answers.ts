// The daemon is another program: each of its answers is looked at before it is believed.
import type { TransportDescriptor } from '../descriptors';
import { error, success, TRANSPORT_ERROR, type TransportResult } from '../results';
import { type BridgeProtocolMessage, validateProtocolMessage } from './protocolMessage';

const wrongResult = () => error({ code: TRANSPORT_ERROR.WRONG_RESULT_TYPE });

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

export function info(answer: unknown): TransportResult<{ version: string }> {
  if (!isRecord(answer) || typeof answer.version !== 'string') return wrongResult();
  return success({ version: answer.version });
}

const isDescriptor = (value: unknown): value is TransportDescriptor =>
  isRecord(value) &&
  typeof value.path === 'string' &&
  (value.session === null || typeof value.session === 'string');

const toDescriptor = (device: TransportDescriptor): TransportDescriptor => ({
  path: device.path,
  session: device.session,
  sessionOwner: device.sessionOwner,
  product: device.product,
  type: device.type,
  vendor: device.vendor,
  debug: device.debug,
  debugSession: device.debugSession,
  id: device.id,
  apiType: device.apiType ?? 'usb',
  model: device.model,
});

export function devices(answer: unknown): TransportResult<TransportDescriptor[]> {
  if (!Array.isArray(answer) || !answer.every(isDescriptor)) return wrongResult();
  return success(answer.map(toDescriptor));
}

export function acquire(answer: unknown): TransportResult<string> {
  if (!isRecord(answer) || typeof answer.session !== 'string') return wrongResult();
  return success(answer.session);
}

const message =
  (isDataRequired: boolean) =>
  (answer: unknown): TransportResult<BridgeProtocolMessage> => {
    try {
      return success(validateProtocolMessage(answer, isDataRequired));
    } catch {
      return wrongResult();
    }
  };
export const call = message(true);
export const post = message(false);

export const empty = (_answer: unknown): TransportResult => success(undefined);
