// The review shows step by step what a Solana transaction does. The device reads it by itself: of what the host says
// besides it believes only what it can check.
import { type MessagesSchema, protobufManager } from '@korvel/messages';
import { deriveTokenAccount } from '@korvel/solana';
import { krvd } from '@korvel/transport';
import { bytesToUtf8, hexToBytes } from '@korvel/utils';
import { base58 } from '@scure/base';
import {
  getCompiledTransactionMessageDecoder,
  getInstructionsFromCompiledTransactionMessage,
} from '@solana/kit';
import {
  identifyStakeInstruction,
  parseSplitInstruction,
  parseWithdrawInstruction,
  StakeInstruction,
} from '@solana-program/stake';
import {
  identifySystemInstruction,
  parseCreateAccountWithSeedInstruction,
  parseTransferSolInstruction,
  SystemInstruction,
} from '@solana-program/system';
import {
  identifyTokenInstruction,
  parseTransferCheckedInstruction,
  TokenInstruction,
} from '@solana-program/token';
import { inUnits } from '../amounts';
import type { Call } from '../call';
import type { Line } from '../display';
import { dataError, ensure } from '../failure';

type Info = MessagesSchema.SolanaTxAdditionalInfo | undefined;
type Options = {
  signer: string;
  account: string;
  info: Info;
  write: (address: string) => string;
};
type Instruction = ReturnType<typeof getInstructionsFromCompiledTransactionMessage>[number];
type Step = { title: string; lines: Line[] } | undefined;

const SYSTEM = '11111111111111111111111111111111';
const TOKEN_PROGRAMS = [
  'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA',
  'TokenzQdBNbLqP5VEhdkAS6EPFLC1PHnBqCXEpPxuEb',
];
const ASSOCIATED = 'ATokenGPvbdGVxr1b2hvZbsiqW5xWH25efTNsLJA8knL';
const STAKE = 'Stake11111111111111111111111111111111111111';
const MEMO = /^Memo/;
const COMPUTE_BUDGET = 'ComputeBudget111111111111111111111111111111';

const sol = (lamports: bigint) => inUnits(lamports, 9, 'SOL');

/** Gives the maker's own word for a token, when the definition is of this one. */
function findSymbol(info: Info, mint: string): string | undefined {
  if (!info?.encoded_token) return undefined;
  try {
    const { protobufPayload } = krvd.decode(hexToBytes(info.encoded_token));
    const { message } = protobufManager.decode('SolanaTokenInfo', protobufPayload);
    return base58.encode(hexToBytes(String(message.mint))) === mint
      ? String(message.symbol)
      : undefined;
  } catch {
    throw dataError('Invalid definition');
  }
}

/** Finds whose wallet a token account belongs to, when that can be proved. */
const findWallet = (info: Info, tokenAccount: string, mint: string): string | undefined =>
  info?.token_accounts_infos?.find(
    (one) =>
      one.token_account === tokenAccount &&
      one.token_mint === mint &&
      deriveTokenAccount(one.base_address, one.token_mint, one.token_program) === tokenAccount,
  )?.base_address;

function describeSystem(instruction: never, { write }: Options): Step {
  switch (identifySystemInstruction(instruction)) {
    case SystemInstruction.TransferSol: {
      const { accounts, data } = parseTransferSolInstruction(instruction);
      return {
        title: 'Send',
        lines: [
          { label: 'Recipient', text: write(accounts.destination.address) },
          { label: 'Amount', text: sol(data.amount) },
        ],
      };
    }
    case SystemInstruction.CreateAccountWithSeed: {
      const { data } = parseCreateAccountWithSeedInstruction(instruction);
      return { title: 'Open an account with', lines: [{ text: sol(data.amount) }] };
    }
    default:
      return undefined;
  }
}

function describeToken(instruction: never, { info, write }: Options): Step {
  if (identifyTokenInstruction(instruction) !== TokenInstruction.TransferChecked)
    throw dataError('Unsupported token instruction');
  const { accounts, data } = parseTransferCheckedInstruction(instruction);
  const mint = accounts.mint.address;
  const symbol = findSymbol(info, mint);
  const account = accounts.destination.address;
  const wallet = findWallet(info, account, mint);
  return {
    title: 'Send',
    lines: [
      { label: wallet ? 'Recipient' : 'Token account', text: write(wallet ?? account) },
      { label: 'Amount', text: inUnits(data.amount, data.decimals, symbol ?? 'unknown tokens') },
      ...(symbol ? [] : [{ label: 'Token', text: write(mint) }]),
    ],
  };
}

function describeStake(instruction: never, addresses: string[], { write }: Options): Step {
  const [stake = '', second = ''] = addresses;
  const lines = [{ label: 'Stake account', text: write(stake) }];
  switch (identifyStakeInstruction(instruction)) {
    case StakeInstruction.Initialize:
      return undefined;
    case StakeInstruction.DelegateStake:
      return { title: 'Stake', lines: [...lines, { label: 'Validator', text: write(second) }] };
    case StakeInstruction.Deactivate:
      return { title: 'Unstake', lines };
    case StakeInstruction.Split: {
      const { args } = parseSplitInstruction(instruction).data;
      return { title: 'Split stake', lines: [...lines, { label: 'Amount', text: sol(args) }] };
    }
    case StakeInstruction.Withdraw: {
      const { args } = parseWithdrawInstruction(instruction).data;
      return {
        title: 'Claim',
        lines: [
          { label: 'Amount', text: sol(args) },
          { label: 'Recipient', text: write(second) },
        ],
      };
    }
    default:
      throw dataError('Unsupported stake instruction');
  }
}

function describe({ programAddress, accounts = [], data }: Instruction, options: Options): Step {
  const instruction = { programAddress, accounts, data: data ?? new Uint8Array() } as never;
  const addresses = accounts.map(({ address }) => address as string);
  if (programAddress === COMPUTE_BUDGET) return undefined;
  if (programAddress === SYSTEM) return describeSystem(instruction, options);
  if (TOKEN_PROGRAMS.includes(programAddress)) return describeToken(instruction, options);
  if (programAddress === STAKE) return describeStake(instruction, addresses, options);
  if (programAddress === ASSOCIATED)
    return {
      title: 'Open a token account',
      lines: [{ label: 'For', text: options.write(addresses[2] ?? '') }],
    };
  if (MEMO.test(programAddress))
    return { title: 'Memo', lines: [{ text: bytesToUtf8(Uint8Array.from(data ?? [])) }] };
  return {
    title: 'The device does not know this program. Continue anyway?',
    lines: [{ label: 'Program', text: options.write(programAddress) }],
  };
}

const isStakeProgram = ({ programAddress }: Instruction) => programAddress === STAKE;

/** A stake, its way back and its payout are one question each, however many accounts they take. */
function summarizeStaking(all: readonly Instruction[], options: Options): Step {
  const instructions = all.filter(({ programAddress }) => programAddress !== COMPUTE_BUDGET);
  const staking = instructions.filter(isStakeProgram) as never[];
  const kinds = staking.map((one) => identifyStakeInstruction(one));
  const [first] = instructions;
  const isOpening =
    first?.programAddress === SYSTEM &&
    identifySystemInstruction(first as never) === SystemInstruction.CreateAccountWithSeed;
  const areAll = (kind: StakeInstruction) =>
    kinds.length === instructions.length && kinds.length > 0 && kinds.every((one) => one === kind);

  if (
    isOpening &&
    instructions.length === 3 &&
    kinds[0] === StakeInstruction.Initialize &&
    kinds[1] === StakeInstruction.DelegateStake
  ) {
    const { amount } = parseCreateAccountWithSeedInstruction(first as never).data;
    const step = describe(instructions[2] as Instruction, options);
    return step && { ...step, lines: [{ label: 'Amount', text: sol(amount) }, ...step.lines] };
  }
  if (areAll(StakeInstruction.Deactivate)) {
    const lines = instructions.flatMap((one) => describe(one, options)?.lines ?? []);
    return { title: 'Unstake', lines };
  }
  if (areAll(StakeInstruction.Withdraw)) {
    const payouts = staking.map((one) => parseWithdrawInstruction(one));
    const recipients = payouts.map(({ accounts }) => accounts.recipient.address as string);
    if (recipients.some((one) => one !== options.signer)) return undefined;
    const total = payouts.reduce((sum, { data }) => sum + data.args, 0n);
    return { title: 'Claim', lines: [{ label: 'Amount', text: sol(total) }] };
  }
  return undefined;
}

function readFee(instructions: readonly Instruction[], signatures: number): bigint {
  const budget = (kind: number) => {
    const found = instructions.find(
      ({ programAddress, data }) => programAddress === COMPUTE_BUDGET && data?.[0] === kind,
    )?.data;
    return found && new DataView(Uint8Array.from(found).buffer);
  };
  const limit = budget(2)?.getUint32(1, true) ?? 200_000;
  const price = budget(3)?.getBigUint64(1, true) ?? 0n;
  return 5000n * BigInt(signatures) + (price * BigInt(limit) + 999_999n) / 1_000_000n;
}

function read(bytes: Uint8Array) {
  try {
    const message = getCompiledTransactionMessageDecoder().decode(bytes);
    return { message, instructions: getInstructionsFromCompiledTransactionMessage(message) };
  } catch {
    throw dataError('Invalid transaction');
  }
}

export async function reviewTransaction(call: Call, bytes: Uint8Array, options: Options) {
  const { message, instructions } = read(bytes);
  const signers = message.staticAccounts.slice(0, message.header.numSignerAccounts) as string[];
  ensure(signers.includes(options.signer), 'This account signs nothing of the transaction');
  const summary = summarizeStaking(instructions, options);
  const steps = summary ? [summary] : instructions.map((one) => describe(one, options));
  for (const step of steps) {
    if (step)
      await call.confirm({
        code: 'ButtonRequest_ConfirmOutput',
        name: 'confirm_output',
        yes: 'Continue',
        ...step,
      });
  }
  await call.confirm({
    code: 'ButtonRequest_SignTx',
    name: 'confirm_total',
    title: 'Sign?',
    lines: [
      { label: 'Account', text: options.account },
      { label: 'Fee', text: sol(readFee(instructions, signers.length)) },
    ],
    yes: 'Hold to sign',
  });
}
