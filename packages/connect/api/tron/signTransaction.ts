import { MessagesSchema } from '@korvel/messages';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import {
  encodeBroadcastTransaction,
  encodeTronContractRawData,
  type TronContractType,
} from '@korvel/tron';
import { bytesToHex } from '@korvel/utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import {
  encodePaymentRequestAmount,
  PAYMENT_REQUEST_AMOUNT_BYTES,
} from '../common/paymentRequests';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';
import { signedOther } from '../common/signedOther';
import { Amount, Contract, Hex, Options } from './contract';

const Payload = Type.Object({
  path: DerivationPath,
  ref_block_bytes: Hex,
  ref_block_hash: Hex,
  expiration: Amount,
  timestamp: Amount,
  /** The protocol has a list here, and no node takes more than one. */
  contract: Type.Array(Contract, { minItems: 1, maxItems: 1 }),
  ...Options,
  payment_req: Type.Optional(MessagesSchema.PaymentRequest),
  chunkify: Type.Optional(Type.Boolean()),
});
type Payload = Static<typeof Payload>;

const FIELDS = {
  TransferContract: 'transfer_contract',
  TriggerSmartContract: 'trigger_smart_contract',
  FreezeBalanceV2Contract: 'freeze_balance_v2_contract',
  UnfreezeBalanceV2Contract: 'unfreeze_balance_v2_contract',
  WithdrawExpireUnfreezeContract: 'withdraw_expire_unfreeze_contract',
  WithdrawBalanceContract: 'withdraw_balance_contract',
  VoteWitnessContract: 'vote_witness_contract',
} satisfies Record<TronContractType, keyof MessagesSchema.TronSignTx>;

const bare = (hex: string) => hex.replace(/^0x/i, '').toLowerCase();

type Params = { proto: MessagesSchema.TronSignTx; rawDataHex: string };

function prepare(payload: Payload): Params {
  Assert(Payload, payload);
  const { path, payment_req, chunkify, data, fee_limit, expiration, timestamp } = payload;
  const contract = payload.contract[0] as Contract;
  const { value } = contract.parameter;
  const fields = {
    ref_block_bytes: bare(payload.ref_block_bytes),
    ref_block_hash: bare(payload.ref_block_hash),
    expiration,
    timestamp,
    fee_limit,
    data: data && bare(data),
  };
  const { DEFAULT } = PAYMENT_REQUEST_AMOUNT_BYTES;
  return {
    proto: {
      address_n: validatePath(path, 2),
      ...fields,
      [FIELDS[contract.type]]: 'data' in value ? { ...value, data: bare(value.data) } : value,
      payment_req: payment_req && encodePaymentRequestAmount(payment_req, DEFAULT),
      chunkify: chunkify === true,
    },
    rawDataHex: bytesToHex(encodeTronContractRawData(contract, fields)),
  };
}

/** Has the device sign one contract. */
export class TronSignTransaction extends AbstractMethod<
  Payload,
  Params,
  { serializedTx: string; rawDataHex: string }
> {
  constructor(message: CoreCallMessage<Payload>) {
    super(message, prepare(message.payload));
    requireCoin(this, 'trx', 'Capability_Tron');
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('sign', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Sign Tron transaction';
  }

  async run() {
    const { proto, rawDataHex } = this.params;
    const { typedCall } = this.device.getCommands();
    const { message } = await typedCall('TronSignTx', 'TronSignedTx', proto);
    if (message.raw_data !== rawDataHex) throw signedOther('contract');
    return { serializedTx: encodeBroadcastTransaction(rawDataHex, message.signature), rawDataHex };
  }
}
