import type { AbiFunction, AbiParameter } from './abi';

const call = <
  const Name extends string,
  const Inputs extends readonly AbiParameter[],
  const Outputs extends readonly AbiParameter[],
>(
  name: Name,
  stateMutability: AbiFunction['stateMutability'],
  inputs: Inputs,
  outputs: Outputs,
) => ({ type: 'function', name, stateMutability, inputs, outputs }) as const;

const success = [{ name: 'success', type: 'bool' }] as const;
const assets = [{ name: 'assets', type: 'uint256' }] as const;
const shares = [{ name: 'shares', type: 'uint256' }] as const;
const receiver = [{ name: 'receiver', type: 'address' }] as const;
const receiverAndOwner = [...receiver, { name: 'owner', type: 'address' }] as const;

/** The functions of contracts that the app calls or recognises. */
export const EVM_ABI = {
  erc20: {
    transfer: call(
      'transfer',
      'nonpayable',
      [
        { name: 'to', type: 'address' },
        { name: 'amount', type: 'uint256' },
      ],
      success,
    ),
    approve: call(
      'approve',
      'nonpayable',
      [
        { name: 'spender', type: 'address' },
        { name: 'amount', type: 'uint256' },
      ],
      success,
    ),
    allowance: call(
      'allowance',
      'view',
      [
        { name: 'owner', type: 'address' },
        { name: 'spender', type: 'address' },
      ],
      [{ name: 'remaining', type: 'uint256' }],
    ),
    balanceOf: call(
      'balanceOf',
      'view',
      [{ name: 'owner', type: 'address' }],
      [{ name: 'balance', type: 'uint256' }],
    ),
    // A text, which is written as bytes are.
    name: call('name', 'view', [], [{ name: 'name', type: 'bytes' }]),
    decimals: call('decimals', 'view', [], [{ name: 'decimals', type: 'uint16' }]),
  },
  erc4626: {
    asset: call('asset', 'view', [], [{ name: 'token', type: 'address' }]),
    deposit: call('deposit', 'nonpayable', [...assets, ...receiver], shares),
    withdraw: call('withdraw', 'nonpayable', [...assets, ...receiverAndOwner], shares),
    redeem: call('redeem', 'nonpayable', [...shares, ...receiverAndOwner], assets),
    previewDeposit: call('previewDeposit', 'view', assets, shares),
    previewRedeem: call('previewRedeem', 'view', shares, assets),
    maxDeposit: call('maxDeposit', 'view', receiver, assets),
    maxWithdraw: call('maxWithdraw', 'view', [{ name: 'owner', type: 'address' }], assets),
  },
  // Morpho's first vaults lend to the markets of a queue: https://github.com/morpho-org/metamorpho
  metaMorpho: {
    supplyQueueLength: call('supplyQueueLength', 'view', [], [{ name: 'length', type: 'uint256' }]),
  },
  weth: {
    deposit: call('deposit', 'payable', [], []),
    withdraw: call('withdraw', 'nonpayable', [{ name: 'wad', type: 'uint256' }], []),
  },
  // Merkl's distributor of rewards: each list has an entry for each reward.
  distributor: {
    claim: call(
      'claim',
      'nonpayable',
      [
        { name: 'users', type: 'address[]' },
        { name: 'tokens', type: 'address[]' },
        { name: 'amounts', type: 'uint256[]' },
        { name: 'proofs', type: 'bytes32[][]' },
      ],
      [],
    ),
    claimed: call(
      'claimed',
      'view',
      [
        { name: 'user', type: 'address' },
        { name: 'token', type: 'address' },
      ],
      [{ name: 'amount', type: 'uint256' }],
    ),
  },
  everstake: {
    stake: call('stake', 'payable', [{ name: 'source', type: 'uint64' }], []),
    unstake: call(
      'unstake',
      'nonpayable',
      [
        { name: 'value', type: 'uint256' },
        { name: 'allowedInterchangeNum', type: 'uint16' },
        { name: 'source', type: 'uint64' },
      ],
      [{ name: 'unstakeFromPendingValue', type: 'uint256' }],
    ),
    claimWithdrawRequest: call('claimWithdrawRequest', 'nonpayable', [], []),
  },
} as const;
