import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { SolanaTokenAccountInfo } from '@korvel/solana';
import { SYSTEM_PROGRAM_PUBLIC_KEY, tokenProgramNames } from '@korvel/solana/constants';
import { loadSolanaLibrary } from '@korvel/solana/loader';
import type { CoreCallMessage } from '../../contract/messages';
import { TypedError } from '../../errors';
import { AbstractMethod } from '../common/AbstractMethod';

const TokenAccounts = Type.Array(Type.Object({ publicKey: Type.String(), balance: Type.String() }));
const Payload = Type.Object({
  fromAddress: Type.String(),
  toAddress: Type.String(),
  /** Whole SOL, or whole tokens. */
  amount: Type.String(),
  tokenTransfer: Type.Optional(
    Type.Object({
      mint: Type.String(),
      program: Type.Union(tokenProgramNames.map((name) => Type.Literal(name))),
      decimals: Type.Number(),
      /** Those of the sender. */
      accounts: TokenAccounts,
      /** The program that owns the recipient's account; null when nothing is there yet. */
      recipientAccountOwner: Type.Optional(Type.Union([Type.String(), Type.Null()])),
      recipientTokenAccounts: Type.Optional(TokenAccounts),
    }),
  ),
  blockHash: Type.String(),
  lastValidBlockHeight: Type.Number(),
  memo: Type.Optional(Type.String()),
  priorityFees: Type.Optional(
    Type.Object({ computeUnitPrice: Type.String(), computeUnitLimit: Type.String() }),
  ),
  /** A whole transaction that somebody else has composed. */
  serializedTx: Type.Optional(Type.String()),
});
type Payload = Static<typeof Payload>;

type Composed = {
  serializedTx: string;
  additionalInfo?: { tokenAccountInfo?: SolanaTokenAccountInfo };
};

/** Writes an unsigned payment. It asks neither device nor backend. */
export class SolanaComposeTransaction extends AbstractMethod<Payload, Payload, Composed> {
  constructor(message: CoreCallMessage<Payload>) {
    const { payload } = message;
    Assert(Payload, payload);
    super(message, payload);
    this.useDevice = false;
    this.useDeviceState = false;
  }

  get requiredPermissions() {
    return [];
  }
  override get useUi() {
    return false;
  }
  override get info() {
    return 'Compose Solana transaction';
  }

  async run(): Promise<Composed> {
    const { tokenTransfer, blockHash: blockhash, serializedTx, ...payment } = this.params;
    if (serializedTx) return { serializedTx };
    const library = await loadSolanaLibrary();
    const { buildTransferTransaction, buildTokenTransferTransaction } = library;
    try {
      if (!tokenTransfer)
        return { serializedTx: buildTransferTransaction({ ...payment, blockhash }).serialize() };
      const { recipientAccountOwner, recipientTokenAccounts = [], ...token } = tokenTransfer;
      // The one account that is the recipient's beyond doubt: any other would be the backend's word alone.
      const proved = await library.getAssociatedTokenAccountAddress(
        payment.toAddress,
        token.mint,
        token.program,
      );
      const isOpen = recipientTokenAccounts.some(({ publicKey }) => publicKey === proved);
      const { transaction, tokenAccountInfo } = await buildTokenTransferTransaction({
        ...payment,
        ...token,
        blockhash,
        // Where nothing is yet, a wallet can be.
        recipientAccountOwner: recipientAccountOwner ?? SYSTEM_PROGRAM_PUBLIC_KEY,
        recipientTokenAccount: isOpen ? proved : undefined,
      });
      return { serializedTx: transaction.serialize(), additionalInfo: { tokenAccountInfo } };
    } catch (error) {
      throw TypedError('Method_InvalidParameter', (error as Error).message);
    }
  }
}
