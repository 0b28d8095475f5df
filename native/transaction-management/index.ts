export { getFeeAvailability } from './feeAvailability';
export {
  addTransactionLabelingThunk,
  getOutputLabels,
  prepareSendFormReducer,
  selectFeeLevels,
  sendFormInitialState,
  transactionManagementActions,
} from './state';
export { useFeesFetching } from './useFeesFetching';
export { useSubscribeForSolanaBlockUpdates } from './useSubscribeForSolanaBlockUpdates';
