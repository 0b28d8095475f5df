import { resolveAfter } from '@korvel/utils';
import {
  assertIsFullySignedTransaction,
  assertIsTransactionWithinSizeLimit,
  type Blockhash,
  getBase64EncodedWireTransaction,
  getSignatureFromTransaction,
  getSolanaErrorFromTransactionError,
  getTransactionLifetimeConstraintFromCompiledTransactionMessage,
  isSolanaError,
  type Signature,
  SOLANA_ERROR__BLOCK_HEIGHT_EXCEEDED,
  SOLANA_ERROR__JSON_RPC__SERVER_ERROR_SEND_TRANSACTION_PREFLIGHT_FAILURE,
  SOLANA_ERROR__RPC__TRANSPORT_HTTP_ERROR,
  SOLANA_ERROR__RPC_SUBSCRIPTIONS__CHANNEL_CONNECTION_CLOSED,
  SOLANA_ERROR__RPC_SUBSCRIPTIONS__CHANNEL_FAILED_TO_CONNECT,
  SOLANA_ERROR__TRANSACTION_ERROR__ALREADY_PROCESSED,
  SOLANA_ERROR__TRANSACTION_ERROR__BLOCKHASH_NOT_FOUND,
  SolanaError,
  type SolanaErrorCode,
} from '@solana/kit';
import { type SolanaConnection, SolanaConnectionError } from './connection';
import { SOLANA_BLOCKHASH_VALIDITY_MS } from './constants';
import { readSerializedTransaction } from './transactions';

const commitment = 'confirmed';
/** Milliseconds between two looks at what became of a transaction. */
const LOOK_INTERVAL = 1000;
/** Behind one address stand many nodes, some of them late: one word alone doesn't end a payment. */
const EXPIRED_LOOKS = 5;
/** Nothing is confirmed later than this, so a node that knows no end doesn't hold the user up. */
const LONGEST_WAIT = 2 * SOLANA_BLOCKHASH_VALIDITY_MS;
/** How long it is asked for a transaction of which nobody knows whether it has arrived. */
const LOST_WAIT = 3000;

const isPreflightFailure = (error: unknown, reason: SolanaErrorCode): boolean =>
  isSolanaError(error, SOLANA_ERROR__JSON_RPC__SERVER_ERROR_SEND_TRANSACTION_PREFLIGHT_FAILURE) &&
  isSolanaError(error.cause, reason);

const isUnreached = (error: unknown): boolean =>
  error instanceof SolanaConnectionError ||
  isSolanaError(error, SOLANA_ERROR__RPC__TRANSPORT_HTTP_ERROR);

/** Decodes a signed transaction, and refuses one that no node would take. */
export async function preparePushTransaction(hex: string, { rpc }: SolanaConnection) {
  const { transaction, message } = readSerializedTransaction(hex);
  assertIsFullySignedTransaction(transaction);
  assertIsTransactionWithinSizeLimit(transaction);
  const lifetimeConstraint =
    await getTransactionLifetimeConstraintFromCompiledTransactionMessage(message);
  if ('nonce' in lifetimeConstraint)
    throw new Error('Unimplemented: Confirming durable nonce transactions');
  if (lifetimeConstraint.blockhash) return { ...transaction, lifetimeConstraint };
  const { value } = await rpc.getLatestBlockhash({ commitment }).send();
  return { ...transaction, lifetimeConstraint: value };
}

export function getSendErrorMessage(error: unknown): string | undefined {
  if (isSolanaError(error, SOLANA_ERROR__BLOCK_HEIGHT_EXCEEDED))
    return `Please make sure that you submit the transaction within ${SOLANA_BLOCKHASH_VALIDITY_MS / 1000} seconds after signing.`;
  if (
    isUnreached(error) ||
    isSolanaError(error, SOLANA_ERROR__RPC_SUBSCRIPTIONS__CHANNEL_FAILED_TO_CONNECT) ||
    isSolanaError(error, SOLANA_ERROR__RPC_SUBSCRIPTIONS__CHANNEL_CONNECTION_CLOSED)
  )
    return 'Solana backend connection failure. The backend might be inaccessible or the connection is unstable.';
  if (isPreflightFailure(error, SOLANA_ERROR__TRANSACTION_ERROR__BLOCKHASH_NOT_FOUND))
    return 'The transaction has expired because too much time passed between signing and sending. Please try again.';
  if (isSolanaError(error))
    return `Solana error code: ${error.context.__code}. Please try again or contact support.`;
  return undefined;
}

async function readOutcome({ rpc }: SolanaConnection, signature: Signature): Promise<boolean> {
  const { value } = await rpc
    .getSignatureStatuses([signature], { searchTransactionHistory: true })
    .send();
  const [status] = value;
  if (status?.err) throw getSolanaErrorFromTransactionError(status.err);
  return ['confirmed', 'finalized'].includes(status?.confirmationStatus ?? '');
}

/** Looks again and again, also while the node can't be reached: the payment may be on its way. */
async function waitForConfirmation(
  connection: SolanaConnection,
  signature: Signature,
  blockhash: Blockhash,
  /** Why nobody knows whether the transaction has arrived at all. */
  lost: unknown,
): Promise<void> {
  const end = Date.now() + (lost ? LOST_WAIT : LONGEST_WAIT);
  let failure = lost;
  let expiredLooks = 0;
  for (;;) {
    // The phone may sleep at any point, and the network doesn't: only a look that begins late is the last.
    const isLast = Date.now() >= end;
    try {
      const { value: isAlive } = await connection.rpc
        .isBlockhashValid(blockhash, { commitment })
        .send();
      // In this order, or one that was confirmed with the last block would count as expired.
      if (await readOutcome(connection, signature)) return;
      expiredLooks = isAlive ? 0 : expiredLooks + 1;
      failure = lost;
    } catch (error) {
      if (!isUnreached(error)) throw error;
      failure = error;
    }
    if (isLast || expiredLooks >= EXPIRED_LOOKS) break;
    await resolveAfter(LOOK_INTERVAL);
  }
  throw (
    failure ??
    new SolanaError(SOLANA_ERROR__BLOCK_HEIGHT_EXCEEDED, {
      currentBlockHeight: 0n,
      lastValidBlockHeight: 0n,
    })
  );
}

/** Answers why it is unknown whether the node has taken the transaction, if it is. */
async function send(
  connection: SolanaConnection,
  transaction: Awaited<ReturnType<typeof preparePushTransaction>>,
  signature: Signature,
): Promise<unknown> {
  try {
    await connection.rpc
      .sendTransaction(getBase64EncodedWireTransaction(transaction), {
        encoding: 'base64',
        preflightCommitment: commitment,
        skipPreflight: false,
      })
      .send();
    return undefined;
  } catch (error) {
    if (isUnreached(error)) return error;
    // The answer to an earlier try got lost. Once its time is over, a node calls it too old instead.
    const isTaken =
      isPreflightFailure(error, SOLANA_ERROR__TRANSACTION_ERROR__ALREADY_PROCESSED) ||
      (await readOutcome(connection, signature).catch(() => false));
    if (isTaken) return undefined;
    throw error;
  }
}

/** Answers the signature, by which the network knows a transaction, once that is confirmed. */
export async function sendAndConfirmTransaction(
  hex: string,
  connection: SolanaConnection,
): Promise<string> {
  const transaction = await preparePushTransaction(hex, connection);
  const signature = getSignatureFromTransaction(transaction);
  const { blockhash } = transaction.lifetimeConstraint;
  try {
    const lost = await send(connection, transaction, signature);
    await waitForConfirmation(connection, signature, blockhash, lost);
    return signature;
  } catch (error) {
    const message = getSendErrorMessage(error);
    if (!message) throw error;
    // By its code the caller knows that the payment may be on its way all the same.
    const Kind = isUnreached(error) ? SolanaConnectionError : Error;
    throw new Kind(message, { cause: error });
  }
}
