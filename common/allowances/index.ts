export {
  type AllowanceTxStatus,
  getAllowanceTxStatus,
  useAllowanceTxTracking,
} from './allowanceTracking';
export {
  type Approval,
  createAllowanceForm,
  isApprovalAsChosen,
  readApproval,
} from './approvals';
export { buildAllowanceTransaction, composeAllowanceTransactionThunk } from './composeAllowance';
export { ALLOWANCE_MODULE_PREFIX, REVOKE_ALLOWANCE_AMOUNT } from './constants';
export { fetchAllowance } from './fetchAllowance';
