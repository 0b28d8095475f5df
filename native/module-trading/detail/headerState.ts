import { useSelector } from '@velto-common/redux-utils';
import {
  isFinalStatus,
  selectTradingTradeByOrderId,
  type TradeType,
  type TradingTrade,
} from '@velto-common/trading';

export type TradingHistoryDetailHeaderState =
  | `${'buy' | 'sell'}-${'processing' | 'completed' | 'failed'}`
  | `exchange-${'processing' | 'completed' | 'kyc' | 'returned'}`;

function getHeaderState({
  tradeType,
  data: { status },
}: TradingTrade): TradingHistoryDetailHeaderState {
  if (status === 'SUCCESS') return `${tradeType}-completed`;
  if (tradeType === 'exchange') {
    if (status === 'KYC') return 'exchange-kyc';
    return status === 'ERROR' ? 'exchange-returned' : 'exchange-processing';
  }
  return isFinalStatus(tradeType, status) ? `${tradeType}-failed` : `${tradeType}-processing`;
}

type HeaderStateRecord = {
  exchange?: string;
  headerState: TradingHistoryDetailHeaderState | null;
  tradeType?: TradeType;
};

export function useTradingHistoryDetailHeaderState(orderId: string): HeaderStateRecord {
  const trade = useSelector((state) => selectTradingTradeByOrderId(state, orderId));
  if (!trade) return { headerState: null };
  const { data, tradeType } = trade;
  return { exchange: data.exchange, headerState: getHeaderState(trade), tradeType };
}
