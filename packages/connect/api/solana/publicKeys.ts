import type { MessagesSchema } from '@korvel/messages';
import { hexToBytes } from '@korvel/utils';
import { base58 } from '@scure/base';
import type { CoreCallMessage } from '../../contract/messages';
import type { GetPublicKey } from '../../contract/schemas';
import { getSerializedPath } from '../../utils/paths';
import { AccountPublicKeys, type PublicKeyRequest } from '../common/accountPublicKeys';

type SolanaKey = {
  path: number[];
  serializedPath: string;
  publicKey: string;
  publicKeyBase58: string;
  displayablePublicKey: string;
};

export class SolanaGetPublicKey extends AccountPublicKeys<SolanaKey> {
  constructor(message: CoreCallMessage<GetPublicKey | { bundle: GetPublicKey[] }>) {
    super(message, {
      name: 'Solana',
      shortcut: 'sol',
      capability: 'Capability_Solana',
      minimumLevels: 2,
    });
    this.confirmMissingBackup = true;
  }

  protected async runOne({ address_n, show_display }: PublicKeyRequest): Promise<SolanaKey> {
    const { typedCall } = this.device.getCommands();
    const request = { address_n, show_display };
    const { message } = await typedCall('SolanaGetPublicKey', 'SolanaPublicKey', request);
    const { public_key: publicKey } = message;
    const publicKeyBase58 = base58.encode(hexToBytes(publicKey));
    return {
      path: address_n,
      serializedPath: getSerializedPath(address_n),
      publicKey,
      publicKeyBase58,
      displayablePublicKey: publicKeyBase58,
    };
  }

  protected override getProgressResponse({ publicKey }: SolanaKey): MessagesSchema.SolanaPublicKey {
    return { public_key: publicKey };
  }
}
