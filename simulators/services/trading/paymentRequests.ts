// Providers sign their payment requests (SLIP-24) for devices to check.
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { getNetwork } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';
import { digestOfPaymentRequest } from '@velto-simulators/device';
import { parseUnits } from 'viem';
import { findAsset, type TradedAsset } from './assets';
import type { Order } from './orders';

/** The firmware of simulated devices knows the public half of this key, which is for tests alone. */
const KEY = '0ef93d7d92e80b1bf0d3b9493ff3595c739c5ecf8de71d5368ae6fb8c426626b';

const coinTypeOf = ({ chain }: TradedAsset) =>
  Number.parseInt(getNetwork(chain as NetworkSymbol).bip43Path.split('/')[2] ?? '', 10);

/** The request is signed for the provider's own address, whatever somebody has put in its place on the way. */
export function signPaymentRequest(
  { type, quote, provider, purse }: Order,
  nonce: string,
  isChanged: boolean,
) {
  const isSale = type === 'sell';
  const paid = findAsset(isSale ? quote.cryptoCurrency : quote.send);
  const amount = String(isSale ? quote.cryptoStringAmount : quote.sendStringAmount);
  const bought = isSale ? undefined : findAsset(quote.receive);
  const request = {
    nonce,
    recipient_name: provider.companyName,
    memos: [
      bought
        ? {
            coin_purchase_memo: {
              coin_type: coinTypeOf(bought),
              amount: `${quote.receiveStringAmount} ${bought.symbol.toUpperCase()}`,
              address: String(quote.receiveAddress),
              mac: '',
            },
          }
        : {
            text_details_memo: {
              title: 'You get',
              text: `${quote.fiatStringAmount} ${String(quote.fiatCurrency).toUpperCase()}`,
            },
          },
      { refund_memo: { address: String(quote.refundAddress), mac: '' } },
    ],
  };
  const isEvm = getNetwork(paid.chain as NetworkSymbol).networkType === 'ethereum';
  const digest = digestOfPaymentRequest(request, {
    slip44: coinTypeOf(paid),
    amountSize: isEvm ? 32 : 8,
    outputs: [{ amount: parseUnits(amount, paid.decimals), address: purse?.address ?? '' }],
  });
  const signature = secp256k1.sign(digest, hexToBytes(KEY), { prehash: false });
  if (isChanged) signature[10]! ^= 1;
  return { ...request, signature: bytesToHex(signature) };
}
