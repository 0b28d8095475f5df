import type { SolanaAccount } from './accounts';

export type Meta = { address: string; isSigner: boolean };
export type Instruction = { program: string; accounts: Meta[]; data: Uint8Array };

/** The accounts as they are in the middle of a transaction. */
export type Draft = {
  get: (address: string) => SolanaAccount;
  epoch: bigint;
};

/** As nodes name what an instruction failed of. */
export class InstructionError extends Error {
  constructor(readonly reason: string | { Custom: number }) {
    super(typeof reason === 'string' ? reason : `custom program error: 0x${reason.Custom}`);
  }
}

export const requireSigner = ({ accounts }: Instruction, address: string): void => {
  if (!accounts.some((meta) => meta.address === address && meta.isSigner))
    throw new InstructionError('MissingRequiredSignature');
};

export function moveLamports(draft: Draft, from: string, to: string, amount: bigint): void {
  const source = draft.get(from);
  if (source.lamports < amount) throw new InstructionError({ Custom: 1 });
  source.lamports -= amount;
  draft.get(to).lamports += amount;
}

export type Parsed = { type: string; info: object };
