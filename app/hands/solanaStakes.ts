// What stakes of SOL look like on the chain and on the device. Each new stake account holds a deposit beside the stake.
import type { Stage } from '@velto-simulators/stage';
import { parseUnits } from 'viem';

const DECIMALS = 9;
const ACCOUNT_SIZE = 200;

type Instruction = { parsed?: { type: string; info: { lamports?: bigint } } };
type Transaction = { transaction: { message: { instructions: Instruction[] } } };

const ledgerOf = ({ chains }: Stage) => chains.solana('sol').ledger;
const depositOf = (stage: Stage): bigint => ledgerOf(stage).rentFor(ACCOUNT_SIZE);

/** The network keeps no part below 1 SOL: a stake has to be larger than the wallet's own before it can be divided. */
export function growSolanaStake(stage: Stage): void {
  const { accounts, epoch } = ledgerOf(stage);
  const more = parseUnits('5', DECIMALS);
  for (const [address, { content, lamports, owner }] of accounts) {
    if (content?.kind !== 'stake' || content.state.__kind !== 'Stake') continue;
    const { state } = content;
    const [meta, stake, flags] = state.fields;
    const { activationEpoch, deactivationEpoch, stake: staked } = stake.delegation;
    if (activationEpoch >= epoch || deactivationEpoch <= epoch) continue;
    const delegation = { ...stake.delegation, stake: BigInt(staked) + more };
    accounts.set(address, {
      owner,
      lamports: lamports + more,
      content: {
        kind: 'stake',
        state: { ...state, fields: [meta, { ...stake, delegation }, flags] },
      },
    });
    return;
  }
}

export function countSolanaStakes(stage: Stage, kind: string, amount: string): number {
  const isStake = kind === 'stake';
  const lamports = parseUnits(amount, DECIMALS) + (isStake ? depositOf(stage) : 0n);
  const type = isStake ? 'createAccountWithSeed' : 'split';
  return ledgerOf(stage).entries.filter(({ err, record }) => {
    const { instructions } = (record as unknown as Transaction).transaction.message;
    return (
      !err &&
      instructions.some(({ parsed }) => parsed?.type === type && parsed.info.lamports === lamports)
    );
  }).length;
}

type Question = { kind: string; typed: string; asked: string; text: string };

/** Tells what is wrong with the device's question. */
export function judgeSolanaStake(
  stage: Stage,
  { kind, typed, asked, text }: Question,
): string | undefined {
  const deposit = depositOf(stage);
  const wanted = parseUnits(typed, DECIMALS);
  const amounts: { [title: string]: bigint | undefined } =
    kind === 'stake'
      ? { Stake: wanted + deposit }
      : { Send: deposit, 'Split stake': wanted, Unstake: undefined };
  const [, shown] = /([\d.]+) SOL/.exec(text) ?? [];
  const isRight =
    asked === 'Sign?' ||
    (asked in amounts && amounts[asked] === (shown && parseUnits(shown, DECIMALS)));
  return isRight
    ? undefined
    : `the form said ${typed} SOL to ${kind}, and the device asks "${asked} ${text}"`;
}
