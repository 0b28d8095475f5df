import { Assert, type Static, Type } from '@korvel/schema-utils';
import { encodeTronContractRawData, TRON_BANDWIDTH_FORMULA_OVERHEAD } from '@korvel/tron';
import { bytesToHex } from '@korvel/utils';
import type { CoreCallMessage } from '../../contract/messages';
import { AbstractMethod } from '../common/AbstractMethod';
import type { Permission } from '../common/permissions';
import { Contract, Hex, Options } from './contract';

const Payload = Type.Object({
  contract: Contract,
  /** A recent block: the transaction is valid on its branch alone. */
  blockHash: Hex,
  blockHeight: Type.Integer({ minimum: 0 }),
  ...Options,
});
type Payload = Static<typeof Payload>;

/** Milliseconds. */
const LIFETIME = 3_600_000;

type Composed = {
  rawDataHex: string;
  ref_block_bytes: string;
  ref_block_hash: string;
  expiration: number;
  timestamp: number;
  /** Points that the transaction will use. */
  bandwidth: number;
};

/** Puts a contract into the form in which it is signed. */
export class TronComposeTransaction extends AbstractMethod<Payload, Payload, Composed> {
  override useDevice = false;

  constructor(message: CoreCallMessage<Payload>) {
    Assert(Payload, message.payload);
    super(message, message.payload);
  }

  get requiredPermissions(): Permission[] {
    return [];
  }
  override get info() {
    return 'Compose Tron transaction';
  }

  async run(): Promise<Composed> {
    const { contract, blockHash, blockHeight, fee_limit, data } = this.params;
    const timestamp = Date.now();
    const fields = {
      ref_block_bytes: blockHeight.toString(16).padStart(16, '0').slice(12, 16),
      ref_block_hash: blockHash.replace(/^0x/i, '').slice(16, 32),
      expiration: timestamp + LIFETIME,
      timestamp,
    };
    const rawData = encodeTronContractRawData(contract, { ...fields, fee_limit, data });
    return {
      rawDataHex: bytesToHex(rawData),
      ...fields,
      bandwidth: rawData.length + TRON_BANDWIDTH_FORMULA_OVERHEAD,
    };
  }
}
