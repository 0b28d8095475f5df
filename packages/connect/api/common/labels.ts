import { BigNumber } from '@korvel/utils';
import type { CoinInfo } from '../../data/coinInfo';

export const getLabel = (description: string, coin: Pick<CoinInfo, 'label'> | undefined): string =>
  description.replace('#NETWORK', coin?.label ?? '').replace(/\s+/g, ' ');

/** "150000" satoshi as "0.0015 BTC". */
export const formatAmount = (
  amount: string,
  { decimals, shortcut }: Pick<CoinInfo, 'decimals' | 'shortcut'>,
): string => `${new BigNumber(amount).shiftedBy(-decimals).toFixed()} ${shortcut}`;
