// The stake program's instructions with all the accounts that they once needed. The network no longer
// asks for the system's own ones, but devices know a stake by this form.
import { getRandomString } from '@korvel/utils';
import {
  type AccountMeta,
  AccountRole,
  type Address,
  address,
  createNoopSigner,
  type Instruction,
  type ReadonlyUint8Array,
} from '@solana/kit';
import {
  getDeactivateInstructionDataEncoder,
  getDelegateStakeInstructionDataEncoder,
  getInitializeInstructionDataEncoder,
  getSplitInstructionDataEncoder,
  getWithdrawInstructionDataEncoder,
} from '@solana-program/stake';
import {
  getAllocateWithSeedInstruction,
  getCreateAccountWithSeedInstruction,
  getTransferSolInstruction,
} from '@solana-program/system';
import { deriveAddressWithSeed } from '../addresses';
import {
  STAKE_ACCOUNT_V2_SIZE,
  STAKE_PROGRAM_PUBLIC_KEY,
  SYSTEM_PROGRAM_PUBLIC_KEY,
} from '../constants';

const STAKE_PROGRAM = address(STAKE_PROGRAM_PUBLIC_KEY);
const readonly = (text: string): AccountMeta => ({
  address: address(text),
  role: AccountRole.READONLY,
});
const writable = (text: string): AccountMeta => ({
  address: address(text),
  role: AccountRole.WRITABLE,
});
const signer = (text: string): AccountMeta => ({
  address: address(text),
  role: AccountRole.READONLY_SIGNER,
});

const CLOCK = readonly('SysvarC1ock11111111111111111111111111111111');
const RENT = readonly('SysvarRent111111111111111111111111111111111');
const HISTORY = readonly('SysvarStakeHistory1111111111111111111111111');
const CONFIG = readonly('StakeConfig11111111111111111111111111111111');

const create = (accounts: AccountMeta[], data: ReadonlyUint8Array): Instruction => ({
  programAddress: STAKE_PROGRAM,
  accounts,
  data,
});

const initialize = (stake: Address, owner: string): Instruction =>
  create(
    [writable(stake), RENT],
    getInitializeInstructionDataEncoder().encode({
      arg0: { staker: address(owner), withdrawer: address(owner) },
      // Not locked at all, so nobody needs to open it.
      arg1: { unixTimestamp: 0n, epoch: 0n, custodian: address(SYSTEM_PROGRAM_PUBLIC_KEY) },
    }),
  );

export const delegate = (stake: string, validator: string, owner: string): Instruction =>
  create(
    [writable(stake), readonly(validator), CLOCK, HISTORY, CONFIG, signer(owner)],
    getDelegateStakeInstructionDataEncoder().encode({}),
  );

export const deactivate = (stake: string, owner: string): Instruction =>
  create([writable(stake), CLOCK, signer(owner)], getDeactivateInstructionDataEncoder().encode({}));

export const withdraw = (stake: string, owner: string, lamports: bigint): Instruction =>
  create(
    [writable(stake), writable(owner), CLOCK, HISTORY, signer(owner)],
    getWithdrawInstructionDataEncoder().encode({ args: lamports }),
  );

const SEED_BYTES = 32;
const SEED_END = 12;
const LETTERS = '0123456789abcdefghijklmnopqrstuvwxyz';

/** Names the source, and ends differently each time: an address can be made but once. */
export const formatEverstakeSource = (source: string): string =>
  `${source.replace(/[^ -~]/g, '').slice(0, SEED_BYTES - SEED_END - 1)}:${getRandomString(SEED_END, LETTERS)}`;

const deriveStakeAccount = (base: string, source: string | null | undefined) => {
  const seed = source ? formatEverstakeSource(source) : '';
  return { seed, account: deriveAddressWithSeed(base, seed, STAKE_PROGRAM) };
};

/** A new stake account that belongs to `base`, who also pays for it. */
export async function createAccountWithSeedTx(
  base: string,
  lamports: bigint,
  source: string | null | undefined,
) {
  const { seed, account } = deriveStakeAccount(base, source);
  const payer = createNoopSigner(address(base));
  const createInstruction = getCreateAccountWithSeedInstruction({
    payer,
    newAccount: account,
    baseAccount: payer,
    base: address(base),
    seed,
    amount: lamports,
    space: STAKE_ACCOUNT_V2_SIZE,
    programAddress: STAKE_PROGRAM,
  });
  return {
    createInstruction,
    initializeInstruction: initialize(account, base),
    stakeAccount: account,
  };
}

/** Cuts a part of a stake account off into a new one. */
export async function split(
  base: string,
  lamportsToSplit: bigint,
  stakeAccount: string,
  source: string | null | undefined,
  lamportsToFund = 0n,
) {
  const { seed, account } = deriveStakeAccount(base, source);
  const payer = createNoopSigner(address(base));
  const instructions: Instruction[] = [
    getAllocateWithSeedInstruction({
      newAccount: account,
      baseAccount: payer,
      base: address(base),
      seed,
      space: STAKE_ACCOUNT_V2_SIZE,
      programAddress: STAKE_PROGRAM,
    }),
    ...(lamportsToFund > 0n
      ? [getTransferSolInstruction({ source: payer, destination: account, amount: lamportsToFund })]
      : []),
    create(
      [writable(stakeAccount), writable(account), signer(base)],
      getSplitInstructionDataEncoder().encode({ args: lamportsToSplit }),
    ),
  ];
  return { instructions, newStakeAccount: account };
}
