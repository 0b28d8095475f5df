// Each kind of trade has its own words for how it stands, and a provider may say one that this version has never heard:
// it tells nothing then.
import { safeParseUrl } from '@korvel/utils';
import {
  isFinalStatus,
  type TradeType,
  type TradingTrade,
  UNPAID_PURCHASE_STATUSES,
} from '@velto-common/trading';

export type TradeProgressStage = 'customerAction' | 'providerProcessing' | 'completed';
export type TradeStepState = 'completed' | 'active' | 'pending';

const STAGES: Record<TradeType, Record<TradeProgressStage, readonly string[]>> = {
  buy: {
    customerAction: UNPAID_PURCHASE_STATUSES,
    providerProcessing: ['APPROVAL_PENDING'],
    completed: ['SUCCESS'],
  },
  sell: {
    customerAction: [
      'REQUESTING',
      'LOGIN_REQUEST',
      'SITE_ACTION_REQUEST',
      'SUBMITTED',
      'SEND_CRYPTO',
    ],
    providerProcessing: ['PENDING'],
    completed: ['SUCCESS'],
  },
  exchange: {
    customerAction: [
      'LOADING',
      'CONFIRM',
      'SENDING',
      'CONFIRMING',
      'APPROVAL_REQ',
      'APPROVAL_PENDING',
      'SIGN_DATA',
    ],
    providerProcessing: ['CONVERTING'],
    completed: ['SUCCESS'],
  },
};

const createGetProgress =
  (type: TradeType) =>
  (status: string | null | undefined): TradeProgressStage | undefined =>
    status === undefined || status === null
      ? 'customerAction'
      : (Object.keys(STAGES[type]) as TradeProgressStage[]).find((stage) =>
          STAGES[type][stage].includes(status),
        );

export const getBuyTradeProgress = createGetProgress('buy');
export const getSellTradeProgress = createGetProgress('sell');
export const getExchangeTradeProgress = createGetProgress('exchange');

export const getTradeProgress = ({ tradeType, data }: TradingTrade) =>
  createGetProgress(tradeType)(data.status);

export function getStepState({
  progress,
  step,
}: {
  progress: TradeProgressStage | undefined;
  step: TradeProgressStage;
}): TradeStepState {
  if (progress === 'completed') return 'completed';
  if (step === 'customerAction') return progress === 'customerAction' ? 'active' : 'completed';
  return progress === 'providerProcessing' ? 'active' : 'pending';
}

export function getTradeStatusUrl({ tradeType, data }: TradingTrade): string | undefined {
  if (tradeType !== 'buy') return data.statusUrl ?? undefined;
  return data.statusUrl || data.partnerData;
}

/** Providers name links, and a bad one might name a script. Only pages are opened. */
export function getSafeLink(link: string | undefined): string | undefined {
  const protocol = link ? safeParseUrl(link)?.protocol : undefined;
  return protocol === 'https:' || protocol === 'http:' ? link : undefined;
}

export type TradeStatusStep =
  'waiting' | 'sending' | 'pending' | 'processing' | 'converting' | 'kyc' | 'success' | 'error';

const STEPS: Partial<Record<TradeType, Record<string, TradeStatusStep>>> = {
  exchange: { SENDING: 'sending', CONFIRMING: 'pending', CONVERTING: 'converting', KYC: 'kyc' },
};

/** All kinds of trades share these words. A trade without a known status has none. */
export function getTradeStatusStep({ tradeType, data }: TradingTrade): TradeStatusStep | undefined {
  const { status } = data;
  if (!status) return undefined;
  if (status === 'SUCCESS') return 'success';
  if (isFinalStatus(tradeType, status)) return 'error';
  const own = STEPS[tradeType]?.[status];
  if (own) return own;
  const stage = createGetProgress(tradeType)(status);
  if (stage === 'customerAction') return 'waiting';
  return stage === 'providerProcessing' ? 'processing' : undefined;
}
