// The door without screens: what the store holds of payments, and what is written after one.
export { addTransactionLabelingThunk, getOutputLabels } from './labeling';
export {
  prepareSendFormReducer,
  selectFeeLevels,
  sendFormInitialState,
  transactionManagementActions,
} from './sendSlice';
