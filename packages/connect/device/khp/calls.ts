import type { MessageRecord } from '@korvel/messages';
import { KHP_ERROR_CODES, type KhpHandshakeCredentials } from '@korvel/transport';
import { KorvelError, nestError, TypedError } from '../../errors';
import type { Answer, MessageName } from '../commands';
import type { Device } from '../Device';
import type { KhpState } from '../transport';

/** How long a device may take to leave its prompt. */
const CANCEL_TIMEOUT = 1000;

export function getKhpStateOrThrow(device: Device): KhpState {
  const khp = device.getKhpState();
  if (!khp) throw TypedError('Device_KhpStateMissing');
  return khp;
}

export function getHandshakeCredentials(device: Device): KhpHandshakeCredentials {
  const { handshakeCredentials } = getKhpStateOrThrow(device);
  if (!handshakeCredentials) throw TypedError('Device_KhpStateMissing');
  return handshakeCredentials;
}

/** Errors of the channel come as plain texts, and callers decide by them. */
function toKhpError(error: unknown): Error {
  const { message } = nestError(error);
  return KHP_ERROR_CODES.includes(message) ? new KorvelError(message, message) : nestError(error);
}

/** Says one thing to the device. The answer comes when the user has confirmed what the device asks. */
export async function khpCall(
  device: Device,
  name: MessageName,
  message: MessageRecord = {},
): Promise<Answer> {
  try {
    return await device.getCurrentSession().getAnswer(name, message);
  } catch (error) {
    throw toKhpError(error);
  }
}

/** The fields of an answer that has to be of this type. */
export function readAnswer<Type extends MessageName>(
  answer: Answer,
  type: Type,
): Answer<Type>['message'] {
  if (answer.type !== type)
    throw TypedError('Device_InvalidState', `Unexpected response type: ${answer.type}`);
  return (answer as Answer<Type>).message;
}

/** One step on the way to an encrypted channel. The user may have to unlock the device meanwhile. */
export async function takeStep(
  device: Device,
  name: 'KhpCreateChannelRequest' | 'KhpHandshakeInitRequest' | 'KhpHandshakeCompletionRequest',
  message: MessageRecord = {},
): Promise<void> {
  const session = device.getCurrentSession();
  const answer = await session.converse((signal) =>
    session.call(name as MessageName, message, { signal }),
  );
  if (!answer.success) throw toKhpError(answer.error);
}

/** Ends what is under way, a wait for the pairing tag included, and takes it off the device's display. */
export async function abortKhpWorkflow(device: Device): Promise<void> {
  await device.getKhpState()?.pairingTagPromise?.abort();
  await device.getCurrentSession().call('Cancel', {}, { timeout: CANCEL_TIMEOUT });
}
