import type { MessagesSchema } from '@korvel/messages';
import type { CoreCallMessage } from '../../contract/messages';
import type { GetPublicKey, PublicKey } from '../../contract/schemas';
import { getSerializedPath } from '../../utils/paths';
import { AccountPublicKeys, type PublicKeyRequest } from '../common/accountPublicKeys';

export class TezosGetPublicKey extends AccountPublicKeys<PublicKey> {
  constructor(message: CoreCallMessage<GetPublicKey | { bundle: GetPublicKey[] }>) {
    super(message, {
      name: 'Tezos',
      shortcut: 'xtz',
      capability: 'Capability_Tezos',
      minimumLevels: 3,
    });
  }

  protected async runOne(request: PublicKeyRequest): Promise<PublicKey> {
    const { typedCall } = this.device.getCommands();
    const { message } = await typedCall('TezosGetPublicKey', 'TezosPublicKey', request);
    const { public_key: publicKey } = message;
    return {
      path: request.address_n,
      serializedPath: getSerializedPath(request.address_n),
      publicKey,
      displayablePublicKey: publicKey,
    };
  }

  protected override getProgressResponse({ publicKey }: PublicKey): MessagesSchema.TezosPublicKey {
    return { public_key: publicKey };
  }
}
