import type { MessagesSchema } from '@korvel/messages';
import { loadCardanoLibrary } from '@korvel/network-cardano-coin-selection/loader';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';
import {
  AddressParameters,
  addressParametersToProto,
  CARDANO,
  getDerivationType,
  NetworkParameters,
} from './addresses';

const Payload = Type.Object({
  path: DerivationPath,
  /** The message in hex. */
  payload: Type.String({ pattern: '^([0-9a-fA-F]{2})*$' }),
  addressParameters: AddressParameters,
  ...NetworkParameters,
});
type Payload = Static<typeof Payload>;

type Signed = {
  signature: string;
  payload: string;
  pubKey: string;
  headers: {
    protected: { 1: number; address: string };
    unprotected: { hashed: boolean; version: number };
  };
  /** The same in the form in which other programs check it. */
  coseSignature: string;
  coseKey: string;
};

const EDDSA = -8;

/** Signs a text in the name of an address (CIP-8). */
export class CardanoSignMessage extends AbstractMethod<
  Payload,
  MessagesSchema.CardanoSignMessage,
  Signed
> {
  constructor(message: CoreCallMessage<Payload>) {
    const { payload } = message;
    Assert(Payload, payload);
    super(message, {
      address_n: validatePath(payload.path, 5),
      payload: payload.payload,
      address_parameters: addressParametersToProto(payload.addressParameters),
      protocol_magic: payload.protocolMagic,
      network_id: payload.networkId,
      derivation_type: getDerivationType(payload.derivationType),
      hash_payload: false,
    });
    requireCoin(this, ...CARDANO);
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('sign_message', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Sign Cardano message';
  }

  async run(): Promise<Signed> {
    const { payload } = this.params;
    const { typedCall } = this.device.getCommands();
    const answer = await typedCall('CardanoSignMessage', 'CardanoMessageSignature', this.params);
    const { signature, address, pub_key: pubKey } = answer.message;
    const { createCose } = await loadCardanoLibrary();
    return {
      signature,
      payload,
      pubKey,
      headers: {
        protected: { 1: EDDSA, address },
        unprotected: { hashed: false, version: 1 },
      },
      ...createCose(payload, signature, address, pubKey),
    };
  }
}
