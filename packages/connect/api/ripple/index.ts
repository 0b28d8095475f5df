import type { MessagesSchema } from '@korvel/messages';
import { Assert } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { RippleSignTransaction as Payload, type RippleSignedTx } from '../../contract/schemas';
import { validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import {
  encodePaymentRequestAmount,
  PAYMENT_REQUEST_AMOUNT_BYTES,
} from '../common/paymentRequests';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';

function prepare(payload: Payload): MessagesSchema.RippleSignTx {
  Assert(Payload, payload);
  const { path, transaction, payment_req, chunkify } = payload;
  const { fee, flags, sequence, maxLedgerVersion, payment } = transaction;
  const { amount, destination, destinationTag } = payment;
  return {
    address_n: validatePath(path, 5),
    fee,
    flags,
    sequence,
    last_ledger_sequence: maxLedgerVersion,
    payment: { amount, destination, destination_tag: destinationTag },
    payment_req:
      payment_req && encodePaymentRequestAmount(payment_req, PAYMENT_REQUEST_AMOUNT_BYTES.DEFAULT),
    chunkify: chunkify === true,
  };
}

/** Has the device sign a payment on the XRP Ledger. */
export class RippleSignTransaction extends AbstractMethod<
  Payload,
  MessagesSchema.RippleSignTx,
  RippleSignedTx
> {
  constructor(message: CoreCallMessage<Payload>) {
    super(message, prepare(message.payload));
    requireCoin(this, 'xrp', 'Capability_Ripple');
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('sign', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Sign Ripple transaction';
  }

  async run(): Promise<RippleSignedTx> {
    const { typedCall } = this.device.getCommands();
    const { message } = await typedCall('RippleSignTx', 'RippleSignedTx', this.params);
    return { serializedTx: message.serialized_tx, signature: message.signature };
  }
}
