export {
  DEFAULT_FEE_INFO,
  ETHEREUM_ADJUST_GAS_LIMIT,
  EVM_FEE_RATE_DECIMALS,
  FEE_UPDATE_DELAY_MILLISECONDS,
  FEES_MODULE_PREFIX,
  FEES_UPDATE_INTERVAL_MILLISECONDS,
} from './feeConstants';
export {
  type FeesState,
  feesActions,
  feesReducer,
  getOrFetchRawFeeInfoThunk,
  selectAreFeesLoading,
  selectConvertedNetworkFeeInfo,
  selectFees,
  selectRawNetworkFeeInfo,
  updateFeeInfoThunk,
} from './feesSlice';
export { getEip1559Availability, getNewFeeInfo, sortLevels } from './newFeeInfo';
export { useFetchFees, useFetchFeesOnce, useRefetchFees } from './useFetchFees';
