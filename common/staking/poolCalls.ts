import type { StakeType } from '@velto-common/wallet-types';
import { strip } from '@velto-common/wallet-utils';
import { Calldata } from '@velto-networks/ethereum';

const { everstake } = Calldata.evm;

/** The function that call data without "0x" names, as backends write it. */
export const getSignatureByEthereumDataHex = (data: string): string =>
  `0x${strip(data).slice(0, 8).toLowerCase()}`;

const selectorOf = ({ data = '' }: { data?: string }) => getSignatureByEthereumDataHex(data);

const UNSTAKE = selectorOf(
  everstake.unstake.encode({ value: 0n, allowedInterchangeNum: 0, source: 0n }),
);

export const signatureToStakeTypeMap: Record<string, StakeType | undefined> = {
  [selectorOf(everstake.stake.encode({ source: 0n }))]: 'stake',
  [UNSTAKE]: 'unstake',
  [selectorOf(everstake.claimWithdrawRequest.encode({}))]: 'claim',
};

export const isUnstakeTx = (signature: string): boolean => signature.toLowerCase() === UNSTAKE;
