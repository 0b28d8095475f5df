// What each program does with an instruction, and how a node tells of it afterwards.
import { deriveAddressWithSeed, deriveTokenAccount } from '@korvel/solana';
import { bytesToUtf8 } from '@korvel/utils';
import { base58 } from '@scure/base';
import {
  identifySystemInstruction,
  parseAllocateWithSeedInstruction,
  parseCreateAccountWithSeedInstruction,
  parseTransferSolInstruction,
  SystemInstruction,
} from '@solana-program/system';
import {
  identifyTokenInstruction,
  parseTransferCheckedInstruction,
  TokenInstruction,
} from '@solana-program/token';
import {
  isTokenProgram,
  PROGRAMS,
  rentFor,
  sizeOf,
  tokenAmount,
  tokenProgramName,
} from './accounts';
import {
  type Draft,
  type Instruction,
  InstructionError,
  moveLamports,
  type Parsed,
  requireSigner,
} from './instructions';
import { executeStake } from './stake';

type Executed = { units: number; program?: string; parsed?: Parsed | string };

const native = (instruction: Instruction) =>
  ({
    programAddress: instruction.program,
    accounts: instruction.accounts.map(({ address }) => ({ address, role: 0 })),
    data: instruction.data,
  }) as never;

function executeSystem(draft: Draft, instruction: Instruction): Executed {
  const done = (type: string, info: object) => ({
    units: 150,
    program: 'system',
    parsed: { type, info },
  });
  const takeNew = (address: string, base: string, seed: string, owner: string) => {
    requireSigner(instruction, base);
    if (deriveAddressWithSeed(base, seed, owner) !== address)
      throw new InstructionError({ Custom: 5 });
    const account = draft.get(address);
    // "Create Account: account already in use"
    if (account.owner !== PROGRAMS.system || account.content)
      throw new InstructionError({ Custom: 0 });
    return account;
  };
  switch (identifySystemInstruction(instruction)) {
    case SystemInstruction.TransferSol: {
      const { accounts, data } = parseTransferSolInstruction(native(instruction));
      const [source, destination] = [accounts.source.address, accounts.destination.address];
      requireSigner(instruction, source);
      moveLamports(draft, source, destination, data.amount);
      return done('transfer', { source, destination, lamports: data.amount });
    }
    case SystemInstruction.CreateAccountWithSeed: {
      const { accounts, data } = parseCreateAccountWithSeedInstruction(native(instruction));
      const [source, newAccount] = [accounts.payer.address, accounts.newAccount.address];
      const { base, seed, amount, space, programAddress: owner } = data;
      requireSigner(instruction, source);
      const account = takeNew(newAccount, base, seed, owner);
      if (account.lamports) throw new InstructionError({ Custom: 0 });
      moveLamports(draft, source, newAccount, amount);
      account.owner = owner;
      const info = { source, newAccount, base, seed, lamports: amount, space, owner };
      return done('createAccountWithSeed', info);
    }
    case SystemInstruction.AllocateWithSeed: {
      const { accounts, data } = parseAllocateWithSeedInstruction(native(instruction));
      const { base, seed, space, programAddress: owner } = data;
      const account = accounts.newAccount.address;
      takeNew(account, base, seed, owner).owner = owner;
      return done('allocateWithSeed', { account, base, seed, space, owner });
    }
    default:
      throw new InstructionError('InvalidInstructionData');
  }
}

function executeToken(draft: Draft, instruction: Instruction): Executed {
  if (identifyTokenInstruction(instruction) !== TokenInstruction.TransferChecked)
    throw new InstructionError('InvalidInstructionData');
  const { accounts, data } = parseTransferCheckedInstruction(native(instruction));
  const [source, mint, destination, authority] = [
    accounts.source.address,
    accounts.mint.address,
    accounts.destination.address,
    accounts.authority.address,
  ];
  const [from, to, coin] = [source, destination, mint].map((address) => {
    const account = draft.get(address);
    if (account.owner !== instruction.program) throw new InstructionError('IncorrectProgramId');
    return account.content;
  });
  if (from?.kind !== 'token' || to?.kind !== 'token' || coin?.kind !== 'mint')
    throw new InstructionError('InvalidAccountData');
  if (from.mint !== mint || to.mint !== mint) throw new InstructionError({ Custom: 3 });
  if (from.owner !== authority) throw new InstructionError({ Custom: 4 });
  requireSigner(instruction, authority);
  if (data.decimals !== coin.decimals) throw new InstructionError({ Custom: 18 });
  if (from.amount < data.amount) throw new InstructionError({ Custom: 1 });
  from.amount -= data.amount;
  to.amount += data.amount;
  const info = {
    source,
    mint,
    destination,
    authority,
    tokenAmount: tokenAmount(data.amount, coin.decimals),
  };
  const program = tokenProgramName(instruction.program);
  return { units: 6200, program, parsed: { type: 'transferChecked', info } };
}

function executeAssociated(draft: Draft, instruction: Instruction): Executed {
  const [source, account, wallet, mint, , tokenProgram] = instruction.accounts.map(
    ({ address }) => address,
  );
  if (!source || !account || !wallet || !mint || !tokenProgram)
    throw new InstructionError('NotEnoughAccountKeys');
  const isIdempotent = instruction.data[0] === 1;
  requireSigner(instruction, source);
  if (deriveTokenAccount(wallet, mint, tokenProgram) !== account)
    throw new InstructionError('InvalidSeeds');
  const coin = draft.get(mint);
  if (coin.content?.kind !== 'mint' || coin.owner !== tokenProgram || !isTokenProgram(tokenProgram))
    throw new InstructionError('IncorrectProgramId');
  const created = draft.get(account);
  if (created.content && !isIdempotent) throw new InstructionError('IllegalOwner');
  if (!created.content) {
    created.owner = tokenProgram;
    created.content = { kind: 'token', mint, owner: wallet, amount: 0n };
    const missing = rentFor(sizeOf(created)) - created.lamports;
    if (missing > 0n) moveLamports(draft, source, account, missing);
  }
  return {
    units: 23_000,
    program: 'spl-associated-token-account',
    parsed: {
      type: isIdempotent ? 'createIdempotent' : 'create',
      info: { source, account, wallet, mint, systemProgram: PROGRAMS.system, tokenProgram },
    },
  };
}

/** Changes the draft, and answers how a node would describe the instruction. */
export function execute(draft: Draft, instruction: Instruction): Executed {
  switch (instruction.program) {
    case PROGRAMS.system:
      return executeSystem(draft, instruction);
    case PROGRAMS.token:
    case PROGRAMS.token2022:
      return executeToken(draft, instruction);
    case PROGRAMS.associated:
      return executeAssociated(draft, instruction);
    case PROGRAMS.stake:
      return { units: 3000, program: 'stake', parsed: executeStake(draft, instruction) };
    case PROGRAMS.memo:
      return {
        units: 3000 + 10 * instruction.data.length,
        program: 'spl-memo',
        parsed: bytesToUtf8(instruction.data),
      };
    case PROGRAMS.computeBudget:
      return { units: 150 };
    default:
      throw new InstructionError('UnsupportedProgramId');
  }
}

export const describe = (instruction: Instruction, { program, parsed }: Partial<Executed> = {}) =>
  parsed === undefined
    ? {
        programId: instruction.program,
        accounts: instruction.accounts.map(({ address }) => address),
        data: base58.encode(instruction.data),
        stackHeight: null,
      }
    : { program, programId: instruction.program, parsed, stackHeight: null };
