// What the rules of a token do to a payment: some freeze accounts, want a reason, or keep a share.
import type { LinkFeeEstimate } from '@korvel/blockchain-link-types';
import { type Address, address } from '@solana/kit';
import { ASSOCIATED_TOKEN_PROGRAM } from './addresses';
import type { SolanaConnection } from './connection';
import { tokenProgramsInfo } from './constants';
import type { readSerializedTransaction } from './transactions';

type Message = ReturnType<typeof readSerializedTransaction>['message'];
type Instruction = { program: Address; accounts: Address[]; data: Uint8Array };

export function listInstructions(message: Message): Instruction[] {
  if (!('instructions' in message)) return [];
  const { staticAccounts } = message;
  return message.instructions.map(({ programAddressIndex, accountIndices = [], data = [] }) => ({
    program: staticAccounts[programAddressIndex]!,
    accounts: accountIndices.map((index) => staticAccounts[index]!),
    data: Uint8Array.from(data),
  }));
}

/** The token account that a payment opens for its recipient. */
export const findOpenedAccount = (message: Message): Address | undefined =>
  listInstructions(message).find(({ program }) => program === ASSOCIATED_TOKEN_PROGRAM)
    ?.accounts[1];

type TokenRefusal = NonNullable<LinkFeeEstimate['tokenRefusal']>;

/** By the token programs' own numbers. What a program writes into the log is a stranger's text. */
const REASONS: Record<number, TokenRefusal | undefined> = {
  17: 'frozen',
  36: 'memo-needed',
  37: 'bound',
};
/** The amount is judged where it is typed. */
const INSUFFICIENT_FUNDS = 1;

const tokenPrograms = Object.values(tokenProgramsInfo).map(({ publicKey }) => publicKey);

/** Why a token's rules forbid what was tried, if they do. A lack of coins is another matter. */
export function getTokenRefusal(error: unknown, message: Message): TokenRefusal | undefined {
  const [index, reason] =
    (error as { InstructionError?: [number | bigint, unknown] } | null)?.InstructionError ?? [];
  const program = listInstructions(message)[Number(index ?? -1)]?.program;
  if (!program || !tokenPrograms.includes(program)) return undefined;
  const code = (reason as { Custom?: number | bigint } | undefined)?.Custom;
  if (Number(code) === INSUFFICIENT_FUNDS) return undefined;
  return REASONS[Number(code ?? -1)] ?? 'other';
}

const TRANSFER_CHECKED = 12;

type TransferFee = {
  epoch: number | bigint;
  maximumFee: number | bigint;
  transferFeeBasisPoints: number;
};
type Extension = {
  extension?: string;
  state?: { newerTransferFee?: TransferFee; olderTransferFee?: TransferFee };
};

async function readTransferFee({ rpc }: SolanaConnection, mint: Address) {
  const { value } = await rpc.getAccountInfo(mint, { encoding: 'jsonParsed' }).send();
  const data = value?.data as { parsed?: { info?: { extensions?: Extension[] } } } | undefined;
  const { state } =
    data?.parsed?.info?.extensions?.find(({ extension }) => extension === 'transferFeeConfig') ??
    {};
  if (!state?.newerTransferFee) return undefined;
  const { epoch } = await rpc.getEpochInfo().send();
  const isBegun = BigInt(state.newerTransferFee.epoch) <= BigInt(epoch);
  return isBegun ? state.newerTransferFee : state.olderTransferFee;
}

/** What a token keeps of the amounts that are sent: the recipient gets that much less. */
export async function readKeptAmount(
  connection: SolanaConnection,
  message: Message,
): Promise<bigint> {
  const transfers = listInstructions(message).filter(
    ({ program, data }) =>
      program === tokenProgramsInfo['spl-token-2022'].publicKey && data[0] === TRANSFER_CHECKED,
  );
  const mint = transfers[0]?.accounts[1];
  const fee = mint && (await readTransferFee(connection, address(mint)));
  if (!fee) return 0n;
  const [share, maximum] = [BigInt(fee.transferFeeBasisPoints), BigInt(fee.maximumFee)];
  return transfers.reduce((sum, { data }) => {
    const amount = new DataView(data.buffer).getBigUint64(1, true);
    const kept = (amount * share + 9999n) / 10_000n;
    return sum + (kept > maximum ? maximum : kept);
  }, 0n);
}
