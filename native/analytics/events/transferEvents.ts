/*
 * Declares the reports on assets, receiving, sending, transaction details and the portfolio chart.
 * The constants at the top describe a network, a token, a time range and a fee level once, and the
 * events pick from them. A token is reported by its network's symbol together with its own symbol
 * and contract; a plain coin leaves the last two out. Addresses of the user or a recipient are not
 * among the attributes: `tokenAddress` is a token's contract.
 */
import { count, defineEvent, flag, oneOf, optional, text, texts } from '@velto-common/analytics';
import { EventType } from './eventTypes';

const assetSymbol = text('network symbol');
/**
 * Left out for a network's own coin, so its presence is what tells a token from the coin. A token
 * on Ethereum would have the network's symbol in `assetSymbol` and its own one here.
 */
const tokenSymbol = optional(text('for tokens alone'));
const tokenAddress = optional(text('contract, for tokens alone'));
/**
 * `1m` is one month, as its place between a week and six months shows.
 */
const timeframe = oneOf('1d', '1w', '1m', '6m', '1y', 'all');
const feeLevel = oneOf('high', 'normal', 'economy', 'low', 'custom');
/**
 * Used on entering both the receive and the send flow. The network is optional here because the
 * dashboard is not tied to one account, and the contract's key is `tokenContract`, whereas the
 * other events say `tokenAddress`.
 */
const entryAttributes = {
  location: oneOf('dashboard', 'accountDetail'),
  assetSymbol: optional(assetSymbol),
  tokenSymbol,
  tokenContract: tokenAddress,
};

export const assetDetailEvent = defineEvent(EventType.AssetDetail, 'An asset detail is opened', {
  assetSymbol,
  tokenSymbol,
  tokenAddress,
});
export const assetDetailTimeframeChangeEvent = defineEvent(
  EventType.AssetDetailTimeframeChange,
  "The time range of an asset's chart is switched",
  { timeframe, assetSymbol, tokenSymbol, tokenAddress },
);
/**
 * One confirmation can cover several tokens of a network, hence the lists in place of the single
 * symbol and contract used elsewhere.
 */
export const assetsSyncEvent = defineEvent(
  EventType.AssetsSync,
  'Syncing a coin or its tokens is confirmed',
  { assetSymbol, tokenSymbols: optional(texts()), tokenAddresses: optional(texts()) },
);

export const createReceiveAddressEvent = defineEvent(
  EventType.CreateReceiveAddress,
  'A new receive address is generated',
  { assetSymbol },
);
/**
 * Generating an address and revealing it are two reports, so the difference between their counts
 * shows how many were generated but not revealed.
 */
export const createReceiveAddressShowAddressEvent = defineEvent(
  EventType.CreateReceiveAddressShowAddress,
  'The generated receive address is revealed',
  { assetSymbol },
);
export const receiveAddAddressEvent = defineEvent(
  EventType.ReceiveAddAddress,
  'An address is added to the receive list',
);
export const receiveAddressConfirmOnKorvelEvent = defineEvent(
  EventType.ReceiveAddressConfirmOnKorvel,
  'The receive address is confirmed on the device',
);
export const receiveCopyAddressEvent = defineEvent(
  EventType.ReceiveCopyAddress,
  'A receive address was copied',
);
export const receiveFlowEnteredEvent = defineEvent(
  EventType.ReceiveFlowEntered,
  'The receive flow is entered',
  entryAttributes,
);
export const receiveOpenNonFreshAddressEvent = defineEvent(
  EventType.ReceiveOpenNonFreshAddress,
  'An older address of the receive list is opened',
);
export const receiveOptionsScreenEvent = defineEvent(
  EventType.ReceiveOptionsScreen,
  'An option of the receive account selection is picked',
  { option: oneOf('account', 'close', 'addAccount') },
);
/**
 * Copying and sharing also exist as events of their own without attributes. This one is about the
 * QR code, so the numbers should not be added up without care.
 */
export const receiveQRCodeActionEvent = defineEvent(
  EventType.ReceiveQRCodeAction,
  'The QR code of a receive address is copied, saved or shared',
  { action: oneOf('copy', 'save', 'share') },
);
export const receiveShareAddressEvent = defineEvent(
  EventType.ReceiveShareAddress,
  'A receive address was shared',
);
export const receiveStartVerificationEvent = defineEvent(
  EventType.ReceiveStartVerification,
  'Checking a receive address on the device begins',
);

export const sendAddressFilledEvent = defineEvent(
  EventType.SendAddressFilled,
  'The recipient address is filled',
  { method: oneOf('manual', 'qr', 'qr-erc681') },
);
export const sendAmountInputSwitchedEvent = defineEvent(
  EventType.SendAmountInputSwitched,
  'The amount is typed in another unit',
  { changedTo: oneOf('crypto', 'fiat') },
);
/**
 * A name counts once per direction: `direct` goes from a name to an address, `reverse` from an
 * address to a name.
 */
export const sendEnsResolutionEvent = defineEvent(
  EventType.SendEnsResolution,
  'A recipient name settles in a direction for the first time',
  { assetSymbol, direction: oneOf('direct', 'reverse') },
);
export const sendFeeLevelChangedEvent = defineEvent(
  EventType.SendFeeLevelChanged,
  'Another fee level is picked',
  { value: feeLevel },
);
export const sendFlowEnteredEvent = defineEvent(
  EventType.SendFlowEntered,
  'The send flow is entered',
  entryAttributes,
);
/**
 * `step` is the furthest step reached and not the screen that was left. Someone who gets to
 * `outputs_review` and goes back to `address_and_amount` before leaving is reported with
 * `outputs_review`.
 */
export const sendFlowExitedEvent = defineEvent(
  EventType.SendFlowExited,
  'The send screens are left with nothing sent; the furthest step counts',
  {
    step: oneOf(
      'address_and_amount',
      'address_review',
      'outputs_review',
      'utxo_selection',
      'destination_tag_review',
    ),
  },
);
export const sendOptionsScreenEvent = defineEvent(
  EventType.SendOptionsScreen,
  'An option of the send account selection is picked',
  { option: oneOf('account', 'close') },
);
/**
 * The network goes by `symbol` here and the fee level by `selectedFee`, though both take the
 * shared descriptions. The optional flags concern features of certain networks and say whether the
 * field was used, not what was in it.
 */
export const sendTransactionDispatchedEvent = defineEvent(
  EventType.SendTransactionDispatched,
  'A transaction of the send form was broadcast',
  {
    symbol: assetSymbol,
    outputsCount: count(),
    selectedFee: feeLevel,
    wasAppLeftDuringReview: flag('false says nothing about the address being compared'),
    tokenSymbols: optional(texts()),
    tokenAddresses: optional(texts()),
    hasEthereumData: optional(flag()),
    hasEthereumNonce: optional(flag()),
    hasDestinationTag: optional(flag()),
    hasBitcoinLocktime: optional(flag()),
  },
);

export const transactionDetailCompareValuesEvent = defineEvent(
  EventType.TransactionDetailCompareValues,
  'The sheet that compares values is opened',
);
export const transactionDetailEvent = defineEvent(
  EventType.TransactionDetail,
  'A transaction detail is opened',
  { assetSymbol, tokenSymbol, tokenAddress },
);
export const transactionDetailExploreInBlockchainEvent = defineEvent(
  EventType.TransactionDetailExploreInBlockchain,
  'A transaction is opened in a block explorer',
);
export const transactionDetailInputOutputEvent = defineEvent(
  EventType.TransactionDetailInputOutput,
  'The sheet of inputs and outputs is opened',
);
export const transactionDetailParametersEvent = defineEvent(
  EventType.TransactionDetailParameters,
  'The sheet of parameters is opened',
);
/**
 * Has no asset, since the chart covers the whole portfolio; a single asset's chart has its own
 * event.
 */
export const watchPortfolioTimeframeChangeEvent = defineEvent(
  EventType.WatchPortfolioTimeframeChange,
  'The time range of the portfolio chart is switched',
  { timeframe },
);
