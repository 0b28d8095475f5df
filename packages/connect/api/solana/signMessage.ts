import { Assert, type Static, Type } from '@korvel/schema-utils';
import { bytesToHex } from '@korvel/utils';
import { base58 } from '@scure/base';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { TypedError } from '../../errors';
import { validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';

const Payload = Type.Object({
  path: DerivationPath,
  message: Type.String(),
  signers: Type.Optional(Type.Array(Type.String())),
  chunkify: Type.Optional(Type.Boolean()),
});
type Payload = Static<typeof Payload>;

type Params = { address_n: number[]; message: string; signers: string[]; chunkify?: boolean };

function decodeSigner(address: string): string {
  try {
    return bytesToHex(base58.decode(address));
  } catch {
    throw TypedError('Method_InvalidParameter', 'A signer is no Solana address');
  }
}

/** Signs a text that is no transaction. */
export class SolanaSignMessage extends AbstractMethod<
  Payload,
  Params,
  { signature: string; signedData?: string }
> {
  constructor(call: CoreCallMessage<Payload>) {
    const { payload } = call;
    Assert(Payload, payload);
    const { path, message, signers = [], chunkify } = payload;
    const address_n = validatePath(path, 2);
    super(call, { address_n, message, signers: signers.map(decodeSigner), chunkify });
    requireCoin(this, 'sol', 'Capability_Solana');
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('sign_message', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Sign Solana message';
  }

  async run() {
    const { address_n, message, signers, chunkify } = this.params;
    const { typedCall } = this.device.getCommands();
    const readOwnKey = async () => {
      const request = { address_n, show_display: false };
      const answer = await typedCall('SolanaGetPublicKey', 'SolanaPublicKey', request);
      return answer.message.public_key;
    };
    const content = { message, signers: signers.length ? signers : [await readOwnKey()] };
    const request = { address_n, message: content, chunkify };
    const answer = await typedCall('SolanaSignMessage', 'SolanaMessageSignature', request);
    const { signature, signed_data } = answer.message;
    return { signature, ...(signed_data && { signedData: signed_data }) };
  }
}
