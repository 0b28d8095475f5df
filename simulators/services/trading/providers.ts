// Each provider has its own terms, so that the app meets every kind.
import type { TradeType } from '@velto-common/trading';

export type Provider = {
  name: string;
  companyName: string;
  types: readonly TradeType[];
  /** The provider keeps so many per cent. */
  keeps: number;
  isFixedRate?: boolean;
  kycPolicyType?: string;
  flow?: 'BANK_ACCOUNT' | 'PAYMENT_GATE';
  /** The provider wants to know its customers before anything else. */
  needsLogin?: boolean;
  /** The limits are in dollars. */
  from: number;
  upTo: number;
  paymentMethods?: readonly (readonly [id: string, name: string])[];
  isDex?: boolean;
  /** The provider settles what the user has signed, in place of a payment. */
  isSigned?: boolean;
};

const CARD = ['creditCard', 'Card'] as const;
const TRANSFER = ['bankTransfer', 'Bank transfer'] as const;
const APPLE = ['applePay', 'Apple Pay'] as const;

export const providers: readonly Provider[] = [
  {
    name: 'pinepay',
    companyName: 'Pinepay',
    types: ['buy', 'sell'],
    keeps: 1.2,
    isFixedRate: true,
    kycPolicyType: 'KYC-required',
    flow: 'PAYMENT_GATE',
    from: 30,
    upTo: 20_000,
    paymentMethods: [CARD, APPLE],
  },
  {
    name: 'kassa',
    companyName: 'Kassa',
    types: ['buy', 'sell'],
    keeps: 1.6,
    isFixedRate: true,
    kycPolicyType: 'KYC-yesrefund',
    flow: 'BANK_ACCOUNT',
    from: 20,
    upTo: 10_000,
    paymentMethods: [TRANSFER, CARD],
  },
  {
    name: 'coinbarn',
    companyName: 'Coinbarn',
    types: ['buy', 'exchange'],
    keeps: 1.3,
    kycPolicyType: 'noKYC',
    from: 50,
    upTo: 900,
    paymentMethods: [CARD],
  },
  {
    name: 'fairlane',
    companyName: 'Fairlane',
    types: ['buy', 'sell', 'exchange'],
    keeps: 2,
    kycPolicyType: 'KYC-norefund',
    flow: 'PAYMENT_GATE',
    needsLogin: true,
    from: 25,
    upTo: 50_000,
    paymentMethods: [TRANSFER],
  },
  {
    name: 'swiftgate',
    companyName: 'Swiftgate',
    types: ['exchange'],
    keeps: 0.9,
    isFixedRate: true,
    from: 10,
    upTo: 40_000,
  },
  {
    name: 'tideswap',
    companyName: 'Tideswap',
    types: ['exchange'],
    keeps: 0.3,
    kycPolicyType: 'DEX',
    isDex: true,
    from: 1,
    upTo: 100_000,
  },
  {
    name: 'quillswap',
    companyName: 'Quillswap',
    types: ['exchange'],
    keeps: 0.3,
    kycPolicyType: 'DEX',
    isDex: true,
    isSigned: true,
    from: 1,
    upTo: 100_000,
  },
];

export const FIAT_CURRENCIES = ['czk', 'eur', 'usd'];

export const conciergeData = {
  links: [
    {
      name: 'Anchor Desk',
      url: 'https://anchor-desk.example/velto',
      allowedCountries: ['CZ', 'DE', 'AT', 'FR', 'ES'],
    },
    {
      name: 'Harbour OTC',
      url: 'https://harbour-otc.example/',
      allowedCountries: ['CZ', 'US', 'GB'],
    },
  ],
  minFiatLimits: { eur: '50000', usd: '50000', czk: '1200000' },
};
