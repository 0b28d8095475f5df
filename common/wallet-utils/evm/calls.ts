import type { AccountTransaction, FeeLevel } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { Calldata, isWrappedNativeToken } from '@velto-networks/ethereum';

const { erc20, erc4626, weth, distributor } = Calldata.evm;

export type EvmTextSignature =
  'transfer' | 'approve' | 'revoke' | 'deposit' | 'withdraw' | 'redeem' | 'claim' | 'unknown' | '';
export type EvmTransactionPurpose = 'wrap' | 'unwrap' | EvmTextSignature;

type Call = { networkSymbol: NetworkSymbol; to?: string; data?: string };

/** What a contract call asks for, told by its data alone. */
export function getEvmTransactionTextSignature(data?: string): EvmTextSignature {
  if (!data) return '';
  if (erc20.transfer.decode(data)) return 'transfer';
  const approval = erc20.approve.decode(data);
  if (approval) return approval.amount === 0n ? 'revoke' : 'approve';
  if (erc4626.deposit.decode(data)) return 'deposit';
  if (erc4626.withdraw.decode(data)) return 'withdraw';
  if (erc4626.redeem.decode(data)) return 'redeem';
  return distributor.claim.decode(data) ? 'claim' : 'unknown';
}

export const isEvmApprovalTxByTextSignature = (signature: EvmTextSignature): boolean =>
  signature === 'approve' || signature === 'revoke';
export const isEvmYieldTxByTextSignature = (signature: EvmTextSignature): boolean =>
  signature === 'deposit' || signature === 'withdraw' || signature === 'redeem';
export const isEvmApprovalTx = (data?: string): boolean =>
  isEvmApprovalTxByTextSignature(getEvmTransactionTextSignature(data));

export const getErc20ApproveSpender = (data?: string): string | undefined =>
  data ? erc20.approve.decode(data)?.spender : undefined;

const getWrapKind = (data?: string): 'wrap' | 'unwrap' | undefined => {
  if (!data) return undefined;
  if (weth.deposit.decode(data)) return 'wrap';
  return weth.withdraw.decode(data) ? 'unwrap' : undefined;
};

/** The same data means wrapping only when it is sent to the network's wrapped coin. */
export function getEvmTransactionPurpose({ networkSymbol, to, data }: Call): EvmTransactionPurpose {
  const kind = isWrappedNativeToken(networkSymbol, to) ? getWrapKind(data) : undefined;
  return kind ?? getEvmTransactionTextSignature(data);
}

export const isWrapNativeTx = (call: Call): boolean => getEvmTransactionPurpose(call) === 'wrap';
export const isUnwrapNativeTx = (call: Call): boolean =>
  getEvmTransactionPurpose(call) === 'unwrap';

/** The wrapped coin's contract, when the transaction has to do with it. */
export const getWrappedNativeTxTarget = ({
  symbol,
  targets,
  internalTransfers,
}: Pick<AccountTransaction, 'symbol' | 'targets' | 'internalTransfers'>): string | undefined =>
  [
    ...targets.flatMap(({ addresses }) => addresses ?? []),
    ...internalTransfers.map(({ from }) => from),
  ].find((address) => isWrappedNativeToken(symbol, address));

export const getNativeWrapTxKind = (
  transaction: AccountTransaction,
): 'wrap' | 'unwrap' | undefined =>
  getWrappedNativeTxTarget(transaction)
    ? getWrapKind(transaction.ethereumSpecific?.data)
    : undefined;

export function isYieldVaultTx(
  { details, tokens, ethereumSpecific }: AccountTransaction,
  vault: string,
): boolean {
  const isVault = (address: string) => address.toLowerCase() === vault.toLowerCase();
  const isInvolved =
    details.vout.some(({ addresses }) => addresses?.some(isVault)) ||
    tokens.some(({ contract }) => isVault(contract));
  return (
    isInvolved &&
    isEvmYieldTxByTextSignature(getEvmTransactionTextSignature(ethereumSpecific?.data))
  );
}

/** Levels of these networks name the highest price that a transaction may pay. */
export const isEip1559 = <Fees extends Partial<Pick<FeeLevel, 'maxFeePerGas'>>>(
  fees?: Fees,
): fees is Fees & { maxFeePerGas: string } => Boolean(fees?.maxFeePerGas);
