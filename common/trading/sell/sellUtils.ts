import type { TradingProviderInfo } from '../records/catalogue';
import type { SellQuote } from '../records/quotes';

/** Some providers want to know first which bank account gets the money. */
type SellFormStep = 'BANK_ACCOUNT' | 'PREVIEW';

type Sale = {
  /** Each provider has its name as its key. */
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
