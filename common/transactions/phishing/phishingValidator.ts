// Runs detectors over a transaction until one of them finds it false.
import type { TokenDefinition } from '@velto-common/token-definitions';
import type {
  AccountTransaction,
  InternalTransfer,
  TokenTransfer,
} from '@velto-common/wallet-types';

type InFiat = {
  /** US dollars in the hour of the transaction; absent where no rate is known. */
  amountInFiat?: string;
};
export type TransactionWithFiatAmounts = Omit<AccountTransaction, 'tokens' | 'internalTransfers'> &
  InFiat & {
    tokens: (TokenTransfer & InFiat)[];
    internalTransfers: (InternalTransfer & InFiat)[];
  };

export const PHISHING_DETECTOR_IDS = [
  'FAKE_TOKEN',
  'UNKNOWN_TX',
  'DUST_AMOUNT',
  'ZERO_AMOUNT',
  'TRC10_TRANSFER',
  'UNSOLICITED_ASSET_OFFER',
] as const;
export type PhishingDetectorId = (typeof PHISHING_DETECTOR_IDS)[number];

export type PhishingResult = { isPhishing: boolean; detectorId?: PhishingDetectorId };

export type PhishingDetector = {
  id: PhishingDetectorId;
  validator: (options: {
    transaction: TransactionWithFiatAmounts;
    tokenDefinitions?: TokenDefinition;
    dustThreshold?: string;
  }) => {
    isPhishing: boolean;
    /** What the detectors after this one are to look at instead. */
    transaction?: TransactionWithFiatAmounts;
  };
};

const GENUINE: PhishingResult = { isPhishing: false };
const FALSE_FOR_NO_REASON: PhishingResult = { isPhishing: true };
const results = Object.fromEntries(
  PHISHING_DETECTOR_IDS.map((detectorId) => [detectorId, { isPhishing: true, detectorId }]),
) as Record<PhishingDetectorId, PhishingResult>;

/** One shared record for each outcome, so that rows see no change where there is none. */
export function createPhishingResult(
  isPhishing: boolean,
  detectorId?: PhishingDetectorId,
): PhishingResult {
  if (!isPhishing) return GENUINE;
  return detectorId ? results[detectorId] : FALSE_FOR_NO_REASON;
}

export class PhishingTransactionValidator {
  detectors: PhishingDetector[] = [];
  transaction?: TransactionWithFiatAmounts;
  tokenDefinitions?: TokenDefinition;
  dustThreshold?: string;

  addDetector(detector: PhishingDetector): this {
    this.detectors.push(detector);
    return this;
  }

  setTransaction(transaction: TransactionWithFiatAmounts): this {
    this.transaction = transaction;
    return this;
  }

  setTokenDefinitions(tokenDefinitions?: TokenDefinition): this {
    this.tokenDefinitions = tokenDefinitions;
    return this;
  }

  setDustThreshold(dustThreshold?: string): this {
    this.dustThreshold = dustThreshold;
    return this;
  }

  getDetectors(): PhishingDetector[] {
    return this.detectors;
  }

  validate(): PhishingResult {
    const { tokenDefinitions, dustThreshold } = this;
    for (const { id, validator } of this.detectors) {
      if (!this.transaction) break;
      const { isPhishing, transaction } = validator({
        transaction: this.transaction,
        tokenDefinitions,
        dustThreshold,
      });
      if (isPhishing) return createPhishingResult(true, id);
      this.transaction = transaction ?? this.transaction;
    }
    return createPhishingResult(false);
  }
}
