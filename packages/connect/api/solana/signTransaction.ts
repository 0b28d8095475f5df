import { MessagesSchema } from '@korvel/messages';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import { loadSolanaLibrary } from '@korvel/solana/loader';
import { bytesToHex } from '@korvel/utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import { getDefinitionsVersion } from '../common/ethereumDefinitions';
import {
  encodePaymentRequestAmount,
  PAYMENT_REQUEST_AMOUNT_BYTES,
} from '../common/paymentRequests';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';
import { getSolanaTokenDefinition } from './tokenDefinition';

const TokenAccountInfo = Type.Object({
  baseAddress: Type.String(),
  tokenProgram: Type.String(),
  tokenMint: Type.String(),
  tokenAccount: Type.String(),
  symbol: Type.Optional(Type.String()),
});

const Payload = Type.Object({
  path: DerivationPath,
  /** The message to sign, or with `serialize` the whole transaction, in hex. */
  serializedTx: Type.String({ pattern: '^([0-9a-fA-F]{2})+$' }),
  additionalInfo: Type.Optional(
    Type.Object({ tokenAccountsInfos: Type.Optional(Type.Array(TokenAccountInfo)) }),
  ),
  payment_req: Type.Optional(MessagesSchema.PaymentRequest),
  chunkify: Type.Optional(Type.Boolean()),
  serialize: Type.Optional(Type.Boolean()),
});
type Payload = Static<typeof Payload>;

type Params = { proto: MessagesSchema.SolanaSignTx; serialize: boolean };

const VERSION_1 = '81';

function prepare(payload: Payload): Params {
  Assert(Payload, payload);
  const { path, serializedTx, additionalInfo, payment_req, chunkify, serialize } = payload;
  const { DEFAULT } = PAYMENT_REQUEST_AMOUNT_BYTES;
  return {
    proto: {
      address_n: validatePath(path, 2),
      serialized_tx: serializedTx,
      additional_info: additionalInfo && {
        token_accounts_infos: (additionalInfo.tokenAccountsInfos ?? []).map((account) => ({
          base_address: account.baseAddress,
          token_program: account.tokenProgram,
          token_mint: account.tokenMint,
          token_account: account.tokenAccount,
        })),
      },
      payment_req: payment_req && encodePaymentRequestAmount(payment_req, DEFAULT),
      chunkify: chunkify === true,
    },
    serialize: serialize === true,
  };
}

/** Has the device sign a transaction. */
export class SolanaSignTransaction extends AbstractMethod<
  Payload,
  Params,
  { signature: string; serializedTx?: string }
> {
  constructor(message: CoreCallMessage<Payload>) {
    super(message, prepare(message.payload));
    requireCoin(this, 'sol', 'Capability_Solana');
    if (this.params.proto.serialized_tx.slice(0, 2).toLowerCase() === VERSION_1)
      this.requiredFirmwareCapabilities = ['solanaV1Transaction'];
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('sign', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Sign Solana transaction';
  }

  /** The device has room for the name of one token. */
  async setTokenDefinition(): Promise<void> {
    const { additional_info: info } = this.params.proto;
    const [account] = info?.token_accounts_infos ?? [];
    if (!info || !account) return;
    const version = getDefinitionsVersion(this.device);
    const definition = await getSolanaTokenDefinition({ mintAddress: account.token_mint, version });
    if (definition) info.encoded_token = bytesToHex(definition);
  }

  async run() {
    await this.setTokenDefinition();
    const { proto, serialize } = this.params;
    const { typedCall } = this.device.getCommands();
    const sign = async (request: MessagesSchema.SolanaSignTx) =>
      (await typedCall('SolanaSignTx', 'SolanaTxSignature', request)).message.signature;
    if (!serialize) return { signature: await sign(proto) };

    const { createTransactionShimFromHex } = await loadSolanaLibrary();
    const shim = createTransactionShimFromHex(proto.serialized_tx);
    const { address_n } = proto;
    const { message } = await typedCall('SolanaGetAddress', 'SolanaAddress', {
      address_n,
      show_display: false,
      chunkify: false,
    });
    const signature = await sign({ ...proto, serialized_tx: shim.serializeMessage() });
    shim.addSignature(message.address, signature);
    return { signature, serializedTx: shim.serialize() };
  }
}
