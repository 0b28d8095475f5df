export {
  prepareSendFormReducer,
  selectFeeLevels,
  sendFormInitialState,
  transactionManagementActions,
} from './sendSlice';
