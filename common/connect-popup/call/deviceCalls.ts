import {
  type ApiName,
  type ConnectResponse,
  type DeviceSelector,
  getKorvelConnect,
  isGrantable,
  type MethodInfo,
  TypedError,
} from '@korvel/connect';
import { promiseRaceWithSignal } from '@korvel/utils';
import { selectDeviceByStaticSessionId, selectSelectedDevice } from '@velto-common/device';
import type { RootState, Services } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import type { CallPayload, ConnectPopupCall } from '../state/callSource';
import { type PopupRun, restartRun } from './run';

/** The library's own options: they choose a wallet, hold a session or end calls, and are no outsider's. */
const OWN_OPTIONS = ['device', '__info', 'keepSession', 'callId', 'method', 'useEmptyPassphrase'];

export const withoutOwnOptions = (payload: CallPayload): CallPayload =>
  Object.fromEntries(Object.entries(payload).filter(([key]) => !OWN_OPTIONS.includes(key)));

export const toDeviceSelector = ({
  path,
  instance,
  state,
  useEmptyPassphrase,
}: KorvelDevice): DeviceSelector => ({ path, instance, state, useEmptyPassphrase });

export function callMethod(method: string, params: object): Promise<ConnectResponse> {
  const call = getKorvelConnect()[method as ApiName] as (sent: object) => Promise<ConnectResponse>;
  return call(params);
}

/** Whether outsiders may ask for it at all. Some methods change the device or hand out secrets. */
export async function isForOutsiders({ method, payload }: ConnectPopupCall): Promise<boolean> {
  const answer = await callMethod(method, { ...withoutOwnOptions(payload), __info: true });
  return !answer.success || (answer.payload as MethodInfo).requiredPermissions.every(isGrantable);
}

/** The wallet that answers: the call's own, or else the one that the user has chosen. */
export const selectCallDevice = (
  state: RootState,
  { wallet }: Pick<ConnectPopupCall, 'wallet'>,
): KorvelDevice | undefined =>
  wallet ? selectDeviceByStaticSessionId(state, wallet) : selectSelectedDevice(state);

export const isDeviceReady = (device: KorvelDevice | undefined): device is KorvelDevice =>
  !!device?.connected && device.type === 'acquired' && device.status !== 'khp-locked';

type DeviceCall = PopupRun & {
  device: KorvelDevice | undefined;
  requestDeviceAccess: Services['requestDeviceAccess'];
  /** Asked once the device is free: whether what was prepared holds no longer. */
  isOvertaken?: () => boolean;
};

/** For the beginning of a turn at the device: a call that was left meanwhile has none, and one that was overtaken begins anew. */
export function assertTurnIsWanted({ signal }: PopupRun, isOvertaken = () => false): void {
  if (!signal.aborted && isOvertaken()) restartRun();
  if (signal.aborted) throw signal.reason;
}

/** Asks the device in its turn. */
export async function callDevice(
  method: string,
  params: object,
  { device, requestDeviceAccess, isOvertaken, ...run }: DeviceCall,
): Promise<ConnectResponse> {
  const { signal, callId } = run;
  if (!isDeviceReady(device)) throw TypedError('Device_NotFound');
  const turn = requestDeviceAccess(async () => {
    assertTurnIsWanted(run, isOvertaken);
    return callMethod(method, { ...params, device: toDeviceSelector(device), callId });
  });
  const access = await promiseRaceWithSignal(turn, signal);
  if (access.success) return access.payload;
  throw access.error instanceof Error ? access.error : TypedError('Device_Disconnected');
}
