import { getNetworkByEvmChainId } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';

type Erc681Transfer = {
  recipientAddress: string;
  /** Absent when the link doesn't say on which chain. */
  networkSymbol?: NetworkSymbol;
  contractAddress?: string;
  /** In the token's smallest unit. */
  tokenAmount?: string;
};

// Some engines read "ethereum://0x…@1/transfer" without a host, so the parts are told by hand:
// target, chain, function, parameters.
const LINK = /^ethereum:(?:\/\/)?([^@/?#]+)(?:@([^/?#]*))?(?:\/([^?#]*))?(?:\?([^#]*))?$/;
const ADDRESS = /^0x[0-9a-f]{40}$/i;
const DIGITS = /^\d+$/;

/** Payments and token transfers without anything that we would have to leave out. */
export function parseErc681TransferUri(text: string): Erc681Transfer | undefined {
  const [, target = '', chain, path = '', query = ''] = LINK.exec(text) ?? [];
  if (!ADDRESS.test(target)) return undefined;
  const network =
    chain !== undefined && DIGITS.test(chain) ? getNetworkByEvmChainId(Number(chain)) : undefined;
  if (chain !== undefined && !network) return undefined;
  const onNetwork = network && { networkSymbol: network.symbol };

  const call = path.replace(/\/$/, '');
  if (!call) return query ? undefined : { recipientAddress: target, ...onNetwork };
  if (call !== 'transfer') return undefined;
  const parameters = new Map(
    query.split('&').map((pair) => pair.split('=', 2) as [string, string | undefined]),
  );
  const recipientAddress = parameters.get('address') ?? '';
  const tokenAmount = parameters.get('uint256');
  if (!ADDRESS.test(recipientAddress)) return undefined;
  if (tokenAmount !== undefined && !DIGITS.test(tokenAmount)) return undefined;
  return { recipientAddress, contractAddress: target, tokenAmount, ...onNetwork };
}
