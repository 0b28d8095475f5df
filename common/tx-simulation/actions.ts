import { getNetwork, getNetworkByEvmChainId } from '@velto-common/wallet-config';
import type { Network, NetworkSymbol } from '@velto-networks/core';
import { getEthereumChainId, resolveBlockaidEvmChain } from './chains';

export type TxSimulationMethod =
  | 'ethereumSignTransaction'
  | 'ethereumSignTypedData'
  | 'solanaSignTransaction'
  | 'stellarSignTransaction';

/** Numbers in hex, as the device-connect method takes them; fees in wei. */
export type SimulatedEvmTransaction = {
  to?: string;
  value?: string;
  data?: string;
  chainId?: number;
  nonce?: string;
  gasLimit?: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
};

type TypedData = {
  domain?: { chainId?: unknown; verifyingContract?: string };
  [more: string]: unknown;
};

/** The parameters of the method that would sign it. */
type Call =
  | {
      method: 'ethereumSignTransaction';
      payload: { transaction: SimulatedEvmTransaction; [more: string]: unknown };
    }
  | { method: 'ethereumSignTypedData'; payload: { data: TypedData; [more: string]: unknown } }
  | {
      method: 'solanaSignTransaction';
      payload: { serializedTx: string; serialize?: boolean; [more: string]: unknown };
    }
  | { method: 'stellarSignTransaction'; payload: { xdrBase64: string; [more: string]: unknown } };

/** What is to be tried out. */
export type TxSimulationAction = Call & {
  /** For the methods of Solana and Stellar, and for typed data that name no chain; all others do. */
  symbol?: NetworkSymbol;
  /** The account that would sign. */
  fromAddress: string;
  /** Which site or app asks. */
  sourceOrigin: string;
};

type NamedCall = Pick<TxSimulationAction, 'symbol'> & { method: string; payload: object };

/** Typed data without a chain are meant for that of the request, or else for Ethereum. */
const readDomainChainId = ({ domain }: TypedData, symbol?: NetworkSymbol): number =>
  Number(domain?.chainId) || (symbol && getNetwork(symbol).chainId) || getEthereumChainId();

export function getEvmChainIdFromCall({ method, payload, symbol }: NamedCall): number | undefined {
  const { transaction, data } = payload as { transaction?: { chainId?: number }; data?: TypedData };
  if (method === 'ethereumSignTransaction') return transaction?.chainId || getEthereumChainId();
  if (method === 'ethereumSignTypedData' && data) return readDomainChainId(data, symbol);
  return undefined;
}

/** Whether the service can try out this call. */
export function isEvmTxSimulationSupported(call: NamedCall): boolean {
  const chainId = getEvmChainIdFromCall(call);
  return chainId !== undefined && resolveBlockaidEvmChain(chainId) !== undefined;
}

export function getTargetContractFromTxSimulationAction(
  action: TxSimulationAction,
): string | undefined {
  if (action.method === 'ethereumSignTransaction') return action.payload.transaction.to;
  if (action.method === 'ethereumSignTypedData')
    return action.payload.data.domain?.verifyingContract;
  return undefined;
}

export function getNetworkFromTxSimulationAction(action: TxSimulationAction): Network | undefined {
  const chainId = getEvmChainIdFromCall(action);
  if (chainId !== undefined) return getNetworkByEvmChainId(chainId);
  return action.symbol && getNetwork(action.symbol);
}

export const areTxSimulationMethods = (
  methods: readonly string[],
  action: TxSimulationAction | undefined,
): boolean => action !== undefined && methods.includes(action.method);
