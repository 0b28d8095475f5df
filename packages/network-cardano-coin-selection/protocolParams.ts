import type { CardanoProtocolParams, CoinSelectionOptions } from './types';

export const DEFAULT_PROTOCOL_PARAMS: CardanoProtocolParams = {
  minFeeA: '44',
  minFeeB: '155381',
  keyDeposit: '2000000',
  poolDeposit: '500000000',
  coinsPerUtxoByte: '4310',
  maxValueSize: 5000,
  maxTxSize: 16384,
};

export const getProtocolParams = ({
  protocolParams = DEFAULT_PROTOCOL_PARAMS,
  feeParams,
}: CoinSelectionOptions = {}): CardanoProtocolParams => ({
  ...protocolParams,
  minFeeA: feeParams?.a ?? protocolParams.minFeeA,
});
