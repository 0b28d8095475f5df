export { type AllowanceTxStatus, useAllowanceTxTracking } from './allowanceTracking';
export { type Approval, createAllowanceForm, isApprovalAsChosen, readApproval } from './approvals';
export { composeAllowanceTransactionThunk } from './composeAllowance';
export { fetchAllowance } from './fetchAllowance';
export {
  buildApprovalTransactionData,
  getAllowanceAction,
  getAllowanceAmountForLimit,
  isAllowanceUnlimited,
  tokenSupportsIncreasingAllowance,
} from './limits';
