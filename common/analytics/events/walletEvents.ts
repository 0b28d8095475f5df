/*
 * Declares the events of promotions, the dashboard, navigation, asset details, accounts, message
 * signing and transactions. Most of it is data: wire names joined to attributes, from which the
 * payload types are derived. Two exports help callers fill a payload in: a table from address
 * types to copy types, and a function that turns a composed transaction into the payload of
 * transactionCreatedEvent. That function and the event must change together, because its result
 * has to fit the event's attributes.
 */
import { count, defineEvent, flag, oneOf, optional, text, texts } from '../definitions';
import { EventType } from './eventTypes';

export const promoDashboardBannerEvent = defineEvent(
  EventType.PromoDashboardBanner,
  'A promotion banner on the dashboard is followed or closed',
  {
    action: oneOf('cta', 'close'),
    bannerType: text('defi-yield, eth-vault, trading-experience, zn7 or a holiday banner: bfh26-…'),
  },
);

export const promoNoDeviceEshopCtaEvent = defineEvent(
  EventType.PromoNoDeviceEshopCta,
  'A user without a device and without imported accounts follows or closes the offer of one',
  {
    origin: oneOf('dashboard', 'settings'),
    platform: oneOf('mobile', 'desktop'),
    action: oneOf('cta', 'close'),
  },
);

/**
 * `value` may be a string or a boolean, which no ready-made attribute offers. Spreading text()
 * keeps the description and changelog, and the cast on valueType widens the type alone: at run
 * time the field stays undefined.
 */
export const dashboardAssetListMenuEvent = defineEvent(
  EventType.DashboardAssetListMenu,
  'A view option of the home asset list is changed',
  {
    type: oneOf('grouping', 'show-small-balances'),
    value: {
      ...text('default or by-networks, true or false'),
      valueType: undefined as unknown as string | boolean,
    },
  },
);

/**
 * The counts are optional because they are described for "expand" only; the types do not enforce
 * that link.
 */
export const dashboardNftsEvent = defineEvent(
  EventType.DashboardNfts,
  'The NFT section under the home asset list is opened or closed',
  {
    action: oneOf('expand', 'collapse'),
    collectionCount: optional(count('shown collections, on expand')),
    hiddenCount: optional(count('hidden collections, on expand')),
  },
);

export const dashboardAssetTableEvent = defineEvent(
  EventType.DashboardAssetTable,
  'The home asset list is unfolded or folded',
  { action: oneOf('show-more', 'show-less') },
);

/**
 * `as const` lets oneOf derive the exact origins from this list, so a new entry point must be
 * added here before navigateFlowEvent accepts it.
 */
export const NAVIGATE_FLOW_FROM = [
  'dashboard/header',
  'sidebar',
  'tab',
  'home-asset-table',
  'asset',
  'asset-detail',
  'dashboard',
  'menu',
] as const;

/**
 * networkSymbol is required, so a control without a preselected asset passes an empty string
 * instead of leaving the key out.
 */
export const navigateFlowEvent = defineEvent(
  EventType.NavigateFlow,
  'A control leads into buy, sell, exchange, send, receive or earn, or to accounts or assets',
  {
    action: oneOf('navigate'),
    type: text('the flow or screen reached'),
    from: oneOf(...NAVIGATE_FLOW_FROM),
    networkSymbol: text('of the preselected asset, else empty'),
  },
);

export const assetsTimeframeChangeEvent = defineEvent(
  EventType.AssetsTimeframeChange,
  'Another time frame of an asset price chart is picked',
  { timeframe: text(), networkSymbol: text(), contractAddress: text('empty for a coin') },
);

export const assetsTransactionDetailEvent = defineEvent(
  EventType.AssetsTransactionDetail,
  'A transaction is opened from an asset detail',
  { networkSymbol: text() },
);

export const assetsActionsEvent = defineEvent(
  EventType.AssetsActions,
  'The menu of an asset detail is opened, or its token hidden or shown',
  {
    action: oneOf('more-menu', 'hide-token', 'show-token'),
    networkSymbol: text(),
    contractAddress: text('empty for a coin'),
  },
);

export const appFormPercentButtonsEvent = defineEvent(
  EventType.AppFormPercentButtons,
  'A percentage or maximum button of a form is pressed',
  { type: text('the form'), value: text('the percentage or the maximum') },
);

/**
 * Maps an address type to the `type` that appCopyToClipboardEvent accepts, so "contract" is
 * reported as "contractAddress". Without `as const` the values would be plain strings and would no
 * longer fit that event; a new entry needs its value added there too.
 */
export const COPY_TO_CLIPBOARD_TYPE_BY_ADDRESS_TYPE = {
  contract: 'contractAddress',
  fingerprint: 'fingerprint',
  policyId: 'policyId',
} as const;

export const appCopyToClipboardEvent = defineEvent(
  EventType.AppCopyToClipboard,
  'A value is copied with a copy button',
  { from: oneOf('asset-detail'), type: oneOf('contractAddress', 'fingerprint', 'policyId') },
);

export const appExternalLinkEvent = defineEvent(
  EventType.AppExternalLink,
  'An outside link is opened',
  { from: oneOf('asset-detail'), type: oneOf('viewInExplorer') },
);

/**
 * `index` restarts for each pair of network and account type: with three normal accounts and two
 * segwit ones on a network, the second segwit account has index 1, not 4.
 */
export const accountsInfoEvent = defineEvent(
  EventType.AccountsInfo,
  'An account was discovered or updated, once for each account',
  {
    network: text(),
    accountType: text('normal, segwit, legacy, taproot, coinjoin, ledger, root or imported'),
    index: count('from 0 within network and account type'),
    hasStaked: flag(),
    hasTraded: flag(),
    tokenSymbols: texts('recognised ones with a balance, the coin first'),
    stakingProviders: texts('ids, "unknown" for others, never an address'),
  },
);

/**
 * The wire name comes from EventType.AccountsBalance, whatever the constant is called. The payload
 * holds a number of accounts, not an amount.
 */
export const walletBalanceEvent = defineEvent(
  EventType.AccountsBalance,
  'Balances are known after a start or a discovery',
  { nonZeroBalance: count('accounts with a balance') },
);

/**
 * `outcome` separates a cancelled discovery and the two passphrase cases from a real failure, the
 * only one described as having an errorCode.
 */
export const accountsDiscoveryResultEvent = defineEvent(
  EventType.AccountsDiscoveryResult,
  'A discovery that had started has ended',
  {
    outcome: oneOf(
      'complete',
      'failed',
      'cancelled',
      'passphrase-mismatch',
      'passphrase-duplicate',
    ),
    trigger: text(),
    errorCode: optional(text('for "failed" alone')),
  },
);

/**
 * Cancelling has its own status, so a user's refusal is not counted as an error.
 */
export const coinSignMessageEvent = defineEvent(
  EventType.CoinSignMessage,
  'The sign form is submitted; message, address and signature are never sent',
  {
    status: oneOf('success', 'cancelled', 'error'),
    error: optional(text()),
    symbol: text(),
    hex: flag(),
    signatureFormat: optional(oneOf('electrum', 'korvel')),
  },
);

export const coinVerifyMessageEvent = defineEvent(
  EventType.CoinVerifyMessage,
  'The verify form is submitted',
  {
    status: oneOf('success', 'cancelled', 'error'),
    error: optional(text()),
    symbol: text(),
    hex: flag(),
  },
);

/**
 * accountIndex and accountType are optional because getTransactionCreatedEventPayload adds them
 * only when txType is "send".
 */
export const transactionCreatedEvent = defineEvent(
  EventType.TransactionCreated,
  'A transaction was signed for broadcast',
  {
    action: oneOf('sent'),
    symbol: text(),
    tokens: text('symbol of the sent token, else empty'),
    outputsCount: count(),
    broadcast: flag(),
    bitcoinLocktime: flag(),
    transactionData: flag(),
    ethereumNonce: flag(),
    destinationTag: flag(),
    selectedFee: text(),
    isCoinControlEnabled: flag(),
    hasCoinControlBeenOpened: flag(),
    txType: text(),
    accountIndex: optional(count('for a send alone')),
    accountType: optional(text('for a send alone')),
  },
);

export const transactionCancelEvent = defineEvent(
  EventType.TransactionCancel,
  'A transaction review is left, or its signing cancelled on the device',
  { txType: text(), networkSymbol: text(), stage: oneOf('review', 'signing') },
);

/**
 * txType can come from two places: the outer one, when given, wins over the form's.
 */
type TransactionCreatedInput = {
  action: 'sent';
  account: { symbol: string; index: number; accountType: string };
  precomposedForm: {
    outputs: readonly unknown[];
    options: readonly string[];
    selectedFee?: string;
    isCoinControlEnabled: boolean;
    hasCoinControlBeenOpened: boolean;
    txType?: string;
  };
  tokens: string;
  txType?: string;
};

/**
 * The default for txType reads `form`, so precomposedForm must stay before it in the pattern. It
 * applies only to undefined: an explicit empty string is kept, while a missing txType takes the
 * form's, or becomes empty if that is missing too.
 */
export function getTransactionCreatedEventPayload({
  action,
  account,
  precomposedForm: form,
  tokens,
  txType = form.txType ?? '',
}: TransactionCreatedInput) {
  // An option counts as on when its exact name is in the list: options of ["broadcast"] give
  // broadcast true and the other four flags false.
  const has = (option: string) => form.options.includes(option);
  // `||` also replaces an empty selectedFee with "normal". Spreading false adds no keys, so for
  // another txType the two account fields are absent rather than undefined. The test is on txType
  // and not on the index, so a send from account 0 still reports accountIndex 0.
  return {
    action,
    symbol: account.symbol,
    tokens,
    outputsCount: form.outputs.length,
    broadcast: has('broadcast'),
    bitcoinLocktime: has('bitcoinLocktime'),
    transactionData: has('transactionData'),
    ethereumNonce: has('ethereumNonce'),
    destinationTag: has('destinationTag'),
    selectedFee: form.selectedFee || 'normal',
    isCoinControlEnabled: form.isCoinControlEnabled,
    hasCoinControlBeenOpened: form.hasCoinControlBeenOpened,
    txType,
    ...(txType === 'send' && {
      accountIndex: account.index,
      accountType: account.accountType,
    }),
  };
}
