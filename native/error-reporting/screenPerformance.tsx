// Where the time would be measured until a screen shows what it is for. Nothing is measured yet, so no
// screen is ever reported as ready.
import type { AccountKey } from '@velto-common/wallet-types';
import type { ReactNode } from 'react';

export const PERFORMANCE_LOG_PREFIX = '__KORVEL_PERF__';

type ScreenPerformanceRootProps = {
  screen: 'home' | 'account-detail' | 'receive';
  isReady: boolean;
  children: ReactNode;
};

export const ScreenPerformanceRoot = ({ children }: ScreenPerformanceRootProps) => children;

export const useIsHomeScreenReady = () => false;
export const useIsAccountsScreenReady = () => false;
export const useIsReceiveScreenReady = (_accountKey: AccountKey) => false;
