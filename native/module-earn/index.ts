export { EarnStackNavigator } from './EarnStackNavigator';
export { YieldVaultDetailScreen } from './vaultDetail/YieldVaultDetailScreen';
