import type { TradingProviderInfo } from '../records/catalogue';
import type { SellQuote } from '../records/quotes';
import type { SellFormStep } from './sellSlice';

type Sale = {
  /** By the provider's name. */
  sellInfo: Record<string, TradingProviderInfo | undefined>;
  quote: SellQuote;
};

const paysToBankAccounts = ({ sellInfo, quote }: Sale) =>
  sellInfo[quote.exchange]?.flow === 'BANK_ACCOUNT' && !!quote.quoteId;

const hasVerifiedAccount = ({ quote }: Sale) =>
  !!quote.bankAccounts?.some(({ verified }) => verified);

export const sellUtils = {
  needToRegisterOrVerifyBankAccount: (sale: Sale): boolean =>
    paysToBankAccounts(sale) && !hasVerifiedAccount(sale),
  getStepForQuote: (sale: Sale): SellFormStep =>
    paysToBankAccounts(sale) && hasVerifiedAccount(sale) ? 'BANK_ACCOUNT' : 'PREVIEW',
};
