import { MessagesSchema } from '@korvel/messages';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import { bytesToUtf8, hexToBytes } from '@korvel/utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { TypedError } from '../../errors';
import { HD_HARDENED_PATH_PART, validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';

const Account = Type.Object({
  path: DerivationPath,
  networkType: Type.Optional(MessagesSchema.EnumMoneroNetworkType),
});
type Account = Static<typeof Account>;

const AddressRequest = Type.Object({
  ...Account.properties,
  showOnKorvel: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
});
type AddressRequest = Static<typeof AddressRequest>;

function validateMoneroPath(path: DerivationPath): number[] {
  const address_n = validatePath(path, 3);
  if (address_n.some((level) => level < HD_HARDENED_PATH_PART))
    throw TypedError(
      'Method_InvalidParameter',
      "Monero requires all path components to be hardened. Use m/44'/128'/0' format.",
    );
  return address_n;
}

const toProto = ({ path, networkType }: Account): MessagesSchema.MoneroGetWatchKey => ({
  address_n: validateMoneroPath(path),
  network_type: networkType ?? MessagesSchema.MoneroNetworkType.MAINNET,
});

// The device sends the text as bytes.
const readAddress = ({ address }: { address: string }) => bytesToUtf8(hexToBytes(address));

export class MoneroGetAddress extends AbstractMethod<
  AddressRequest,
  MessagesSchema.MoneroGetAddress,
  { address: string }
> {
  constructor(message: CoreCallMessage<AddressRequest>) {
    const { payload } = message;
    Assert(AddressRequest, payload);
    const { showOnKorvel = true, chunkify } = payload;
    super(message, { ...toProto(payload), show_display: showOnKorvel, chunkify });
    requireCoin(this, 'xmr', 'Capability_Monero');
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('read_address', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Export Monero address';
  }

  async run() {
    const { typedCall } = this.device.getCommands();
    const { message } = await typedCall('MoneroGetAddress', 'MoneroAddress', this.params);
    return { address: readAddress(message) };
  }
}

/** What another program needs to see an account's money, and not to spend it. */
export class MoneroGetWatchKeyMethod extends AbstractMethod<
  Account,
  MessagesSchema.MoneroGetWatchKey,
  MessagesSchema.MoneroWatchKey
> {
  constructor(message: CoreCallMessage<Account>) {
    Assert(Account, message.payload);
    super(message, toProto(message.payload));
    requireCoin(this, 'xmr', 'Capability_Monero');
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('read_xpub', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Export Monero watch-only credentials';
  }

  async run() {
    const { typedCall } = this.device.getCommands();
    const { message } = await typedCall('MoneroGetWatchKey', 'MoneroWatchKey', this.params);
    return { watch_key: message.watch_key, address: readAddress(message) };
  }
}

/** The devices' protocol has no messages for these yet, and says so before anybody is asked anything. */
const createMissingMethod = (info: string) =>
  class extends AbstractMethod<Account, undefined, never> {
    override useDevice = false;

    constructor(message: CoreCallMessage<Account>) {
      super(message, undefined);
      validateMoneroPath(message.payload.path);
      requireCoin(this, 'xmr', 'Capability_Monero');
    }

    get requiredPermissions(): Permission[] {
      return coinPerms('sign', this.requiredFirmwareCoins);
    }
    override get info() {
      return info;
    }

    async run(): Promise<never> {
      throw TypedError('Method_Unsupported', 'Korvel devices do not sign Monero transactions yet');
    }
  };

export const MoneroKeyImageSyncMethod = createMissingMethod('Sync Monero key images');
export const MoneroSignTransactionMethod = createMissingMethod('Sign Monero transaction');
