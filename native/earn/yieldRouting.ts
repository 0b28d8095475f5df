import { hasPositiveContractTokenBalance } from '@velto-common/earn';
import type { Account } from '@velto-common/wallet-types';
import { RootStackRoutes, YieldStackRoutes } from '@velto-native/navigation';
import type { YieldFirmwareGate } from './firmwareAlerts';
import type { Navigate } from './navigate';

export type VaultReference = {
  yieldId: string;
  /** What is deposited. */
  underlyingTokenContract: string;
  /** The vault's shares. */
  receiptTokenContract?: string;
};

export type YieldAccountDestination =
  'vault-detail' | 'firmware-update-alert' | 'deposit-in-a-nutshell-modal';

/** Shares are shown whatever the device; without them a deposit begins. */
export function navigateByYieldAccountState(
  account: Account,
  { yieldId, underlyingTokenContract, receiptTokenContract }: VaultReference,
  navigate: Navigate,
  isFirmwareSupported: YieldFirmwareGate['isFirmwareSupported'],
  showFirmwareUpdateAlert: () => void,
): YieldAccountDestination {
  const accountKey = account.key;
  if (receiptTokenContract && hasPositiveContractTokenBalance(account, receiptTokenContract)) {
    navigate(RootStackRoutes.YieldVaultDetail, { accountKey, tokenContract: receiptTokenContract });
    return 'vault-detail';
  }
  const vaultToken = { networkSymbol: account.symbol, contractAddress: underlyingTokenContract };
  if (!isFirmwareSupported({ flowType: 'deposit', vaultToken })) {
    showFirmwareUpdateAlert();
    return 'firmware-update-alert';
  }
  navigate(RootStackRoutes.YieldNavigator, {
    screen: YieldStackRoutes.HowYieldWorks,
    params: { accountKey, tokenContract: underlyingTokenContract, yieldId },
  });
  return 'deposit-in-a-nutshell-modal';
}
