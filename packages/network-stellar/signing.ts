import { bytesToHex, hexToBytes } from '@korvel/utils';
import { Keypair, StrKey, type Transaction, xdr } from '@stellar/stellar-sdk/base';

/** A transaction in the form that devices read, and the way back with their signature. */
export function prepareSigning(transaction: Transaction) {
  const envelope = transaction.toEnvelope();
  if (envelope.type !== 'envelopeTypeTx') throw new Error('Unsupported envelope type');
  return {
    /** Without its envelope, in hex. */
    body: envelope.v1.tx.toXdr('hex'),
    /** The whole envelope in hex, or nothing when the signature is not of this transaction. */
    addSignature(publicKey: string, signature: string): string | undefined {
      const keypair = Keypair.fromPublicKey(StrKey.encodeEd25519PublicKey(hexToBytes(publicKey)));
      const bytes = hexToBytes(signature);
      if (!keypair.verify(transaction.hash(), bytes)) return undefined;
      const { tx, signatures } = envelope.v1;
      const added = new xdr.DecoratedSignature({ hint: keypair.signatureHint(), signature: bytes });
      const signed = new xdr.TransactionV1Envelope({ tx, signatures: [...signatures, added] });
      return bytesToHex(xdr.TransactionEnvelope.envelopeTypeTx(signed).toXdr());
    },
  };
}
