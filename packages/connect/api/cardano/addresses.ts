import { MessagesSchema } from '@korvel/messages';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { validatePath } from '../../utils/paths';
import { BundleMethod } from '../common/AbstractMethod';
import { readAddress } from '../common/addresses';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';

export const CARDANO = ['ada', 'Capability_Cardano'] as const;

const { ICARUS_KORVEL } = MessagesSchema.CardanoDerivationType;

/** How the recovery words become the first key. */
export const DerivationType = Type.Optional(MessagesSchema.EnumCardanoDerivationType);
export const getDerivationType = (type: Static<typeof DerivationType> = ICARUS_KORVEL) => type;

/** A path that may be missing. */
export const readPath = (path: DerivationPath | undefined, minimumLevels: number) =>
  path === undefined ? undefined : validatePath(path, minimumLevels);

/** Callers and devices may write a member of an enum by its name. */
export const getNumber = (
  members: Record<string, string | number>,
  member: string | number,
): number => (typeof member === 'number' ? member : Number(members[member]));

/** What an address is made of: keys of the device, or hashes of somebody else's keys and scripts. */
export const AddressParameters = Type.Object({
  addressType: MessagesSchema.EnumCardanoAddressType,
  path: Type.Optional(DerivationPath),
  stakingPath: Type.Optional(DerivationPath),
  stakingKeyHash: Type.Optional(Type.String()),
  paymentScriptHash: Type.Optional(Type.String()),
  stakingScriptHash: Type.Optional(Type.String()),
  certificatePointer: Type.Optional(
    Type.Object({
      blockIndex: Type.Number(),
      txIndex: Type.Number(),
      certificateIndex: Type.Number(),
    }),
  ),
});
export type AddressParameters = Static<typeof AddressParameters>;

export function addressParametersToProto(
  parameters: AddressParameters,
): MessagesSchema.CardanoAddressParametersType {
  const { path, stakingPath, certificatePointer: pointer } = parameters;
  return {
    address_type: parameters.addressType,
    address_n: readPath(path, 5),
    address_n_staking: readPath(stakingPath, 5),
    staking_key_hash: parameters.stakingKeyHash,
    script_payment_hash: parameters.paymentScriptHash,
    script_staking_hash: parameters.stakingScriptHash,
    certificate_pointer: pointer && {
      block_index: pointer.blockIndex,
      tx_index: pointer.txIndex,
      certificate_index: pointer.certificateIndex,
    },
  };
}

export const NetworkParameters = {
  protocolMagic: Type.Number(),
  networkId: Type.Number(),
  derivationType: DerivationType,
};

const Request = Type.Object({
  addressParameters: AddressParameters,
  ...NetworkParameters,
  /** What the caller expects. */
  address: Type.Optional(Type.String()),
  showOnKorvel: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
});
type Request = Static<typeof Request>;

type Params = { proto: MessagesSchema.CardanoGetAddress; expected?: string };

export class CardanoGetAddress extends BundleMethod<
  Request,
  Params,
  MessagesSchema.CardanoAddress
> {
  constructor(message: CoreCallMessage<Request | { bundle: Request[] }>) {
    super(message, (request) => {
      Assert(Request, request);
      return {
        expected: request.address,
        proto: {
          address_parameters: addressParametersToProto(request.addressParameters),
          protocol_magic: request.protocolMagic,
          network_id: request.networkId,
          derivation_type: getDerivationType(request.derivationType),
          show_display: request.showOnKorvel ?? true,
          chunkify: request.chunkify,
        },
      };
    });
    requireCoin(this, ...CARDANO);
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('read_address', this.requiredFirmwareCoins);
  }
  override get info() {
    return this.params.length > 1 ? 'Export multiple Cardano addresses' : 'Export Cardano address';
  }

  protected runOne({ proto, expected }: Params): Promise<MessagesSchema.CardanoAddress> {
    const { typedCall } = this.device.getCommands();
    const ask = async (show_display: boolean) =>
      (await typedCall('CardanoGetAddress', 'CardanoAddress', { ...proto, show_display })).message;
    return readAddress(ask, { isShown: proto.show_display, expected });
  }
}
