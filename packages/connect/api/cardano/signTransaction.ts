import { MessagesSchema } from '@korvel/messages';
import { loadCardanoLibrary } from '@korvel/network-cardano-coin-selection/loader';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { TypedError } from '../../errors';
import { validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';
import { CARDANO, getDerivationType, getNumber, NetworkParameters, readPath } from './addresses';
import {
  assetGroupsToProto,
  CardanoAssetGroup,
  CertificateParam,
  gatherWitnessPaths,
  InputWithPathParam,
  OutputParam,
  outputToProto,
  transformCertificate,
  transformCollateralInput,
  transformInput,
  transformReferenceInput,
} from './parts';

const { CardanoTxSigningMode, CardanoCertificateType, CardanoTxWitnessType } = MessagesSchema;

const Payload = Type.Object({
  inputs: Type.Array(InputWithPathParam),
  outputs: Type.Array(OutputParam),
  fee: Type.String(),
  ...NetworkParameters,
  signingMode: Type.Optional(MessagesSchema.EnumCardanoTxSigningMode),
  ttl: Type.Optional(Type.Union([Type.String(), Type.Number()])),
  validityIntervalStart: Type.Optional(Type.String()),
  certificates: Type.Optional(Type.Array(CertificateParam)),
  withdrawals: Type.Optional(
    Type.Array(
      Type.Object({
        path: Type.Optional(DerivationPath),
        amount: Type.String(),
        keyHash: Type.Optional(Type.String()),
        scriptHash: Type.Optional(Type.String()),
      }),
    ),
  ),
  auxiliaryData: Type.Optional(Type.Object({ hash: Type.String() })),
  mint: Type.Optional(Type.Array(CardanoAssetGroup)),
  scriptDataHash: Type.Optional(Type.String()),
  collateralInputs: Type.Optional(Type.Array(InputWithPathParam)),
  collateralReturn: Type.Optional(OutputParam),
  totalCollateral: Type.Optional(Type.String()),
  referenceInputs: Type.Optional(Type.Array(MessagesSchema.CardanoTxInput)),
  requiredSigners: Type.Optional(
    Type.Array(
      Type.Object({
        keyPath: Type.Optional(DerivationPath),
        keyHash: Type.Optional(Type.String()),
      }),
    ),
  ),
  /** More keys that have to sign. */
  additionalWitnessRequests: Type.Optional(Type.Array(DerivationPath)),
  includeNetworkId: Type.Optional(Type.Boolean()),
  tagCborSets: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
  /** The transaction that is signed: with it, the answer is ready to be sent. */
  unsignedTx: Type.Optional(Type.Object({ body: Type.String(), hash: Type.String() })),
  testnet: Type.Optional(Type.Boolean()),
});
type Payload = Static<typeof Payload>;

type Witness = { type: number; pubKey: string; signature: string; chainCode?: string };
type Signed = { hash: string; witnesses: Witness[]; serializedTx?: string };

const CONWAY_CERTIFICATES: number[] = [
  CardanoCertificateType.STAKE_REGISTRATION_CONWAY,
  CardanoCertificateType.STAKE_DEREGISTRATION_CONWAY,
  CardanoCertificateType.VOTE_DELEGATION,
];

/** The parts of the transaction in the device's words. */
function readParts(payload: Payload) {
  const { collateralReturn } = payload;
  return {
    inputs: payload.inputs.map(transformInput),
    outputs: payload.outputs.map(outputToProto),
    certificates: (payload.certificates ?? []).map(transformCertificate),
    withdrawals: (payload.withdrawals ?? []).map(({ path, amount, keyHash, scriptHash }) => ({
      path: readPath(path, 5),
      amount,
      key_hash: keyHash,
      script_hash: scriptHash,
    })),
    mint: assetGroupsToProto(payload.mint ?? []),
    collateralInputs: (payload.collateralInputs ?? []).map(transformCollateralInput),
    requiredSigners: (payload.requiredSigners ?? []).map(({ keyPath, keyHash }) => ({
      key_path: readPath(keyPath, 3),
      key_hash: keyHash,
    })),
    collateralReturn: collateralReturn && outputToProto(collateralReturn),
    referenceInputs: (payload.referenceInputs ?? []).map(transformReferenceInput),
  };
}
type Parts = ReturnType<typeof readParts>;

/** In the order in which the device wants them. */
const listItems = (parts: Parts): MessagesSchema.CardanoTxItem[] => [
  ...parts.inputs.map(({ input }) => ({ input })),
  ...parts.outputs.map((output) => ({ output })),
  ...parts.certificates.map(({ certificate }) => ({ certificate })),
  ...parts.withdrawals.map((withdrawal) => ({ withdrawal })),
  ...parts.mint.map((mint) => ({ mint })),
  ...parts.collateralInputs.map(({ collateralInput }) => ({ collateral_input: collateralInput })),
  ...parts.requiredSigners.map((required_signer) => ({ required_signer })),
  ...(parts.collateralReturn ? [{ collateral_return: parts.collateralReturn }] : []),
  ...parts.referenceInputs.map((reference_input) => ({ reference_input })),
];

const getSigningMode = ({ signingMode = CardanoTxSigningMode.ORDINARY_TRANSACTION }: Payload) =>
  signingMode;

const findWitnessPaths = (payload: Payload, parts: Parts): number[][] =>
  gatherWitnessPaths(
    parts.inputs,
    parts.certificates,
    parts.withdrawals,
    parts.collateralInputs,
    parts.requiredSigners,
    (payload.additionalWitnessRequests ?? []).map((path) => validatePath(path, 3)),
    getSigningMode(payload),
  );

/** Announces the transaction: what it is as a whole, and how many parts will follow. */
const announce = (
  payload: Payload,
  parts: Parts,
  witnessPaths: readonly number[][],
): MessagesSchema.CardanoSignTx => ({
  signing_mode: getSigningMode(payload),
  protocol_magic: payload.protocolMagic,
  network_id: payload.networkId,
  derivation_type: getDerivationType(payload.derivationType),
  fee: payload.fee,
  ttl: payload.ttl?.toString(),
  validity_interval_start: payload.validityIntervalStart,
  auxiliary_data: payload.auxiliaryData,
  script_data_hash: payload.scriptDataHash,
  total_collateral: payload.totalCollateral,
  include_network_id: payload.includeNetworkId,
  tag_cbor_sets: payload.tagCborSets,
  chunkify: payload.chunkify,
  inputs_count: parts.inputs.length,
  outputs_count: parts.outputs.length,
  certificates_count: parts.certificates.length,
  withdrawals_count: parts.withdrawals.length,
  minting_asset_groups_count: parts.mint.length,
  collateral_inputs_count: parts.collateralInputs.length,
  required_signers_count: parts.requiredSigners.length,
  has_collateral_return: parts.collateralReturn !== undefined,
  reference_inputs_count: parts.referenceInputs.length,
  witness_requests_count: witnessPaths.length,
});

const isConway = ({ tagCborSets, certificates }: Payload) =>
  tagCborSets ||
  certificates?.some(({ type }) =>
    CONWAY_CERTIFICATES.includes(getNumber(CardanoCertificateType, type)),
  );

function prepare(payload: Payload) {
  Assert(Payload, payload);
  const parts = readParts(payload);
  const witnessPaths = findWitnessPaths(payload, parts);
  const { unsignedTx, testnet = false } = payload;
  return {
    proto: announce(payload, parts, witnessPaths),
    items: listItems(parts),
    witnessPaths,
    isConway: isConway(payload),
    unsignedTx,
    testnet,
  };
}
type Params = ReturnType<typeof prepare>;

export class CardanoSignTransaction extends AbstractMethod<Payload, Params, Signed> {
  constructor(message: CoreCallMessage<Payload>) {
    super(message, prepare(message.payload));
    requireCoin(this, ...CARDANO);
    if (this.params.isConway) this.requiredFirmwareCapabilities = ['Conway'];
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('sign', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Sign Cardano transaction';
  }

  private async askDevice(): Promise<Signed> {
    const { proto, items, witnessPaths } = this.params;
    const { typedCall } = this.device.getCommands();
    await typedCall('CardanoSignTx', 'CardanoTxItemReceived', proto);
    const last = items.pop();
    if (!last) throw TypedError('Method_InvalidParameter', 'The transaction is empty');
    for (const item of items) await typedCall('CardanoTxItem', 'CardanoTxItemReceived', item);
    const { message } = await typedCall('CardanoTxItem', 'CardanoTxHash', last);
    const witnesses: Witness[] = [];
    for (const path of witnessPaths) {
      const answer = await typedCall('CardanoTxWitnessRequest', 'CardanoTxWitness', { path });
      const { pub_key: pubKey, signature, chain_code: chainCode } = answer.message;
      const type = getNumber(CardanoTxWitnessType, answer.message.type);
      witnesses.push({ type, pubKey, signature, ...(chainCode && { chainCode }) });
    }
    return { hash: message.tx_hash, witnesses };
  }

  async run(): Promise<Signed> {
    const signed = await this.askDevice();
    const { unsignedTx, testnet } = this.params;
    if (!unsignedTx) return signed;
    if (signed.hash !== unsignedTx.hash)
      throw TypedError(
        'Runtime',
        "Constructed transaction doesn't match the hash returned by the device.",
      );
    const { korvelUtils } = await loadCardanoLibrary();
    const serializedTx = korvelUtils.signTransaction(unsignedTx.body, signed.witnesses, {
      testnet,
    });
    return { ...signed, serializedTx };
  }
}
