// Under which keys fetched data is cached: what the data is, then what makes one answer another.

type TransactionsPage = {
  accountKeys: string[];
  contractAddress?: string | null;
  page: number;
  perPage: number;
};

export const commonQueryKeys = {
  networkTxSimulation: (request: unknown) => ['network-tx-simulation', request],
  dappScan: (request: unknown) => ['dapp-scan', request],
  validatorsQueue: (account: unknown, timestamp?: number) => [
    'everstake',
    'validatorsQueue',
    account,
    timestamp ?? 'no-ts',
  ],
  resolveNamedAddress: (name: unknown, symbol: unknown) => ['resolve-named-address', name, symbol],
  solanaRewards: (...parameters: unknown[]) => ['solana-rewards', ...parameters],
  solanaRewardsTotal: (account: unknown) => ['solana-rewards-total', account],
  tronStakingStats: () => ['tron-staking-stats'],
  stakingProductInfo: (productId: unknown) => ['staking-product-info', productId],
  yieldOpportunity: (id: unknown) => ['yield-opportunities', 'single', id],
  yieldOpportunitiesList: (options: unknown) => ['yield-opportunities', 'list', options],
  yieldOpportunitiesByAddress: (options: unknown) => ['yield-opportunities', 'by-address', options],
  merklRewards: (...parameters: unknown[]) => ['merkl-rewards', ...parameters],
  missingRateTickers: (...parameters: unknown[]) => ['missing-rate-tickers', ...parameters],
  assetPriceHistory: (symbol: unknown, tokenAddress: unknown, ...more: unknown[]) => [
    'asset-price-history',
    symbol,
    tokenAddress,
    ...more,
  ],
  transactionsPage: ({ accountKeys, contractAddress, page, perPage }: TransactionsPage) => [
    'transactions',
    'page',
    accountKeys,
    contractAddress ?? null,
    page,
    perPage,
  ],
  allTransactions: (accountKeys: unknown) => ['transactions', 'all', accountKeys],
  evmConfirmedNonce: (symbol: unknown, descriptor: unknown, identity: unknown) => [
    'evm-confirmed-nonce',
    symbol,
    descriptor,
    identity,
  ],
};

export const desktopQueryKeys = {
  accountGraphUpdate: (account: unknown, range: unknown) => [
    'account-graph-update',
    account,
    range,
  ],
  composeEvmCancelTx: (account: unknown, txid: unknown) => ['compose-evm-cancel-tx', account, txid],
  intlMessages: (locale: string) => ['intl-messages', locale],
  dateFnsLocale: (locale: string) => ['date-fns-locale', locale],
  defaultUrls: (symbol: unknown) => ['default-urls', symbol],
  rankedTokenDefinitions: () => ['ranked-token-definitions'],
  proxyImage: (url: unknown) => ['proxy-image', url],
  inactiveTokens: (account: unknown, search?: unknown) =>
    search === undefined ? ['inactive-tokens', account] : ['inactive-tokens', account, search],
};
