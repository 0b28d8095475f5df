import type { MessagesSchema } from '@korvel/messages';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { fromHardenedPathPart, getSerializedPath, validatePath } from '../../utils/paths';
import { BundleMethod } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';
import { CARDANO, DerivationType, getDerivationType } from './addresses';

const Request = Type.Object({
  path: DerivationPath,
  derivationType: DerivationType,
  showOnKorvel: Type.Optional(Type.Boolean()),
  suppressBackupWarning: Type.Optional(Type.Boolean()),
});
type Request = Static<typeof Request>;

type CardanoKey = {
  path: number[];
  serializedPath: string;
  publicKey: string;
  xpub: string;
  displayablePublicKey: string;
  node: MessagesSchema.HDNodeType;
};

export class CardanoGetPublicKey extends BundleMethod<
  Request,
  MessagesSchema.CardanoGetPublicKey,
  CardanoKey
> {
  constructor(message: CoreCallMessage<Request | { bundle: Request[] }>) {
    super(message, (request) => {
      Assert(Request, request);
      return {
        address_n: validatePath(request.path, 3),
        derivation_type: getDerivationType(request.derivationType),
        show_display: request.showOnKorvel ?? false,
      };
    });
    this.confirmMissingBackup = this.requests.some(
      ({ showOnKorvel, suppressBackupWarning }) => showOnKorvel && !suppressBackupWarning,
    );
    requireCoin(this, ...CARDANO);
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('read_xpub', this.requiredFirmwareCoins);
  }
  override get info() {
    const [first, ...others] = this.params;
    if (!first || others.length) return 'Export multiple Cardano public keys';
    const account = fromHardenedPathPart(first.address_n[2] ?? 0) + 1;
    return `Export Cardano public key for account #${account}`;
  }

  protected async runOne(request: MessagesSchema.CardanoGetPublicKey): Promise<CardanoKey> {
    const { typedCall } = this.device.getCommands();
    const { message } = await typedCall('CardanoGetPublicKey', 'CardanoPublicKey', request);
    const { xpub, node } = message;
    return {
      path: request.address_n,
      serializedPath: getSerializedPath(request.address_n),
      publicKey: node.public_key,
      xpub,
      displayablePublicKey: xpub,
      node,
    };
  }

  protected override getProgressResponse({ xpub, node }: CardanoKey) {
    return { xpub, node } satisfies MessagesSchema.CardanoPublicKey;
  }
}
