import { loadStellarLibrary } from '@korvel/network-stellar/loader';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { TypedError } from '../../errors';
import { validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';

const Payload = Type.Object({
  path: DerivationPath,
  /** The transaction's envelope, in base64 or in hex. */
  xdrBase64: Type.Optional(Type.String()),
  transaction: Type.Optional(Type.String({ pattern: '^([0-9a-fA-F]{2})+$' })),
  testnet: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
});
type Payload = Static<typeof Payload>;

type Params = Omit<Payload, 'path'> & { address_n: number[] };

type Signed = {
  publicKey: string;
  signature: string;
  /** The envelope with the signature, in hex. */
  serializedTx: string;
};

/** Has the device sign a transaction as it stands. */
export class StellarSignTransaction extends AbstractMethod<Payload, Params, Signed> {
  constructor(message: CoreCallMessage<Payload>) {
    const { payload } = message;
    Assert(Payload, payload);
    const { path, xdrBase64, transaction, testnet, chunkify } = payload;
    if (!xdrBase64 === !transaction)
      throw TypedError(
        'Method_InvalidParameter',
        'Either "transaction" or "xdrBase64" has to be given',
      );
    const address_n = validatePath(path, 3);
    super(message, { address_n, xdrBase64, transaction, testnet, chunkify });
    requireCoin(this, 'xlm', 'Capability_Stellar');
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('sign', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Sign Stellar transaction';
  }

  async run(): Promise<Signed> {
    const { address_n, xdrBase64 = '', transaction, testnet = false, chunkify } = this.params;
    const library = await loadStellarLibrary();
    const prepare = () => {
      try {
        return library.prepareSigning(
          transaction
            ? library.parseTransactionFromHex(transaction, testnet)
            : library.parseTransactionFromXDR(xdrBase64, testnet),
        );
      } catch (error) {
        throw TypedError('Method_InvalidParameter', (error as Error).message);
      }
    };
    const unsigned = prepare();
    const { typedCall } = this.device.getCommands();
    const { message } = await typedCall('StellarSignTx', 'StellarSignedTx', {
      address_n,
      network_passphrase: library.getPassphrase(testnet),
      transaction: unsigned.body,
      chunkify,
    });
    const { public_key: publicKey, signature } = message;
    const serializedTx = unsigned.addSignature(publicKey, signature);
    // Anybody else's signature would send the user away with a payment that no server takes.
    if (!serializedTx)
      throw TypedError('Runtime', 'The device has signed something else than it was given');
    return { publicKey, signature, serializedTx };
  }
}
