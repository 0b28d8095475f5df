import { confirmApprovalThunk, watchExchangeApprovalThunk } from './approvals';
import { confirmTradeThunk } from './confirmTrade';
import { renewOfferThunk, requestQuotesThunk } from './renewOffer';
import { signDataAndConfirmThunk } from './signOrder';

export const exchangeThunks = {
  requestQuotesThunk,
  renewOfferThunk,
  confirmTradeThunk,
  confirmApprovalThunk,
  watchExchangeApprovalThunk,
  signDataAndConfirmThunk,
};
