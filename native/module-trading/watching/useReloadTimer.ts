import { TRADE_API_RELOAD_QUOTES_AFTER_SECONDS } from '@velto-common/trading';
import { useTimer } from '@velto-native/hooks';
import { useEffect } from 'react';

/** The questions end after so many: hardly anybody looks for hours at what changes by the minute. */
const MAX_RESET_COUNT = 40;

type Options = { isEnabled?: boolean; refreshLimitSeconds?: number };

/** The timer says when to ask again. Whoever has asked resets it. */
export function useReloadTimer({
  isEnabled = true,
  refreshLimitSeconds = TRADE_API_RELOAD_QUOTES_AFTER_SECONDS,
}: Options = {}) {
  const timer = useTimer(refreshLimitSeconds);
  const { timeSpent, resetCount, isStopped, isLoading, reset, stop } = timer;
  const isUsedUp = resetCount >= MAX_RESET_COUNT;
  useEffect(() => {
    if (isEnabled && isStopped && !isLoading && !isUsedUp) reset();
    if ((!isEnabled && !isStopped) || isUsedUp) stop();
  }, [isEnabled, isStopped, isLoading, isUsedUp, reset, stop]);
  const isRunning = isEnabled && !isStopped && !isLoading;
  return { timer, resetCount, shouldReload: isRunning && timeSpent.seconds >= refreshLimitSeconds };
}
