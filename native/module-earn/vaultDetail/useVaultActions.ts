import { useNavigation } from '@react-navigation/native';
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import { useServices } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useStablecoinYieldFirmwareUpdateAlert } from '@velto-native/earn';
import { RootStackRoutes, YieldStackRoutes } from '@velto-native/navigation';

type VaultActions = { account: Account; vault: YieldOpportunity; sharesContract: string };

/** Leads to a deposit or a withdrawal, once the device can show what it would sign. */
export function useVaultActions({ account, vault, sharesContract }: VaultActions) {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const { isFirmwareSupported, showFirmwareUpdateAlert } = useStablecoinYieldFirmwareUpdateAlert();
  const { key: accountKey, symbol: networkSymbol } = account;
  const { address } = vault.token;
  const about = { networkSymbol, vaultId: vault.id };

  const enter = (flowType: 'deposit' | 'withdraw', to: string, open: (token: string) => void) => {
    if (!address) return;
    if (
      !isFirmwareSupported({ flowType, vaultToken: { networkSymbol, contractAddress: address } })
    ) {
      const event = flowType === 'deposit' ? events.yieldDepositEvent : events.yieldWithdrawEvent;
      analytics.report({
        type: event.name,
        payload: { action: 'continue', type: 'firmware-upgrade-needed-modal', ...about },
      });
      showFirmwareUpdateAlert();
      return;
    }
    analytics.report({
      type: events.yieldNavigateEvent.name,
      payload: { action: 'continue', from: 'vault-detail', to, ...about },
    });
    open(toTokenAddress(address));
  };

  return {
    deposit: () =>
      enter('deposit', 'deposit-in-a-nutshell-modal', (tokenContract) =>
        navigation.navigate(RootStackRoutes.YieldNavigator, {
          screen: YieldStackRoutes.HowYieldWorks,
          params: { accountKey, tokenContract, yieldId: vault.id },
        }),
      ),
    withdraw: () =>
      enter('withdraw', 'withdraw-form', () =>
        navigation.navigate(RootStackRoutes.YieldNavigator, {
          screen: YieldStackRoutes.YieldWithdraw,
          params: { accountKey, tokenContract: sharesContract },
        }),
      ),
  };
}
