import { getKorvelConnect } from '@korvel/connect';
import { Check, type Static, Type } from '@korvel/schema-utils';
import { selectArePaymentRequestsEnabled } from '@velto-common/app-settings';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import { selectAccountDevice, selectSigning } from '@velto-common/send';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account, FormState, KorvelDevice } from '@velto-common/wallet-types';
import {
  convertAmountUnitsToSubunits,
  getAddressForNetworkType,
  toChecksumAddress,
} from '@velto-common/wallet-utils';
import { selectTradingProviderCompanyName } from '../coins/catalogueSelectors';
import { cryptoIdToNetworkAndContractAddress } from '../coins/cryptoIds';
import { selectExchangeSelectedReceiveAccount } from '../exchange/exchangeSlice';
import type { ExchangeQuote, SellQuote } from '../records/quotes';
import { tradeApi } from '../service/tradeApi';
import { selectTradingTradeByOrderId } from '../trades/tradesSlice';
import { getPaidSide } from './faults';
import { isPaymentRequestSigned, type PaymentRequest } from './signedRequest';

/** Devices compare a payment with its provider's request for these families only. */
const FAMILIES: readonly Account['networkType'][] = ['bitcoin', 'ethereum', 'ripple'];

export const selectIsTradingSlip24Enabled = (
  state: RootState,
  account: Account | undefined,
  tradeType: 'sell' | 'exchange',
): boolean =>
  selectArePaymentRequestsEnabled(state) &&
  account !== undefined &&
  FAMILIES.includes(account.networkType) &&
  // The call of a decentralised exchange pays no provider.
  !(tradeType === 'exchange' && state.trading.exchange.selectedQuote?.isDex);

const Text = Type.String({ minLength: 1, maxLength: 200 });
const Hex = Type.String({ pattern: '^([0-9a-f]{2}){1,100}$' });
const Memo = Type.Partial(
  Type.Object({
    text_memo: Type.Object({ text: Text }),
    refund_memo: Type.Object({ address: Text }),
    coin_purchase_memo: Type.Object({ coin_type: Type.Number(), amount: Text, address: Text }),
    text_details_memo: Type.Partial(Type.Object({ title: Text, text: Text })),
  }),
);
const Request = Type.Object({
  nonce: Hex,
  recipient_name: Text,
  memos: Type.Array(Memo, { maxItems: 5 }),
  signature: Hex,
});
type Request = Static<typeof Request>;

const getCoinType = ({ path }: Account) => Number.parseInt(path.split('/')[2] ?? '', 10);

function findPath(account: Account, address: string): string | undefined {
  if (account.networkType !== 'bitcoin') return account.path;
  const { used = [], unused = [], change = [] } = account.addresses ?? {};
  return [...unused, ...used, ...change].find((one) => one.address === address)?.path;
}

/** All that the device is asked for a payment has that call's name: whoever leaves its review ends it at once. */
type Owner = { account: Account; device: KorvelDevice; callId?: string };

/** The device knows an address of its own again by this code, when the request names it. */
async function getAddressCode(
  { account, device, callId }: Owner,
  address: string,
): Promise<string> {
  const path = findPath(account, address);
  if (!path) throw new Error('The request names an address of somebody else');
  const answer = await getAddressForNetworkType({
    callId,
    device,
    networkType: account.networkType,
    coin: account.symbol,
    path,
    showOnKorvel: false,
  });
  const { mac, address: own } = answer.success ? answer.payload : {};
  if (!mac || own !== address) throw new Error('The device does not know the address');
  return mac;
}

type Order = { quote: SellQuote | ExchangeQuote; receiver?: Account };

/** The provider has to have signed just what the user was shown. */
function isAsConfirmed({ memos }: Request, { quote, receiver }: Order): boolean {
  const purchases = memos.flatMap(({ coin_purchase_memo: purchase }) => purchase ?? []);
  const refunds = memos.flatMap(({ refund_memo: refund }) => refund ?? []);
  if (refunds.some(({ address }) => address !== quote.refundAddress)) return false;
  if (!('receive' in quote)) return purchases.length === 0;
  const [purchase, ...others] = purchases;
  return (
    purchase !== undefined &&
    !others.length &&
    receiver !== undefined &&
    purchase.coin_type === getCoinType(receiver) &&
    purchase.address === quote.receiveAddress &&
    purchase.amount.split(' ')[0] === quote.receiveStringAmount
  );
}

/** The review repeats what comes back line for line as the device shows it. */
const describeTerms = ({ memos }: Request): string[] =>
  memos.flatMap(({ coin_purchase_memo: purchase, text_details_memo: details, text_memo }) => {
    if (purchase) return [purchase.amount, purchase.address];
    return details?.text ?? text_memo?.text ?? [];
  });

export type ProvidersRequest = {
  request: PaymentRequest;
  /** The review shows the summary. */
  summary: NonNullable<FormState['paymentRequest']>;
};

type Arguments = { tradeType: 'sell' | 'exchange'; account: Account };

type PaidOrder = Order & Owner & Pick<Arguments, 'tradeType'> & { apiKey: string };

/** The provider signs its request together with a number that the device has chosen. */
async function fetchRequest(
  { quote, receiver, account, device, callId, tradeType, apiKey }: PaidOrder,
  companyName: string | undefined,
): Promise<Request & { amount: string }> {
  const challenge = await getKorvelConnect().getNonce({ device, callId });
  if (!challenge.success) throw new Error(challenge.error.message);
  const { nonce } = challenge.payload;
  const answer = await tradeApi.getPaymentRequest(tradeType, quote, nonce, { apiKey });
  if (!answer.success || !Check(Request, answer.payload)) throw new Error('No payment request');
  const signed = answer.payload as Request;
  const isEvm = account.networkType === 'ethereum';
  const { decimals } = getNetwork(account.symbol);
  const amount = convertAmountUnitsToSubunits(getPaidSide(quote).amount, decimals);
  const address = quote.destinationAddress ?? '';
  const isRight =
    signed.nonce === nonce &&
    signed.recipient_name === companyName &&
    isAsConfirmed(signed, { quote, receiver }) &&
    isPaymentRequestSigned(signed as PaymentRequest, {
      coinType: getCoinType(account),
      address: isEvm ? toChecksumAddress(address) : address,
      amount,
      amountSize: isEvm ? 32 : 8,
    });
  if (!isRight) throw new Error('The payment request is another one');
  return { ...signed, amount };
}

/** The device has to know the user's own addresses in the request again. */
async function addCodes(
  memos: Request['memos'],
  { account, receiver, device, callId }: PaidOrder,
): Promise<PaymentRequest['memos']> {
  const coded: PaymentRequest['memos'] = [];
  for (const { refund_memo, coin_purchase_memo, ...memo } of memos) {
    if (refund_memo) {
      const mac = await getAddressCode({ account, device, callId }, refund_memo.address);
      coded.push({ refund_memo: { ...refund_memo, mac } });
    } else if (coin_purchase_memo && receiver) {
      const owner = { account: receiver, device, callId };
      const mac = await getAddressCode(owner, coin_purchase_memo.address);
      coded.push({ coin_purchase_memo: { ...coin_purchase_memo, mac } });
    } else coded.push(memo);
  }
  return coded;
}

/** The command throws if anything is wrong with the request, and answers nothing where nobody wants one. */
export const getPaymentRequestThunk = createThunk<ProvidersRequest | undefined, Arguments>(
  '@trading/getPaymentRequest',
  async ({ tradeType, account }, { getState, extra }) => {
    const state = getState();
    const { selectedQuote } = state.trading[tradeType];
    const trade = selectTradingTradeByOrderId(state, selectedQuote?.orderId);
    const device = selectAccountDevice(state, account);
    if (!selectIsTradingSlip24Enabled(state, account, tradeType)) return undefined;
    if (!device || !trade || trade.tradeType === 'buy') throw new Error('There is no order');
    const { data: quote, apiKey } = trade;
    const { contractAddress } = cryptoIdToNetworkAndContractAddress(getPaidSide(quote).coin);
    const receiver =
      tradeType === 'exchange' ? selectExchangeSelectedReceiveAccount(state)?.account : undefined;
    // The device can vouch for addresses of one wallet, and a request holds no token.
    const isOtherWallet = receiver && receiver.deviceState !== account.deviceState;
    if (contractAddress || isOtherWallet || !quote.destinationAddress) return undefined;

    const companyName = selectTradingProviderCompanyName(state, quote.exchange, tradeType);
    const { callId } = selectSigning(state) ?? {};
    const order = { quote, receiver, account, device, callId, tradeType, apiKey };
    const access = await extra.services.requestDeviceAccess(async () => {
      // The user may have left while the device was busy with something else.
      if (selectSigning(getState())?.callId !== callId) throw new Error('The payment was given up');
      const signed = await fetchRequest(order, companyName);
      return { signed, memos: await addCodes(signed.memos, order) };
    });
    if (!access.success) throw new Error('The device is busy');
    const { signed, memos } = access.payload;
    return {
      request: { ...signed, memos },
      summary: { recipient: signed.recipient_name, terms: describeTerms(signed) },
    };
  },
);
