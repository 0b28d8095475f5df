// What a message of the device library, as the store gets it, asks of the user.
import { UI_EVENTS, UI_REQUESTS } from '@korvel/connect';
import type { UnknownAction } from '@reduxjs/toolkit';

export const pinButtonRequestCodes = ['ButtonRequest_PinEntry', 'PinMatrixRequestType_Current'];

/** With these the device begins with the work itself, and the flow's own screen shows it. */
const flowEndingButtonRequests: readonly { code: string; name?: string }[] = [
  { code: 'ButtonRequest_ConfirmOutput' },
  { code: 'ButtonRequest_SignTx' },
  { code: 'ButtonRequest_Address' },
  { code: 'ButtonRequest_PublicKey' },
  { code: 'ButtonRequest_Other', name: 'confirm_output' },
];

type Button = { code?: unknown; name?: unknown };

const readPayload = ({ payload }: UnknownAction): Button =>
  typeof payload === 'object' && payload !== null ? payload : {};

const readButton = (event: UnknownAction): Button =>
  event.type === UI_EVENTS.BUTTON_REQUEST ? readPayload(event) : {};

export const isPinButtonRequestCode = (event: UnknownAction): boolean =>
  pinButtonRequestCodes.includes(readButton(event).code as string);

/** The passphrase is typed on the device, or shown there after it was typed in the app. */
export function isPassphraseButtonRequestCode(event: UnknownAction): boolean {
  if (event.type === UI_EVENTS.PASSPHRASE_ON_DEVICE) return true;
  const { code, name } = readButton(event);
  return code === 'ButtonRequest_Other' && name === 'passphrase_host1';
}

export const isPassphraseRequest = ({ type }: UnknownAction): boolean =>
  type === UI_REQUESTS.REQUEST_PASSPHRASE;

/** Only for button requests. */
export function isFlowEndingButtonRequest(event: UnknownAction): boolean {
  const { code, name } = readPayload(event);
  return flowEndingButtonRequests.some(
    (entry) => entry.code === code && (entry.name === undefined || entry.name === name),
  );
}

export const isVeltoSyncButtonRequest = (event: UnknownAction): boolean =>
  ['velto_sync', 'secure_sync'].includes(readButton(event).name as string);
