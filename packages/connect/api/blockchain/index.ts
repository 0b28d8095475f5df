export { BlockchainEstimateFee } from './estimateFee';
export { GetCoinInfo, GetSettings } from './library';
export { PushTransaction } from './pushTransaction';
export {
  BlockchainEvmRpcCall,
  BlockchainEvmRpcGetChainId,
  BlockchainGetAccountBalanceHistory,
  BlockchainGetContractInfo,
  BlockchainGetCurrentFiatRates,
  BlockchainGetFiatRatesForTimestamps,
  BlockchainGetInfo,
  BlockchainGetTransactions,
} from './questions';
export {
  BlockchainDisconnect,
  BlockchainSetCustomBackend,
  BlockchainSubscribe,
  BlockchainSubscribeFiatRates,
  BlockchainUnsubscribe,
  BlockchainUnsubscribeFiatRates,
} from './subscriptions';
