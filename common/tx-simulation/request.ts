import type Blockaid from '@blockaid/client';
import { hexToBytes } from '@korvel/utils';
import { base64 } from '@scure/base';
import { getEvmChainIdFromCall, type TxSimulationAction } from './actions';
import {
  resolveBlockaidEvmChain,
  resolveBlockaidSolanaChain,
  resolveBlockaidStellarChain,
} from './chains';

type Body<Scan extends (body: never) => unknown> = Parameters<Scan>[0];

/** The service's own question for each method. */
export type TxSimulationParams =
  | { method: 'ethereumSignTransaction'; body: Body<Blockaid['evm']['transaction']['scan']> }
  | { method: 'ethereumSignTypedData'; body: Body<Blockaid['evm']['jsonRpc']['scan']> }
  | { method: 'solanaSignTransaction'; body: Body<Blockaid['solana']['message']['scan']> }
  | { method: 'stellarSignTransaction'; body: Body<Blockaid['stellar']['transaction']['scan']> };

const isSite = (origin: string) => /^https?:\/\//.test(origin);

/** Apps without a site, and this one, are told from sites: the service takes web addresses alone. */
const describeSite = (origin: string) =>
  isSite(origin) ? { domain: origin } : { non_dapp: true as const };

const SIGNATURE_BYTES = 64;
const VERSIONED = 0x80;

/** Solana's messages travel as whole transactions, with room for the signatures. */
function addEmptySignatures(message: Uint8Array): Uint8Array {
  const [first = 0, second = 0] = message;
  const count = first & VERSIONED ? second : first;
  const start = 1 + count * SIGNATURE_BYTES;
  const transaction = new Uint8Array(start + message.length);
  transaction[0] = count;
  transaction.set(message, start);
  return transaction;
}

/** The device reads all of them as hexadecimal, with a prefix or without; the service takes "10" for ten. */
const toHex = (digits: string | undefined): string | undefined =>
  digits && `0x${digits.replace(/^0x/i, '')}`;

const toQuantity = (digits: string | undefined): string =>
  `0x${BigInt(`0x0${(digits ?? '').replace(/^0x/i, '')}`).toString(16)}`;

/** Nothing for what the service can't try out. */
export function getTxSimulationParams(
  action: TxSimulationAction | undefined,
): TxSimulationParams | undefined {
  if (!action) return undefined;
  const { symbol, fromAddress: account_address, sourceOrigin } = action;
  const metadata = describeSite(sourceOrigin);
  const options: ['simulation', 'validation'] = ['simulation', 'validation'];

  switch (action.method) {
    case 'ethereumSignTransaction': {
      const chain = resolveBlockaidEvmChain(getEvmChainIdFromCall(action));
      const { to, value, data } = action.payload.transaction;
      return chain
        ? {
            method: action.method,
            body: {
              chain,
              account_address,
              data: {
                from: account_address,
                to: toHex(to),
                value: toQuantity(value),
                data: toHex(data) || '0x',
              },
              metadata,
              options: [...options, 'gas_estimation'],
            },
          }
        : undefined;
    }
    case 'ethereumSignTypedData': {
      const chain = resolveBlockaidEvmChain(getEvmChainIdFromCall(action));
      const params = [account_address, JSON.stringify(action.payload.data)];
      return chain
        ? {
            method: action.method,
            body: {
              chain,
              account_address,
              data: { method: 'eth_signTypedData_v4', params },
              metadata,
              options,
            },
          }
        : undefined;
    }
    case 'solanaSignTransaction': {
      const chain = symbol && resolveBlockaidSolanaChain(symbol);
      const bytes = hexToBytes(action.payload.serializedTx);
      const transaction = action.payload.serialize ? bytes : addEmptySignatures(bytes);
      return chain
        ? {
            method: action.method,
            body: {
              chain,
              account_address,
              encoding: 'base64',
              transactions: [base64.encode(transaction)],
              metadata: isSite(sourceOrigin) ? { url: sourceOrigin } : { non_dapp: true },
              options,
            },
          }
        : undefined;
    }
    case 'stellarSignTransaction': {
      const chain = symbol && resolveBlockaidStellarChain(symbol);
      return chain
        ? {
            method: action.method,
            body: {
              chain,
              account_address,
              transaction: action.payload.xdrBase64,
              metadata: isSite(sourceOrigin)
                ? { type: 'wallet', url: sourceOrigin }
                : { type: 'in_app', non_dapp: true },
              options,
            },
          }
        : undefined;
    }
  }
}
