import type { LinkUtxo } from '@korvel/blockchain-link-types';
import type { CardanoUtxo } from '@korvel/network-cardano-coin-selection';
import { loadCardanoLibrary } from '@korvel/network-cardano-coin-selection/loader';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { AbstractMethod, type MethodContext } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';
import { CARDANO } from './addresses';
import { getCardanoProtocolParams } from './protocolParams';

const Assets = Type.Array(Type.Object({ unit: Type.String(), quantity: Type.String() }));

const Payload = Type.Object({
  account: Type.Object({
    /** The extended public key. */
    descriptor: Type.String(),
    /** As the backend lists them: an output once for each asset in it. */
    utxo: Type.Unsafe<readonly LinkUtxo[]>(Type.Array(Type.Any())),
  }),
  outputs: Type.Optional(
    Type.Array(
      Type.Object({
        /** What the user has not typed yet is missing. */
        address: Type.Optional(Type.String()),
        amount: Type.Optional(Type.String()),
        assets: Type.Optional(Assets),
        setMax: Type.Optional(Type.Boolean()),
      }),
    ),
  ),
  certificates: Type.Optional(
    Type.Array(
      Type.Object({
        type: Type.Number(),
        pool: Type.Optional(Type.String()),
        dRep: Type.Optional(
          Type.Object({
            type: Type.Number(),
            keyHash: Type.Optional(Type.String()),
            scriptHash: Type.Optional(Type.String()),
          }),
        ),
      }),
    ),
  ),
  withdrawals: Type.Optional(
    Type.Array(Type.Object({ stakeAddress: Type.String(), amount: Type.String() })),
  ),
  changeAddress: Type.Object({ address: Type.String(), path: Type.String() }),
  /** Of the change, so that the device can make the address itself. */
  addressParameters: Type.Object({
    addressType: Type.Number(),
    path: Type.String(),
    stakingPath: Type.String(),
  }),
  /** Lovelace for each byte; by default one level at what the network asks for. */
  feeLevels: Type.Optional(
    Type.Array(Type.Object({ feePerUnit: Type.Optional(Type.String()) }), { minItems: 1 }),
  ),
  /** The last slot in which the transaction is good. */
  ttl: Type.Optional(Type.Number()),
  testnet: Type.Optional(Type.Boolean()),
});
type Payload = Static<typeof Payload>;

/** Each output once, with all that is in it. */
function groupCoins(coins: readonly LinkUtxo[], stakingPath: string): CardanoUtxo[] {
  // A public key doesn't tell which account it is of, so the backend writes "i'" there.
  const account = stakingPath.split('/').slice(0, 4);
  const outputs = new Map<string, CardanoUtxo>();
  for (const { txid, vout, address, path, amount, cardanoSpecific } of coins) {
    const key = `${txid}:${vout}`;
    const output = outputs.get(key) ?? {
      address,
      path: [...account, ...path.split('/').slice(4)].join('/'),
      txHash: txid,
      outputIndex: vout,
      amount: [],
    };
    output.amount.push({ unit: cardanoSpecific?.unit ?? 'lovelace', quantity: amount });
    outputs.set(key, output);
  }
  return [...outputs.values()];
}

async function compose(payload: Payload, context: MethodContext) {
  const { account, outputs = [], certificates = [], withdrawals = [], changeAddress } = payload;
  const { addressParameters, ttl, testnet = false, feeLevels = [{}] } = payload;
  const library = await loadCardanoLibrary();
  const { coinSelection, korvelUtils, asCoinSelectionError, DEFAULT_PROTOCOL_PARAMS } = library;
  const protocolParams = await getCardanoProtocolParams({
    testnet,
    postMessage: context.sendCoreMessage,
    defaults: DEFAULT_PROTOCOL_PARAMS,
  });
  const request = {
    utxos: groupCoins(account.utxo, addressParameters.stakingPath),
    outputs: outputs.map((output) => ({ ...output, assets: output.assets ?? [] })),
    certificates: certificates as Parameters<typeof coinSelection>[0]['certificates'],
    withdrawals,
    changeAddress: changeAddress.address,
    accountPubKey: account.descriptor,
    ttl,
  };
  return feeLevels.map(({ feePerUnit = protocolParams.minFeeA }) => {
    try {
      const feeParams = { a: feePerUnit };
      const result = coinSelection(request, { protocolParams, feeParams });
      if (result.type === 'nonfinal') return { ...result, feePerByte: feePerUnit };
      const { tx, inputs, outputs: all, ...costs } = result;
      return {
        ...costs,
        feePerByte: feePerUnit,
        bytes: tx.size,
        inputs: korvelUtils.transformToKorvelInputs(inputs),
        outputs: korvelUtils.transformToKorvelOutputs(all, addressParameters),
        unsignedTx: { body: tx.body, hash: tx.hash },
      };
    } catch (error) {
      const code = asCoinSelectionError(error)?.code ?? (error as Error).message;
      return { type: 'error' as const, error: code };
    }
  });
}
type Composed = Awaited<ReturnType<typeof compose>>;

/** Tells what a payment would cost at each fee level, and how it would be made. */
export class CardanoComposeTransaction extends AbstractMethod<Payload, Payload, Composed> {
  override useDevice = false;

  constructor(message: CoreCallMessage<Payload>) {
    const { payload } = message;
    Assert(Payload, payload);
    super(message, payload);
    requireCoin(this, ...CARDANO);
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('read_account_info', this.requiredFirmwareCoins);
  }
  override get useUi() {
    return false;
  }
  override get info() {
    return 'Compose Cardano transaction';
  }

  run(context: MethodContext): Promise<Composed> {
    return compose(this.params, context);
  }
}
