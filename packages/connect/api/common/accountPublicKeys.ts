import { Assert } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { type GetPublicKey, GetPublicKey as GetPublicKeySchema } from '../../contract/schemas';
import { fromHardenedPathPart, validatePath } from '../../utils/paths';
import { BundleMethod } from './AbstractMethod';
import type { MiscCoin } from './AbstractMiscGetAddress';
import { coinPerms, type Permission } from './permissions';
import { requireCoin } from './requirements';

export type PublicKeyRequest = {
  address_n: number[];
  show_display: boolean;
  chunkify?: boolean;
};

/** Reads public keys of a coin that has one for each account. A subclass makes the one device call. */
export abstract class AccountPublicKeys<Result> extends BundleMethod<
  GetPublicKey,
  PublicKeyRequest,
  Result
> {
  constructor(
    message: CoreCallMessage<GetPublicKey | { bundle: GetPublicKey[] }>,
    private readonly coin: MiscCoin,
  ) {
    super(message, (request) => {
      Assert(GetPublicKeySchema, request);
      return {
        address_n: validatePath(request.path, coin.minimumLevels),
        show_display: request.showOnKorvel === true,
        chunkify: request.chunkify === true,
      };
    });
    requireCoin(this, coin.shortcut, coin.capability);
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('read_xpub', this.requiredFirmwareCoins);
  }

  override get info(): string {
    const [first, ...others] = this.params;
    if (!first || others.length) return `Export multiple ${this.coin.name} public keys`;
    const account = fromHardenedPathPart(first.address_n[2] ?? 0) + 1;
    return `Export ${this.coin.name} public key for account #${account}`;
  }
}
