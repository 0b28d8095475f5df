export { ETHEREUM_ADJUST_GAS_LIMIT } from './feeConstants';
export {
  feesReducer,
  getOrFetchRawFeeInfoThunk,
  selectAreFeesLoading,
  selectConvertedNetworkFeeInfo,
  updateFeeInfoThunk,
} from './feesSlice';
export { isCustomFeeBelowLowestLevel } from './formFees';
export { useFetchFees } from './useFetchFees';
