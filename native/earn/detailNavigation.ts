import { useNavigation } from '@react-navigation/native';
import type { AccountKey } from '@velto-common/wallet-types';
import { RootStackRoutes } from '@velto-native/navigation';

export function useStakingDetailNavigation() {
  const navigation = useNavigation();
  return {
    navigateToStakingDetail: ({ accountKey }: { accountKey: AccountKey }) =>
      navigation.navigate(RootStackRoutes.StakingManagement, { accountKey }),
  };
}

export function useYieldDetailNavigation() {
  const navigation = useNavigation();
  return {
    /** The contract is that of the vault's shares. */
    navigateToYieldDetail: (params: { accountKey: AccountKey; tokenContract: string }) =>
      navigation.navigate(RootStackRoutes.YieldVaultDetail, params),
  };
}
