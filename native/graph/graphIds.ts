import type { AccountKey } from '@velto-common/wallet-types';

/** Names one graph: its time frame is kept under it. */
export type GraphInstanceId = 'portfolio' | `account:${string}`;

export const PORTFOLIO_GRAPH_INSTANCE_ID = 'portfolio';

export const getPortfolioGraphInstanceId = (): GraphInstanceId => PORTFOLIO_GRAPH_INSTANCE_ID;
export const isPortfolioGraphInstanceId = (id: string): boolean =>
  id === PORTFOLIO_GRAPH_INSTANCE_ID;

export const getAccountGraphInstanceId = (
  accountKey: AccountKey,
  tokenContract?: string,
): GraphInstanceId =>
  tokenContract ? `account:${accountKey}:token:${tokenContract}` : `account:${accountKey}`;
