// Not every firmware can show what the transactions of vaults do.
import { DeviceModelInternal } from '@korvel/device-models';
import { getFirmwareVersionArray, isNewerOrEqual, type Version } from '@korvel/utils';
import { selectSelectedDevice } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import {
  WRAPPED_NATIVE_MIN_FIRMWARE,
  YIELD_CLAIM_MIN_FIRMWARE,
  YIELD_MIN_FIRMWARE,
} from '@velto-common/wallet-constants';
import type { KorvelDevice } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { isWrappedNativeToken } from '@velto-networks/ethereum';

export type YieldFlowType = 'deposit' | 'withdraw' | 'redeem' | 'claim';
/**
 * The network belongs to the token, since a contract address alone does not say which chain it is
 * on.
 */
export type VaultToken = { networkSymbol: NetworkSymbol; contractAddress: string };

/**
 * Without a device, or when no version can be read from it, the answer is false. The model is
 * checked first, so the oldest one passes even with a version below the wanted one.
 */
function hasFirmware(device: KorvelDevice | undefined, wanted: Version): boolean {
  // The oldest model shows contract calls as they are, whatever its firmware.
  if (device?.features?.internal_model === DeviceModelInternal.QA10) return true;
  const version = device && getFirmwareVersionArray(device);
  return !!version && isNewerOrEqual(version, wanted);
}

/**
 * Both options may be left out; the general minimum for vaults applies then.
 */
export function isYieldSupported(
  device: KorvelDevice | undefined,
  { flowType, vaultToken }: { flowType?: YieldFlowType; vaultToken?: VaultToken } = {},
): boolean {
  // The wrapped coin is decided before the flow is looked at, so its own minimum holds for a claim
  // too.
  if (vaultToken && isWrappedNativeToken(vaultToken.networkSymbol, vaultToken.contractAddress))
    return hasFirmware(device, WRAPPED_NATIVE_MIN_FIRMWARE);
  // Claims have a separate minimum: firmware 2.12.0 passes for a deposit but not for a claim,
  // 2.12.1 passes for both.
  return hasFirmware(device, flowType === 'claim' ? YIELD_CLAIM_MIN_FIRMWARE : YIELD_MIN_FIRMWARE);
}

export const isWrappedNativeFlowSupported = (device: KorvelDevice | undefined): boolean =>
  hasFirmware(device, WRAPPED_NATIVE_MIN_FIRMWARE);

export const selectIsWrappedNativeFlowSupported = (state: RootState): boolean =>
  isWrappedNativeFlowSupported(selectSelectedDevice(state));
