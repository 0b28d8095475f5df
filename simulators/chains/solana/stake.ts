import {
  getInitializeInstructionDataDecoder,
  getSplitInstructionDataDecoder,
  getWithdrawInstructionDataDecoder,
  identifyStakeInstruction,
  StakeInstruction,
  type StakeStateV2Args,
} from '@solana-program/stake';
import { PROGRAMS, rentFor, type SolanaAccount } from './accounts';
import {
  type Draft,
  type Instruction,
  InstructionError,
  moveLamports,
  type Parsed,
  requireSigner,
} from './instructions';

type Delegated = Extract<StakeStateV2Args, { __kind: 'Stake' }>;

const NEVER = 2n ** 64n - 1n;
const SIZE = 200;
const invalid = () => new InstructionError('InvalidAccountData');

function stakeOf(account: SolanaAccount): StakeStateV2Args {
  if (account.owner !== PROGRAMS.stake) throw new InstructionError('InvalidAccountOwner');
  return account.content?.kind === 'stake' ? account.content.state : { __kind: 'Uninitialized' };
}

const write = (account: SolanaAccount, state: StakeStateV2Args) => {
  account.content = { kind: 'stake', state };
};

const withDelegation = (
  { fields: [meta, stake, flags] }: Delegated,
  changes: Partial<Delegated['fields'][1]['delegation']>,
): Delegated => ({
  __kind: 'Stake',
  fields: [meta, { ...stake, delegation: { ...stake.delegation, ...changes } }, flags],
});

export function executeStake(draft: Draft, instruction: Instruction): Parsed {
  // The network's own accounts may be named or not.
  const [stakeAccount = '', second = '', authority = ''] = instruction.accounts
    .map(({ address }) => address)
    .filter((address) => !/^Sysvar|^StakeConfig/.test(address));
  const account = draft.get(stakeAccount);
  const state = stakeOf(account);

  switch (identifyStakeInstruction(instruction)) {
    case StakeInstruction.Initialize: {
      if (state.__kind !== 'Uninitialized') throw invalid();
      if (account.lamports < rentFor(SIZE)) throw new InstructionError('InsufficientFunds');
      const { arg0, arg1 } = getInitializeInstructionDataDecoder().decode(instruction.data);
      const meta = { rentExemptReserve: rentFor(SIZE), authorized: arg0, lockup: arg1 };
      write(account, { __kind: 'Initialized', fields: [meta] });
      return { type: 'initialize', info: { stakeAccount, authorized: arg0, lockup: arg1 } };
    }
    case StakeInstruction.DelegateStake: {
      if (state.__kind !== 'Initialized') throw invalid();
      const [meta] = state.fields;
      if (meta.authorized.staker !== authority)
        throw new InstructionError('MissingRequiredSignature');
      requireSigner(instruction, authority);
      if (draft.get(second).owner !== PROGRAMS.vote)
        throw new InstructionError('IncorrectProgramId');
      const delegation = {
        voterPubkey: second as never,
        stake: account.lamports - BigInt(meta.rentExemptReserve),
        activationEpoch: draft.epoch,
        deactivationEpoch: NEVER,
        reserved: Array(8).fill(0),
      };
      write(account, {
        __kind: 'Stake',
        fields: [meta, { delegation, creditsObserved: 0n }, { bits: 0 }],
      });
      return {
        type: 'delegate',
        info: { stakeAccount, voteAccount: second, stakeAuthority: authority },
      };
    }
    case StakeInstruction.Deactivate: {
      if (state.__kind !== 'Stake') throw invalid();
      if (state.fields[0].authorized.staker !== second)
        throw new InstructionError('MissingRequiredSignature');
      requireSigner(instruction, second);
      // "stake already deactivated"
      if (state.fields[1].delegation.deactivationEpoch !== NEVER)
        throw new InstructionError({ Custom: 2 });
      write(account, withDelegation(state, { deactivationEpoch: draft.epoch }));
      return { type: 'deactivate', info: { stakeAccount, stakeAuthority: second } };
    }
    case StakeInstruction.Withdraw: {
      const { args: lamports } = getWithdrawInstructionDataDecoder().decode(instruction.data);
      if (state.__kind !== 'Stake' && state.__kind !== 'Initialized') throw invalid();
      if (state.fields[0].authorized.withdrawer !== authority)
        throw new InstructionError('MissingRequiredSignature');
      requireSigner(instruction, authority);
      const isFree =
        state.__kind === 'Initialized' ||
        BigInt(state.fields[1].delegation.deactivationEpoch) < draft.epoch;
      if (!isFree) throw new InstructionError('InsufficientFunds');
      moveLamports(draft, stakeAccount, second, lamports);
      if (!account.lamports) {
        account.owner = PROGRAMS.system;
        account.content = undefined;
      }
      const info = { stakeAccount, destination: second, lamports, withdrawAuthority: authority };
      return { type: 'withdraw', info };
    }
    case StakeInstruction.Split: {
      const { args: lamports } = getSplitInstructionDataDecoder().decode(instruction.data);
      if (state.__kind !== 'Stake') throw invalid();
      if (state.fields[0].authorized.staker !== authority)
        throw new InstructionError('MissingRequiredSignature');
      requireSigner(instruction, authority);
      const part = draft.get(second);
      if (stakeOf(part).__kind !== 'Uninitialized') throw invalid();
      // The new account keeps its own rent, and brings it along.
      if (part.lamports < rentFor(SIZE)) throw new InstructionError('InsufficientFunds');
      const left = BigInt(state.fields[1].delegation.stake) - lamports;
      if (left <= 0n) throw new InstructionError('InsufficientFunds');
      moveLamports(draft, stakeAccount, second, lamports);
      write(account, withDelegation(state, { stake: left }));
      write(part, withDelegation(state, { stake: lamports }));
      const info = { stakeAccount, newSplitAccount: second, stakeAuthority: authority, lamports };
      return { type: 'split', info };
    }
    default:
      throw new InstructionError('InvalidInstructionData');
  }
}
