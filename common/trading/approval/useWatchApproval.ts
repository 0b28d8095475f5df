import { useDispatch, useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { useEffect } from 'react';
import { selectTradingExchangeSelectedQuote } from '../exchange/exchangeSlice';
import { exchangeThunks } from '../exchange/exchangeThunks';

const ASK_EVERY_MS = 5000;

/** The service is asked how the selected offer stands for as long as its approval waits for a block. */
export function useTradingExchangeWatchApproval({
  account,
  isEnabled,
}: {
  account: Account | undefined;
  isEnabled: boolean;
}): void {
  const dispatch = useDispatch();
  const isPending = useSelector(
    (state) => selectTradingExchangeSelectedQuote(state)?.status === 'APPROVAL_PENDING',
  );
  const isWatching = isEnabled && account !== undefined && isPending;
  useEffect(() => {
    if (!isWatching) return;
    let refreshCount = 0;
    const timer = setInterval(
      () => dispatch(exchangeThunks.watchExchangeApprovalThunk({ refreshCount: ++refreshCount })),
      ASK_EVERY_MS,
    );
    return () => clearInterval(timer);
  }, [dispatch, isWatching]);
}
