export {
  addTransactionLabelingThunk,
  getOutputLabels,
  prepareSendFormReducer,
  selectFeeLevels,
  sendFormInitialState,
  transactionManagementActions,
} from './state';
