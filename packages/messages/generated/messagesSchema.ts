// Written by generate.mjs from the protocol files. Do not edit.

import { type Static, Type } from '@korvel/schema-utils';
import { Binary, MemberOf, NameOf, Sint, Uint } from '../runtimeTypes';
import {
  Enum_FailureType,
  Enum_ButtonRequestType,
  Enum_PinMatrixRequestType,
  Enum_InternalInputScriptType,
  Enum_OutputScriptType,
  AmountUnit,
  Enum_MultisigPubkeysOrder,
  Enum_RequestType,
  CardanoDerivationType,
  CardanoAddressType,
  CardanoNativeScriptType,
  CardanoNativeScriptHashDisplayFormat,
  CardanoTxOutputSerializationFormat,
  CardanoCertificateType,
  CardanoDRepType,
  CardanoPoolRelayType,
  CardanoTxSigningMode,
  CardanoTxWitnessType,
  EthereumDataType,
  KhpPairingMethod,
  Enum_DeviceModelInternal,
  Enum_BackupType,
  Enum_BackupMethod,
  Enum_SafetyCheckLevel,
  Enum_DisplayRotation,
  Enum_BackupAvailability,
  Enum_RecoveryStatus,
  Enum_HomescreenFormat,
  Enum_Capability,
  Enum_RecoveryDeviceInputMethod,
  Enum_RecoveryType,
  Enum_WordRequestType,
  Enum_BootCommand,
  MoneroNetworkType,
  TezosContractType,
  TezosBallotType,
  TronResourceCode,
} from './enums';

export * from './enums';

export const FailureType = NameOf(Enum_FailureType);
export type FailureType = Static<typeof FailureType>;
export const ButtonRequestType = NameOf(Enum_ButtonRequestType);
export type ButtonRequestType = Static<typeof ButtonRequestType>;
export const PinMatrixRequestType = NameOf(Enum_PinMatrixRequestType);
export type PinMatrixRequestType = Static<typeof PinMatrixRequestType>;
export const InternalInputScriptType = NameOf(Enum_InternalInputScriptType);
export type InternalInputScriptType = Static<typeof InternalInputScriptType>;
export const OutputScriptType = NameOf(Enum_OutputScriptType);
export type OutputScriptType = Static<typeof OutputScriptType>;
export const EnumAmountUnit = MemberOf(AmountUnit);
export type EnumAmountUnit = Static<typeof EnumAmountUnit>;
export const MultisigPubkeysOrder = NameOf(Enum_MultisigPubkeysOrder);
export type MultisigPubkeysOrder = Static<typeof MultisigPubkeysOrder>;
export const RequestType = NameOf(Enum_RequestType);
export type RequestType = Static<typeof RequestType>;
export const EnumCardanoDerivationType = MemberOf(CardanoDerivationType);
export type EnumCardanoDerivationType = Static<typeof EnumCardanoDerivationType>;
export const EnumCardanoAddressType = MemberOf(CardanoAddressType);
export type EnumCardanoAddressType = Static<typeof EnumCardanoAddressType>;
export const EnumCardanoNativeScriptType = MemberOf(CardanoNativeScriptType);
export type EnumCardanoNativeScriptType = Static<typeof EnumCardanoNativeScriptType>;
export const EnumCardanoNativeScriptHashDisplayFormat = MemberOf(CardanoNativeScriptHashDisplayFormat);
export type EnumCardanoNativeScriptHashDisplayFormat = Static<typeof EnumCardanoNativeScriptHashDisplayFormat>;
export const EnumCardanoTxOutputSerializationFormat = MemberOf(CardanoTxOutputSerializationFormat);
export type EnumCardanoTxOutputSerializationFormat = Static<typeof EnumCardanoTxOutputSerializationFormat>;
export const EnumCardanoCertificateType = MemberOf(CardanoCertificateType);
export type EnumCardanoCertificateType = Static<typeof EnumCardanoCertificateType>;
export const EnumCardanoDRepType = MemberOf(CardanoDRepType);
export type EnumCardanoDRepType = Static<typeof EnumCardanoDRepType>;
export const EnumCardanoPoolRelayType = MemberOf(CardanoPoolRelayType);
export type EnumCardanoPoolRelayType = Static<typeof EnumCardanoPoolRelayType>;
export const EnumCardanoTxSigningMode = MemberOf(CardanoTxSigningMode);
export type EnumCardanoTxSigningMode = Static<typeof EnumCardanoTxSigningMode>;
export const EnumCardanoTxWitnessType = MemberOf(CardanoTxWitnessType);
export type EnumCardanoTxWitnessType = Static<typeof EnumCardanoTxWitnessType>;
export const EnumEthereumDataType = MemberOf(EthereumDataType);
export type EnumEthereumDataType = Static<typeof EnumEthereumDataType>;
export const EnumKhpPairingMethod = MemberOf(KhpPairingMethod);
export type EnumKhpPairingMethod = Static<typeof EnumKhpPairingMethod>;
export const EnumDeviceModelInternal = NameOf(Enum_DeviceModelInternal);
export const BackupType = NameOf(Enum_BackupType);
export type BackupType = Static<typeof BackupType>;
export const BackupMethod = NameOf(Enum_BackupMethod);
export type BackupMethod = Static<typeof BackupMethod>;
export const SafetyCheckLevel = NameOf(Enum_SafetyCheckLevel);
export type SafetyCheckLevel = Static<typeof SafetyCheckLevel>;
export const DisplayRotation = NameOf(Enum_DisplayRotation);
export type DisplayRotation = Static<typeof DisplayRotation>;
export const BackupAvailability = NameOf(Enum_BackupAvailability);
export type BackupAvailability = Static<typeof BackupAvailability>;
export const RecoveryStatus = NameOf(Enum_RecoveryStatus);
export type RecoveryStatus = Static<typeof RecoveryStatus>;
export const HomescreenFormat = NameOf(Enum_HomescreenFormat);
export type HomescreenFormat = Static<typeof HomescreenFormat>;
export const Capability = NameOf(Enum_Capability);
export type Capability = Static<typeof Capability>;
export const RecoveryDeviceInputMethod = NameOf(Enum_RecoveryDeviceInputMethod);
export type RecoveryDeviceInputMethod = Static<typeof RecoveryDeviceInputMethod>;
export const RecoveryType = NameOf(Enum_RecoveryType);
export type RecoveryType = Static<typeof RecoveryType>;
export const WordRequestType = NameOf(Enum_WordRequestType);
export type WordRequestType = Static<typeof WordRequestType>;
export const BootCommand = NameOf(Enum_BootCommand);
export type BootCommand = Static<typeof BootCommand>;
export const EnumMoneroNetworkType = MemberOf(MoneroNetworkType);
export type EnumMoneroNetworkType = Static<typeof EnumMoneroNetworkType>;
export const EnumTezosContractType = MemberOf(TezosContractType);
export type EnumTezosContractType = Static<typeof EnumTezosContractType>;
export const EnumTezosBallotType = MemberOf(TezosBallotType);
export type EnumTezosBallotType = Static<typeof EnumTezosBallotType>;
export const EnumTronResourceCode = MemberOf(TronResourceCode);
export type EnumTronResourceCode = Static<typeof EnumTronResourceCode>;

export const Success = Type.Object({
  message: Type.Optional(Type.String()),
}, { $id: 'Success' });
export type Success = Static<typeof Success>;

export const Failure = Type.Object({
  code: Type.Optional(FailureType),
  message: Type.Optional(Type.String()),
}, { $id: 'Failure' });
export type Failure = Static<typeof Failure>;

export const ButtonRequest = Type.Object({
  code: Type.Optional(ButtonRequestType),
  name: Type.Optional(Type.String()),
  pages: Type.Optional(Type.Number()),
}, { $id: 'ButtonRequest' });
export type ButtonRequest = Static<typeof ButtonRequest>;

export const ButtonAck = Type.Object({}, { $id: 'ButtonAck' });
export type ButtonAck = Static<typeof ButtonAck>;

export const PinMatrixRequest = Type.Object({
  type: Type.Optional(PinMatrixRequestType),
}, { $id: 'PinMatrixRequest' });
export type PinMatrixRequest = Static<typeof PinMatrixRequest>;

export const PinMatrixAck = Type.Object({
  pin: Type.String(),
}, { $id: 'PinMatrixAck' });
export type PinMatrixAck = Static<typeof PinMatrixAck>;

export const PassphraseRequest = Type.Object({}, { $id: 'PassphraseRequest' });
export type PassphraseRequest = Static<typeof PassphraseRequest>;

export const PassphraseAck = Type.Object({
  passphrase: Type.Optional(Type.String()),
  on_device: Type.Optional(Type.Boolean()),
}, { $id: 'PassphraseAck' });
export type PassphraseAck = Static<typeof PassphraseAck>;

export const HDNodeType = Type.Object({
  depth: Type.Number(),
  fingerprint: Type.Number(),
  child_num: Type.Number(),
  chain_code: Type.String(),
  public_key: Type.String(),
}, { $id: 'HDNodeType' });
export type HDNodeType = Static<typeof HDNodeType>;

export const TextMemo = Type.Object({
  text: Type.String(),
}, { $id: 'TextMemo' });
export type TextMemo = Static<typeof TextMemo>;

export const RefundMemo = Type.Object({
  address: Type.String(),
  address_n: Type.Optional(Type.Array(Type.Number())),
  mac: Type.String(),
}, { $id: 'RefundMemo' });
export type RefundMemo = Static<typeof RefundMemo>;

export const CoinPurchaseMemo = Type.Object({
  coin_type: Type.Number(),
  amount: Type.String(),
  address: Type.String(),
  address_n: Type.Optional(Type.Array(Type.Number())),
  mac: Type.String(),
}, { $id: 'CoinPurchaseMemo' });
export type CoinPurchaseMemo = Static<typeof CoinPurchaseMemo>;

export const TextDetailsMemo = Type.Object({
  title: Type.Optional(Type.String()),
  text: Type.Optional(Type.String()),
}, { $id: 'TextDetailsMemo' });
export type TextDetailsMemo = Static<typeof TextDetailsMemo>;

export const PaymentRequestMemo = Type.Object({
  text_memo: Type.Optional(TextMemo),
  refund_memo: Type.Optional(RefundMemo),
  coin_purchase_memo: Type.Optional(CoinPurchaseMemo),
  text_details_memo: Type.Optional(TextDetailsMemo),
}, { $id: 'PaymentRequestMemo' });
export type PaymentRequestMemo = Static<typeof PaymentRequestMemo>;

export const PaymentRequest = Type.Object({
  nonce: Type.Optional(Type.String()),
  recipient_name: Type.String(),
  memos: Type.Optional(Type.Array(PaymentRequestMemo)),
  amount: Type.Optional(Type.String()),
  signature: Type.String(),
}, { $id: 'PaymentRequest' });
export type PaymentRequest = Static<typeof PaymentRequest>;

export const HDNodePathType = Type.Object({
  node: HDNodeType,
  address_n: Type.Array(Type.Number()),
}, { $id: 'HDNodePathType' });
export type HDNodePathType = Static<typeof HDNodePathType>;

export const MultisigRedeemScriptType = Type.Object({
  pubkeys: Type.Optional(Type.Array(HDNodePathType)),
  signatures: Type.Optional(Type.Array(Type.String())),
  m: Type.Number(),
  nodes: Type.Optional(Type.Array(HDNodeType)),
  address_n: Type.Optional(Type.Array(Type.Number())),
  pubkeys_order: Type.Optional(MultisigPubkeysOrder),
}, { $id: 'MultisigRedeemScriptType' });
export type MultisigRedeemScriptType = Static<typeof MultisigRedeemScriptType>;

export const UnlockPath = Type.Object({
  address_n: Type.Array(Type.Number()),
  mac: Type.Optional(Type.String()),
}, { $id: 'UnlockPath' });
export type UnlockPath = Static<typeof UnlockPath>;

export const UnlockedPath = Type.Object({
  mac: Type.String(),
}, { $id: 'UnlockedPath' });
export type UnlockedPath = Static<typeof UnlockedPath>;

export const GetPublicKey = Type.Object({
  address_n: Type.Array(Type.Number()),
  ecdsa_curve_name: Type.Optional(Type.String()),
  show_display: Type.Optional(Type.Boolean()),
  coin_name: Type.Optional(Type.String()),
  script_type: Type.Optional(InternalInputScriptType),
  ignore_xpub_magic: Type.Optional(Type.Boolean()),
}, { $id: 'GetPublicKey' });
export type GetPublicKey = Static<typeof GetPublicKey>;

export const PublicKey = Type.Object({
  node: HDNodeType,
  xpub: Type.String(),
  root_fingerprint: Type.Optional(Type.Number()),
  descriptor: Type.Optional(Type.String()),
}, { $id: 'PublicKey' });
export type PublicKey = Static<typeof PublicKey>;

export const GetAddress = Type.Object({
  address_n: Type.Array(Type.Number()),
  coin_name: Type.Optional(Type.String()),
  show_display: Type.Optional(Type.Boolean()),
  multisig: Type.Optional(MultisigRedeemScriptType),
  script_type: Type.Optional(InternalInputScriptType),
  ignore_xpub_magic: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'GetAddress' });
export type GetAddress = Static<typeof GetAddress>;

export const Address = Type.Object({
  address: Type.String(),
  mac: Type.Optional(Type.String()),
}, { $id: 'Address' });
export type Address = Static<typeof Address>;

export const GetOwnershipId = Type.Object({
  address_n: Type.Array(Type.Number()),
  coin_name: Type.Optional(Type.String()),
  multisig: Type.Optional(MultisigRedeemScriptType),
  script_type: Type.Optional(InternalInputScriptType),
}, { $id: 'GetOwnershipId' });
export type GetOwnershipId = Static<typeof GetOwnershipId>;

export const OwnershipId = Type.Object({
  ownership_id: Type.String(),
}, { $id: 'OwnershipId' });
export type OwnershipId = Static<typeof OwnershipId>;

export const GetOwnershipProof = Type.Object({
  address_n: Type.Array(Type.Number()),
  coin_name: Type.Optional(Type.String()),
  script_type: Type.Optional(InternalInputScriptType),
  multisig: Type.Optional(MultisigRedeemScriptType),
  user_confirmation: Type.Optional(Type.Boolean()),
  ownership_ids: Type.Optional(Type.Array(Type.String())),
  commitment_data: Type.Optional(Type.String()),
}, { $id: 'GetOwnershipProof' });
export type GetOwnershipProof = Static<typeof GetOwnershipProof>;

export const OwnershipProof = Type.Object({
  ownership_proof: Type.String(),
  signature: Type.String(),
}, { $id: 'OwnershipProof' });
export type OwnershipProof = Static<typeof OwnershipProof>;

export const SignMessage = Type.Object({
  address_n: Type.Array(Type.Number()),
  message: Type.String(),
  coin_name: Type.Optional(Type.String()),
  script_type: Type.Optional(InternalInputScriptType),
  no_script_type: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'SignMessage' });
export type SignMessage = Static<typeof SignMessage>;

export const MessageSignature = Type.Object({
  address: Type.String(),
  signature: Type.String(),
}, { $id: 'MessageSignature' });
export type MessageSignature = Static<typeof MessageSignature>;

export const VerifyMessage = Type.Object({
  address: Type.String(),
  signature: Type.String(),
  message: Type.String(),
  coin_name: Type.Optional(Type.String()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'VerifyMessage' });
export type VerifyMessage = Static<typeof VerifyMessage>;

export const AuthorizeCoinJoin = Type.Object({
  coordinator: Type.String(),
  max_rounds: Uint,
  max_coordinator_fee_rate: Type.Number(),
  max_fee_per_kvbyte: Type.Number(),
  address_n: Type.Array(Type.Number()),
  coin_name: Type.Optional(Type.String()),
  script_type: Type.Optional(InternalInputScriptType),
  amount_unit: Type.Optional(EnumAmountUnit),
}, { $id: 'AuthorizeCoinJoin' });
export type AuthorizeCoinJoin = Static<typeof AuthorizeCoinJoin>;

export const CoinJoinRequest = Type.Object({
  fee_rate: Type.Number(),
  no_fee_threshold: Uint,
  min_registrable_amount: Uint,
  mask_public_key: Type.String(),
  signature: Type.String(),
}, { $id: 'CoinJoinRequest' });
export type CoinJoinRequest = Static<typeof CoinJoinRequest>;

export const SignTx = Type.Object({
  outputs_count: Type.Number(),
  inputs_count: Type.Number(),
  coin_name: Type.Optional(Type.String()),
  version: Type.Optional(Type.Number()),
  lock_time: Type.Optional(Type.Number()),
  expiry: Type.Optional(Type.Number()),
  overwintered: Type.Optional(Type.Boolean()),
  version_group_id: Type.Optional(Type.Number()),
  timestamp: Type.Optional(Type.Number()),
  branch_id: Type.Optional(Type.Number()),
  amount_unit: Type.Optional(EnumAmountUnit),
  decred_staking_ticket: Type.Optional(Type.Boolean()),
  serialize: Type.Optional(Type.Boolean()),
  coinjoin_request: Type.Optional(CoinJoinRequest),
  chunkify: Type.Optional(Type.Boolean()),
  payment_reqs: Type.Optional(Type.Array(PaymentRequest)),
}, { $id: 'SignTx' });
export type SignTx = Static<typeof SignTx>;

export const TxRequestDetailsType = Type.Object({
  request_index: Type.Optional(Type.Number()),
  tx_hash: Type.Optional(Type.String()),
  extra_data_len: Type.Optional(Type.Number()),
  extra_data_offset: Type.Optional(Type.Number()),
}, { $id: 'TxRequestDetailsType' });
export type TxRequestDetailsType = Static<typeof TxRequestDetailsType>;

export const TxRequestSerializedType = Type.Object({
  signature_index: Type.Optional(Type.Number()),
  signature: Type.Optional(Type.String()),
  serialized_tx: Type.Optional(Type.String()),
}, { $id: 'TxRequestSerializedType' });
export type TxRequestSerializedType = Static<typeof TxRequestSerializedType>;

export const TxRequest = Type.Object({
  request_type: RequestType,
  details: Type.Optional(TxRequestDetailsType),
  serialized: Type.Optional(TxRequestSerializedType),
}, { $id: 'TxRequest' });
export type TxRequest = Static<typeof TxRequest>;

export const TxInput = Type.Object({
  address_n: Type.Optional(Type.Array(Type.Number())),
  prev_hash: Type.String(),
  prev_index: Type.Number(),
  script_sig: Type.Optional(Type.String()),
  sequence: Type.Optional(Type.Number()),
  script_type: Type.Optional(InternalInputScriptType),
  multisig: Type.Optional(MultisigRedeemScriptType),
  amount: Uint,
  witness: Type.Optional(Type.String()),
  ownership_proof: Type.Optional(Type.String()),
  commitment_data: Type.Optional(Type.String()),
  orig_hash: Type.Optional(Type.String()),
  orig_index: Type.Optional(Type.Number()),
  script_pubkey: Type.Optional(Type.String()),
  coinjoin_flags: Type.Optional(Type.Number()),
}, { $id: 'TxInput' });
export type TxInput = Static<typeof TxInput>;

export const TxOutputType = Type.Object({
  address: Type.Optional(Type.String()),
  address_n: Type.Optional(Type.Array(Type.Number())),
  amount: Uint,
  script_type: Type.Optional(OutputScriptType),
  multisig: Type.Optional(MultisigRedeemScriptType),
  op_return_data: Type.Optional(Type.String()),
  orig_hash: Type.Optional(Type.String()),
  orig_index: Type.Optional(Type.Number()),
  payment_req_index: Type.Optional(Type.Number()),
}, { $id: 'TxOutputType' });
export type TxOutputType = Static<typeof TxOutputType>;

export const PrevTx = Type.Object({
  version: Type.Number(),
  lock_time: Type.Number(),
  inputs_count: Type.Number(),
  outputs_count: Type.Number(),
  extra_data_len: Type.Optional(Type.Number()),
  expiry: Type.Optional(Type.Number()),
  version_group_id: Type.Optional(Type.Number()),
  timestamp: Type.Optional(Type.Number()),
  branch_id: Type.Optional(Type.Number()),
}, { $id: 'PrevTx' });
export type PrevTx = Static<typeof PrevTx>;

export const PrevInput = Type.Object({
  prev_hash: Type.String(),
  prev_index: Type.Number(),
  script_sig: Type.String(),
  sequence: Type.Number(),
}, { $id: 'PrevInput' });
export type PrevInput = Static<typeof PrevInput>;

export const TxOutputBinType = Type.Object({
  amount: Uint,
  script_pubkey: Type.String(),
}, { $id: 'TxOutputBinType' });
export type TxOutputBinType = Static<typeof TxOutputBinType>;

export const TxAck = Type.Object({
  input: Type.Optional(TxInput),
  output: Type.Optional(TxOutputType),
  prev_tx: Type.Optional(PrevTx),
  prev_input: Type.Optional(PrevInput),
  prev_output: Type.Optional(TxOutputBinType),
  extra_data: Type.Optional(Type.String()),
}, { $id: 'TxAck' });
export type TxAck = Static<typeof TxAck>;

export const BleUnpair = Type.Object({
  all: Type.Optional(Type.Boolean()),
  addr: Type.Optional(Type.String()),
}, { $id: 'BleUnpair' });
export type BleUnpair = Static<typeof BleUnpair>;

export const FirmwareErase = Type.Object({
  length: Type.Optional(Type.Number()),
}, { $id: 'FirmwareErase' });
export type FirmwareErase = Static<typeof FirmwareErase>;

export const FirmwareRequest = Type.Object({
  offset: Type.Number(),
  length: Type.Number(),
}, { $id: 'FirmwareRequest' });
export type FirmwareRequest = Static<typeof FirmwareRequest>;

export const FirmwareUpload = Type.Object({
  payload: Binary,
  hash: Type.Optional(Type.String()),
}, { $id: 'FirmwareUpload' });
export type FirmwareUpload = Static<typeof FirmwareUpload>;

export const ProdTestQ1 = Type.Object({
  payload: Type.Optional(Type.String()),
}, { $id: 'ProdTestQ1' });
export type ProdTestQ1 = Static<typeof ProdTestQ1>;

export const CardanoBlockchainPointerType = Type.Object({
  block_index: Type.Number(),
  tx_index: Type.Number(),
  certificate_index: Type.Number(),
}, { $id: 'CardanoBlockchainPointerType' });
export type CardanoBlockchainPointerType = Static<typeof CardanoBlockchainPointerType>;

export const CardanoAddressParametersType = Type.Object({
  address_type: EnumCardanoAddressType,
  address_n: Type.Optional(Type.Array(Type.Number())),
  address_n_staking: Type.Optional(Type.Array(Type.Number())),
  staking_key_hash: Type.Optional(Type.String()),
  certificate_pointer: Type.Optional(CardanoBlockchainPointerType),
  script_payment_hash: Type.Optional(Type.String()),
  script_staking_hash: Type.Optional(Type.String()),
}, { $id: 'CardanoAddressParametersType' });
export type CardanoAddressParametersType = Static<typeof CardanoAddressParametersType>;

export const CardanoNativeScript = Type.Recursive((This) => Type.Object({
  type: EnumCardanoNativeScriptType,
  scripts: Type.Optional(Type.Array(This)),
  key_hash: Type.Optional(Type.String()),
  key_path: Type.Optional(Type.Array(Type.Number())),
  required_signatures_count: Type.Optional(Type.Number()),
  invalid_before: Type.Optional(Uint),
  invalid_hereafter: Type.Optional(Uint),
}), { $id: 'CardanoNativeScript' });
export type CardanoNativeScript = Static<typeof CardanoNativeScript>;

export const CardanoGetNativeScriptHash = Type.Object({
  script: CardanoNativeScript,
  display_format: EnumCardanoNativeScriptHashDisplayFormat,
  derivation_type: EnumCardanoDerivationType,
}, { $id: 'CardanoGetNativeScriptHash' });
export type CardanoGetNativeScriptHash = Static<typeof CardanoGetNativeScriptHash>;

export const CardanoNativeScriptHash = Type.Object({
  script_hash: Type.String(),
}, { $id: 'CardanoNativeScriptHash' });
export type CardanoNativeScriptHash = Static<typeof CardanoNativeScriptHash>;

export const CardanoGetPublicKey = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  derivation_type: EnumCardanoDerivationType,
}, { $id: 'CardanoGetPublicKey' });
export type CardanoGetPublicKey = Static<typeof CardanoGetPublicKey>;

export const CardanoPublicKey = Type.Object({
  xpub: Type.String(),
  node: HDNodeType,
}, { $id: 'CardanoPublicKey' });
export type CardanoPublicKey = Static<typeof CardanoPublicKey>;

export const CardanoGetAddress = Type.Object({
  show_display: Type.Optional(Type.Boolean()),
  protocol_magic: Type.Number(),
  network_id: Type.Number(),
  address_parameters: CardanoAddressParametersType,
  derivation_type: EnumCardanoDerivationType,
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'CardanoGetAddress' });
export type CardanoGetAddress = Static<typeof CardanoGetAddress>;

export const CardanoAddress = Type.Object({
  address: Type.String(),
  mac: Type.Optional(Type.String()),
}, { $id: 'CardanoAddress' });
export type CardanoAddress = Static<typeof CardanoAddress>;

export const CardanoSignMessage = Type.Object({
  address_n: Type.Array(Type.Number()),
  payload: Type.String(),
  address_parameters: CardanoAddressParametersType,
  protocol_magic: Type.Number(),
  network_id: Type.Number(),
  derivation_type: EnumCardanoDerivationType,
  hash_payload: Type.Optional(Type.Boolean()),
}, { $id: 'CardanoSignMessage' });
export type CardanoSignMessage = Static<typeof CardanoSignMessage>;

export const CardanoMessageSignature = Type.Object({
  signature: Type.String(),
  address: Type.String(),
  pub_key: Type.String(),
}, { $id: 'CardanoMessageSignature' });
export type CardanoMessageSignature = Static<typeof CardanoMessageSignature>;

export const CardanoTxAuxiliaryData = Type.Object({
  hash: Type.Optional(Type.String()),
}, { $id: 'CardanoTxAuxiliaryData' });
export type CardanoTxAuxiliaryData = Static<typeof CardanoTxAuxiliaryData>;

export const CardanoSignTx = Type.Object({
  signing_mode: EnumCardanoTxSigningMode,
  protocol_magic: Type.Number(),
  network_id: Type.Number(),
  inputs_count: Type.Number(),
  outputs_count: Type.Number(),
  fee: Uint,
  ttl: Type.Optional(Uint),
  certificates_count: Type.Optional(Type.Number()),
  withdrawals_count: Type.Optional(Type.Number()),
  auxiliary_data: Type.Optional(CardanoTxAuxiliaryData),
  validity_interval_start: Type.Optional(Uint),
  minting_asset_groups_count: Type.Optional(Type.Number()),
  script_data_hash: Type.Optional(Type.String()),
  collateral_inputs_count: Type.Optional(Type.Number()),
  required_signers_count: Type.Optional(Type.Number()),
  include_network_id: Type.Optional(Type.Boolean()),
  has_collateral_return: Type.Optional(Type.Boolean()),
  total_collateral: Type.Optional(Uint),
  reference_inputs_count: Type.Optional(Type.Number()),
  tag_cbor_sets: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
  derivation_type: EnumCardanoDerivationType,
  witness_requests_count: Type.Optional(Type.Number()),
}, { $id: 'CardanoSignTx' });
export type CardanoSignTx = Static<typeof CardanoSignTx>;

export const CardanoTxInput = Type.Object({
  prev_hash: Type.String(),
  prev_index: Type.Number(),
}, { $id: 'CardanoTxInput' });
export type CardanoTxInput = Static<typeof CardanoTxInput>;

export const CardanoToken = Type.Object({
  asset_name_bytes: Type.String(),
  amount: Type.Optional(Uint),
  mint_amount: Type.Optional(Sint),
}, { $id: 'CardanoToken' });
export type CardanoToken = Static<typeof CardanoToken>;

export const CardanoAssetGroup = Type.Object({
  policy_id: Type.String(),
  tokens: Type.Array(CardanoToken),
}, { $id: 'CardanoAssetGroup' });
export type CardanoAssetGroup = Static<typeof CardanoAssetGroup>;

export const CardanoTxOutput = Type.Object({
  address: Type.Optional(Type.String()),
  address_parameters: Type.Optional(CardanoAddressParametersType),
  amount: Uint,
  asset_groups: Type.Optional(Type.Array(CardanoAssetGroup)),
  datum_hash: Type.Optional(Type.String()),
  format: Type.Optional(EnumCardanoTxOutputSerializationFormat),
  inline_datum: Type.Optional(Type.String()),
  reference_script: Type.Optional(Type.String()),
}, { $id: 'CardanoTxOutput' });
export type CardanoTxOutput = Static<typeof CardanoTxOutput>;

export const CardanoPoolMetadataType = Type.Object({
  url: Type.String(),
  hash: Type.String(),
}, { $id: 'CardanoPoolMetadataType' });
export type CardanoPoolMetadataType = Static<typeof CardanoPoolMetadataType>;

export const CardanoPoolOwner = Type.Object({
  staking_key_path: Type.Optional(Type.Array(Type.Number())),
  staking_key_hash: Type.Optional(Type.String()),
}, { $id: 'CardanoPoolOwner' });
export type CardanoPoolOwner = Static<typeof CardanoPoolOwner>;

export const CardanoPoolRelayParameters = Type.Object({
  type: EnumCardanoPoolRelayType,
  ipv4_address: Type.Optional(Type.String()),
  ipv6_address: Type.Optional(Type.String()),
  host_name: Type.Optional(Type.String()),
  port: Type.Optional(Type.Number()),
}, { $id: 'CardanoPoolRelayParameters' });
export type CardanoPoolRelayParameters = Static<typeof CardanoPoolRelayParameters>;

export const CardanoPoolParametersType = Type.Object({
  pool_id: Type.String(),
  vrf_key_hash: Type.String(),
  pledge: Uint,
  cost: Uint,
  margin_numerator: Uint,
  margin_denominator: Uint,
  reward_account: Type.String(),
  metadata: Type.Optional(CardanoPoolMetadataType),
  owners: Type.Array(CardanoPoolOwner),
  relays: Type.Array(CardanoPoolRelayParameters),
}, { $id: 'CardanoPoolParametersType' });
export type CardanoPoolParametersType = Static<typeof CardanoPoolParametersType>;

export const CardanoDRep = Type.Object({
  type: EnumCardanoDRepType,
  key_hash: Type.Optional(Type.String()),
  script_hash: Type.Optional(Type.String()),
}, { $id: 'CardanoDRep' });
export type CardanoDRep = Static<typeof CardanoDRep>;

export const CardanoTxCertificate = Type.Object({
  type: EnumCardanoCertificateType,
  path: Type.Optional(Type.Array(Type.Number())),
  pool: Type.Optional(Type.String()),
  pool_parameters: Type.Optional(CardanoPoolParametersType),
  script_hash: Type.Optional(Type.String()),
  key_hash: Type.Optional(Type.String()),
  deposit: Type.Optional(Uint),
  drep: Type.Optional(CardanoDRep),
}, { $id: 'CardanoTxCertificate' });
export type CardanoTxCertificate = Static<typeof CardanoTxCertificate>;

export const CardanoTxWithdrawal = Type.Object({
  path: Type.Optional(Type.Array(Type.Number())),
  amount: Uint,
  script_hash: Type.Optional(Type.String()),
  key_hash: Type.Optional(Type.String()),
}, { $id: 'CardanoTxWithdrawal' });
export type CardanoTxWithdrawal = Static<typeof CardanoTxWithdrawal>;

export const CardanoTxRequiredSigner = Type.Object({
  key_hash: Type.Optional(Type.String()),
  key_path: Type.Optional(Type.Array(Type.Number())),
}, { $id: 'CardanoTxRequiredSigner' });
export type CardanoTxRequiredSigner = Static<typeof CardanoTxRequiredSigner>;

export const CardanoTxItem = Type.Object({
  input: Type.Optional(CardanoTxInput),
  output: Type.Optional(CardanoTxOutput),
  certificate: Type.Optional(CardanoTxCertificate),
  withdrawal: Type.Optional(CardanoTxWithdrawal),
  mint: Type.Optional(CardanoAssetGroup),
  collateral_input: Type.Optional(CardanoTxInput),
  required_signer: Type.Optional(CardanoTxRequiredSigner),
  collateral_return: Type.Optional(CardanoTxOutput),
  reference_input: Type.Optional(CardanoTxInput),
}, { $id: 'CardanoTxItem' });
export type CardanoTxItem = Static<typeof CardanoTxItem>;

export const CardanoTxItemReceived = Type.Object({}, { $id: 'CardanoTxItemReceived' });
export type CardanoTxItemReceived = Static<typeof CardanoTxItemReceived>;

export const CardanoTxHash = Type.Object({
  tx_hash: Type.String(),
}, { $id: 'CardanoTxHash' });
export type CardanoTxHash = Static<typeof CardanoTxHash>;

export const CardanoTxWitnessRequest = Type.Object({
  path: Type.Array(Type.Number()),
}, { $id: 'CardanoTxWitnessRequest' });
export type CardanoTxWitnessRequest = Static<typeof CardanoTxWitnessRequest>;

export const CardanoTxWitness = Type.Object({
  type: EnumCardanoTxWitnessType,
  pub_key: Type.String(),
  signature: Type.String(),
  chain_code: Type.Optional(Type.String()),
}, { $id: 'CardanoTxWitness' });
export type CardanoTxWitness = Static<typeof CardanoTxWitness>;

export const CipherKeyValue = Type.Object({
  address_n: Type.Array(Type.Number()),
  key: Type.String(),
  value: Type.String(),
  encrypt: Type.Optional(Type.Boolean()),
  ask_on_encrypt: Type.Optional(Type.Boolean()),
  ask_on_decrypt: Type.Optional(Type.Boolean()),
  iv: Type.Optional(Type.String()),
}, { $id: 'CipherKeyValue' });
export type CipherKeyValue = Static<typeof CipherKeyValue>;

export const CipheredKeyValue = Type.Object({
  value: Type.String(),
}, { $id: 'CipheredKeyValue' });
export type CipheredKeyValue = Static<typeof CipheredKeyValue>;

export const IdentityType = Type.Object({
  proto: Type.Optional(Type.String()),
  user: Type.Optional(Type.String()),
  host: Type.Optional(Type.String()),
  port: Type.Optional(Type.String()),
  path: Type.Optional(Type.String()),
  index: Type.Optional(Type.Number()),
}, { $id: 'IdentityType' });
export type IdentityType = Static<typeof IdentityType>;

export const SignIdentity = Type.Object({
  identity: IdentityType,
  challenge_hidden: Type.Optional(Type.String()),
  challenge_visual: Type.Optional(Type.String()),
  ecdsa_curve_name: Type.Optional(Type.String()),
}, { $id: 'SignIdentity' });
export type SignIdentity = Static<typeof SignIdentity>;

export const SignedIdentity = Type.Object({
  address: Type.Optional(Type.String()),
  public_key: Type.String(),
  signature: Type.String(),
}, { $id: 'SignedIdentity' });
export type SignedIdentity = Static<typeof SignedIdentity>;

export const GetECDHSessionKey = Type.Object({
  identity: IdentityType,
  peer_public_key: Type.String(),
  ecdsa_curve_name: Type.Optional(Type.String()),
}, { $id: 'GetECDHSessionKey' });
export type GetECDHSessionKey = Static<typeof GetECDHSessionKey>;

export const ECDHSessionKey = Type.Object({
  session_key: Type.String(),
  public_key: Type.Optional(Type.String()),
}, { $id: 'ECDHSessionKey' });
export type ECDHSessionKey = Static<typeof ECDHSessionKey>;

export const PaymentNotification = Type.Object({
  payment_req: Type.Optional(PaymentRequest),
}, { $id: 'PaymentNotification' });
export type PaymentNotification = Static<typeof PaymentNotification>;

export const EthereumDefinitions = Type.Object({
  encoded_network: Type.Optional(Type.String()),
  encoded_token: Type.Optional(Type.String()),
}, { $id: 'EthereumDefinitions' });
export type EthereumDefinitions = Static<typeof EthereumDefinitions>;

export const EthereumNetworkInfo = Type.Object({
  chain_id: Uint,
  symbol: Type.String(),
  slip44: Type.Number(),
  name: Type.String(),
}, { $id: 'EthereumNetworkInfo' });
export type EthereumNetworkInfo = Static<typeof EthereumNetworkInfo>;

export const EthereumTokenInfo = Type.Object({
  address: Type.String(),
  chain_id: Uint,
  symbol: Type.String(),
  decimals: Type.Number(),
  name: Type.String(),
}, { $id: 'EthereumTokenInfo' });
export type EthereumTokenInfo = Static<typeof EthereumTokenInfo>;

export const EthereumGetPublicKey = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
}, { $id: 'EthereumGetPublicKey' });
export type EthereumGetPublicKey = Static<typeof EthereumGetPublicKey>;

export const EthereumPublicKey = Type.Object({
  node: HDNodeType,
  xpub: Type.String(),
}, { $id: 'EthereumPublicKey' });
export type EthereumPublicKey = Static<typeof EthereumPublicKey>;

export const EthereumGetAddress = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  encoded_network: Type.Optional(Type.String()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'EthereumGetAddress' });
export type EthereumGetAddress = Static<typeof EthereumGetAddress>;

export const EthereumAddress = Type.Object({
  address: Type.String(),
  mac: Type.Optional(Type.String()),
}, { $id: 'EthereumAddress' });
export type EthereumAddress = Static<typeof EthereumAddress>;

export const EthereumSignTx = Type.Object({
  address_n: Type.Array(Type.Number()),
  nonce: Type.Optional(Type.String()),
  gas_price: Type.String(),
  gas_limit: Type.String(),
  to: Type.Optional(Type.String()),
  value: Type.Optional(Type.String()),
  data_initial_chunk: Type.Optional(Type.String()),
  data_length: Type.Optional(Type.Number()),
  chain_id: Uint,
  tx_type: Type.Optional(Type.Number()),
  definitions: Type.Optional(EthereumDefinitions),
  chunkify: Type.Optional(Type.Boolean()),
  payment_req: Type.Optional(PaymentRequest),
  supports_definition_request: Type.Optional(Type.Boolean()),
}, { $id: 'EthereumSignTx' });
export type EthereumSignTx = Static<typeof EthereumSignTx>;

export const EthereumAccessList = Type.Object({
  address: Type.String(),
  storage_keys: Type.Array(Type.String()),
}, { $id: 'EthereumAccessList' });
export type EthereumAccessList = Static<typeof EthereumAccessList>;

export const EthereumAuth7702 = Type.Object({
  delegate: Type.String(),
}, { $id: 'EthereumAuth7702' });
export type EthereumAuth7702 = Static<typeof EthereumAuth7702>;

export const EthereumSignTxEIP1559 = Type.Object({
  address_n: Type.Array(Type.Number()),
  nonce: Type.String(),
  max_gas_fee: Type.String(),
  max_priority_fee: Type.String(),
  gas_limit: Type.String(),
  to: Type.Optional(Type.String()),
  value: Type.String(),
  data_initial_chunk: Type.Optional(Type.String()),
  data_length: Type.Number(),
  chain_id: Uint,
  access_list: Type.Array(EthereumAccessList),
  definitions: Type.Optional(EthereumDefinitions),
  chunkify: Type.Optional(Type.Boolean()),
  payment_req: Type.Optional(PaymentRequest),
  supports_definition_request: Type.Optional(Type.Boolean()),
  auth7702: Type.Optional(EthereumAuth7702),
}, { $id: 'EthereumSignTxEIP1559' });
export type EthereumSignTxEIP1559 = Static<typeof EthereumSignTxEIP1559>;

export const EthereumSignedAuth7702 = Type.Object({
  items: Type.Array(Type.String()),
}, { $id: 'EthereumSignedAuth7702' });
export type EthereumSignedAuth7702 = Static<typeof EthereumSignedAuth7702>;

export const EthereumTxRequest = Type.Object({
  data_length: Type.Optional(Type.Number()),
  signature_v: Type.Optional(Type.Number()),
  signature_r: Type.Optional(Type.String()),
  signature_s: Type.Optional(Type.String()),
  auth7702_list: Type.Array(EthereumSignedAuth7702),
}, { $id: 'EthereumTxRequest' });
export type EthereumTxRequest = Static<typeof EthereumTxRequest>;

export const EthereumTxAck = Type.Object({
  data_chunk: Type.String(),
}, { $id: 'EthereumTxAck' });
export type EthereumTxAck = Static<typeof EthereumTxAck>;

export const EthereumDefinitionRequest = Type.Object({
  chain_id: Uint,
  token_address: Type.Optional(Type.String()),
  func_sig: Type.Optional(Type.String()),
}, { $id: 'EthereumDefinitionRequest' });
export type EthereumDefinitionRequest = Static<typeof EthereumDefinitionRequest>;

export const EthereumDefinitionAck = Type.Object({
  definitions: Type.Optional(EthereumDefinitions),
}, { $id: 'EthereumDefinitionAck' });
export type EthereumDefinitionAck = Static<typeof EthereumDefinitionAck>;

export const EthereumSignMessage = Type.Object({
  address_n: Type.Array(Type.Number()),
  message: Type.String(),
  encoded_network: Type.Optional(Type.String()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'EthereumSignMessage' });
export type EthereumSignMessage = Static<typeof EthereumSignMessage>;

export const EthereumMessageSignature = Type.Object({
  signature: Type.String(),
  address: Type.String(),
}, { $id: 'EthereumMessageSignature' });
export type EthereumMessageSignature = Static<typeof EthereumMessageSignature>;

export const EthereumVerifyMessage = Type.Object({
  signature: Type.String(),
  message: Type.String(),
  address: Type.String(),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'EthereumVerifyMessage' });
export type EthereumVerifyMessage = Static<typeof EthereumVerifyMessage>;

export const EthereumSignTypedHash = Type.Object({
  address_n: Type.Array(Type.Number()),
  domain_separator_hash: Type.String(),
  message_hash: Type.Optional(Type.String()),
  encoded_network: Type.Optional(Type.String()),
}, { $id: 'EthereumSignTypedHash' });
export type EthereumSignTypedHash = Static<typeof EthereumSignTypedHash>;

export const EthereumTypedDataSignature = Type.Object({
  signature: Type.String(),
  address: Type.String(),
}, { $id: 'EthereumTypedDataSignature' });
export type EthereumTypedDataSignature = Static<typeof EthereumTypedDataSignature>;

export const EthereumSignTypedData = Type.Object({
  address_n: Type.Array(Type.Number()),
  primary_type: Type.String(),
  metamask_v4_compat: Type.Optional(Type.Boolean()),
  definitions: Type.Optional(EthereumDefinitions),
  show_message_hash: Type.Optional(Type.String()),
}, { $id: 'EthereumSignTypedData' });
export type EthereumSignTypedData = Static<typeof EthereumSignTypedData>;

export const EthereumTypedDataStructRequest = Type.Object({
  name: Type.String(),
}, { $id: 'EthereumTypedDataStructRequest' });
export type EthereumTypedDataStructRequest = Static<typeof EthereumTypedDataStructRequest>;

export const EthereumFieldType = Type.Recursive((This) => Type.Object({
  data_type: EnumEthereumDataType,
  size: Type.Optional(Type.Number()),
  entry_type: Type.Optional(This),
  struct_name: Type.Optional(Type.String()),
}), { $id: 'EthereumFieldType' });
export type EthereumFieldType = Static<typeof EthereumFieldType>;

export const EthereumStructMember = Type.Object({
  type: EthereumFieldType,
  name: Type.String(),
}, { $id: 'EthereumStructMember' });
export type EthereumStructMember = Static<typeof EthereumStructMember>;

export const EthereumTypedDataStructAck = Type.Object({
  members: Type.Array(EthereumStructMember),
}, { $id: 'EthereumTypedDataStructAck' });
export type EthereumTypedDataStructAck = Static<typeof EthereumTypedDataStructAck>;

export const EthereumTypedDataValueRequest = Type.Object({
  member_path: Type.Array(Type.Number()),
}, { $id: 'EthereumTypedDataValueRequest' });
export type EthereumTypedDataValueRequest = Static<typeof EthereumTypedDataValueRequest>;

export const EthereumTypedDataValueAck = Type.Object({
  value: Type.String(),
}, { $id: 'EthereumTypedDataValueAck' });
export type EthereumTypedDataValueAck = Static<typeof EthereumTypedDataValueAck>;

export const EvoluGetNode = Type.Object({
  proof_of_delegated_identity: Type.String(),
  node_rotation_index: Type.Optional(Type.Number()),
}, { $id: 'EvoluGetNode' });
export type EvoluGetNode = Static<typeof EvoluGetNode>;

export const EvoluNode = Type.Object({
  data: Type.String(),
}, { $id: 'EvoluNode' });
export type EvoluNode = Static<typeof EvoluNode>;

export const EvoluGetDelegatedIdentityKey = Type.Object({
  khp_credential: Type.Optional(Type.String()),
  rotation_index: Type.Optional(Type.Number()),
  rotate: Type.Optional(Type.Boolean()),
}, { $id: 'EvoluGetDelegatedIdentityKey' });
export type EvoluGetDelegatedIdentityKey = Static<typeof EvoluGetDelegatedIdentityKey>;

export const EvoluDelegatedIdentityKey = Type.Object({
  private_key: Type.String(),
  rotation_index: Type.Optional(Type.Number()),
}, { $id: 'EvoluDelegatedIdentityKey' });
export type EvoluDelegatedIdentityKey = Static<typeof EvoluDelegatedIdentityKey>;

export const EvoluSignRegistrationRequest = Type.Object({
  challenge_from_server: Type.String(),
  size_to_acquire: Type.Number(),
  proof_of_delegated_identity: Type.String(),
}, { $id: 'EvoluSignRegistrationRequest' });
export type EvoluSignRegistrationRequest = Static<typeof EvoluSignRegistrationRequest>;

export const EvoluRegistrationRequest = Type.Object({
  certificate_chain: Type.Array(Type.String()),
  signature: Type.String(),
  rotation_index: Type.Optional(Type.Number()),
}, { $id: 'EvoluRegistrationRequest' });
export type EvoluRegistrationRequest = Static<typeof EvoluRegistrationRequest>;

export const EvoluIndexManagement = Type.Object({
  rotation_index: Type.Optional(Type.Number()),
}, { $id: 'EvoluIndexManagement' });
export type EvoluIndexManagement = Static<typeof EvoluIndexManagement>;

export const EvoluIndexManagementResponse = Type.Object({
  rotation_index: Type.Optional(Type.Number()),
}, { $id: 'EvoluIndexManagementResponse' });
export type EvoluIndexManagementResponse = Static<typeof EvoluIndexManagementResponse>;

export const KhpPairingRequest = Type.Object({
  host_name: Type.String(),
  app_name: Type.String(),
}, { $id: 'KhpPairingRequest' });
export type KhpPairingRequest = Static<typeof KhpPairingRequest>;

export const KhpPairingRequestApproved = Type.Object({}, { $id: 'KhpPairingRequestApproved' });
export type KhpPairingRequestApproved = Static<typeof KhpPairingRequestApproved>;

export const KhpSelectMethod = Type.Object({
  selected_pairing_method: EnumKhpPairingMethod,
}, { $id: 'KhpSelectMethod' });
export type KhpSelectMethod = Static<typeof KhpSelectMethod>;

export const KhpPairingPreparationsFinished = Type.Object({}, { $id: 'KhpPairingPreparationsFinished' });
export type KhpPairingPreparationsFinished = Static<typeof KhpPairingPreparationsFinished>;

export const KhpCodeEntryCommitment = Type.Object({
  commitment: Type.String(),
}, { $id: 'KhpCodeEntryCommitment' });
export type KhpCodeEntryCommitment = Static<typeof KhpCodeEntryCommitment>;

export const KhpCodeEntryChallenge = Type.Object({
  challenge: Type.String(),
}, { $id: 'KhpCodeEntryChallenge' });
export type KhpCodeEntryChallenge = Static<typeof KhpCodeEntryChallenge>;

export const KhpCodeEntryCpaceKorvel = Type.Object({
  cpace_korvel_public_key: Type.String(),
}, { $id: 'KhpCodeEntryCpaceKorvel' });
export type KhpCodeEntryCpaceKorvel = Static<typeof KhpCodeEntryCpaceKorvel>;

export const KhpCodeEntryCpaceHostTag = Type.Object({
  cpace_host_public_key: Type.String(),
  tag: Type.String(),
}, { $id: 'KhpCodeEntryCpaceHostTag' });
export type KhpCodeEntryCpaceHostTag = Static<typeof KhpCodeEntryCpaceHostTag>;

export const KhpCodeEntrySecret = Type.Object({
  secret: Type.String(),
}, { $id: 'KhpCodeEntrySecret' });
export type KhpCodeEntrySecret = Static<typeof KhpCodeEntrySecret>;

export const KhpQrCodeTag = Type.Object({
  tag: Type.String(),
}, { $id: 'KhpQrCodeTag' });
export type KhpQrCodeTag = Static<typeof KhpQrCodeTag>;

export const KhpQrCodeSecret = Type.Object({
  secret: Type.String(),
}, { $id: 'KhpQrCodeSecret' });
export type KhpQrCodeSecret = Static<typeof KhpQrCodeSecret>;

export const KhpNfcTagHost = Type.Object({
  tag: Type.String(),
}, { $id: 'KhpNfcTagHost' });
export type KhpNfcTagHost = Static<typeof KhpNfcTagHost>;

export const KhpNfcTagKorvel = Type.Object({
  tag: Type.String(),
}, { $id: 'KhpNfcTagKorvel' });
export type KhpNfcTagKorvel = Static<typeof KhpNfcTagKorvel>;

export const KhpCredentialRequest = Type.Object({
  autoconnect: Type.Optional(Type.Boolean()),
  host_static_public_key: Type.String(),
  credential: Type.Optional(Type.String()),
}, { $id: 'KhpCredentialRequest' });
export type KhpCredentialRequest = Static<typeof KhpCredentialRequest>;

export const KhpCredentialResponse = Type.Object({
  korvel_static_public_key: Type.String(),
  credential: Type.String(),
}, { $id: 'KhpCredentialResponse' });
export type KhpCredentialResponse = Static<typeof KhpCredentialResponse>;

export const KhpEndRequest = Type.Object({}, { $id: 'KhpEndRequest' });
export type KhpEndRequest = Static<typeof KhpEndRequest>;

export const KhpEndResponse = Type.Object({}, { $id: 'KhpEndResponse' });
export type KhpEndResponse = Static<typeof KhpEndResponse>;

export const KhpCreateNewSession = Type.Object({
  passphrase: Type.Optional(Type.String()),
  on_device: Type.Optional(Type.Boolean()),
  derive_cardano: Type.Optional(Type.Boolean()),
}, { $id: 'KhpCreateNewSession' });
export type KhpCreateNewSession = Static<typeof KhpCreateNewSession>;

export const Initialize = Type.Object({
  session_id: Type.Optional(Type.String()),
  derive_cardano: Type.Optional(Type.Boolean()),
}, { $id: 'Initialize' });
export type Initialize = Static<typeof Initialize>;

export const GetFeatures = Type.Object({}, { $id: 'GetFeatures' });
export type GetFeatures = Static<typeof GetFeatures>;

export const Features = Type.Object({
  vendor: Type.Optional(Type.String()),
  major_version: Type.Number(),
  minor_version: Type.Number(),
  patch_version: Type.Number(),
  build_version: Type.Optional(Type.Number()),
  device_id: Type.Optional(Type.String()),
  label: Type.Optional(Type.String()),
  session_id: Type.Optional(Type.String()),
  model: Type.Optional(Type.String()),
  internal_model: Type.Optional(EnumDeviceModelInternal),
  unit_color: Type.Optional(Type.Number()),
  unit_btconly: Type.Optional(Type.Boolean()),
  unit_packaging: Type.Optional(Type.Number()),
  serial_number: Type.Optional(Type.String()),
  initialized: Type.Optional(Type.Boolean()),
  unlocked: Type.Optional(Type.Boolean()),
  busy: Type.Optional(Type.Boolean()),
  pin_protection: Type.Optional(Type.Boolean()),
  wipe_code_protection: Type.Optional(Type.Boolean()),
  passphrase_protection: Type.Optional(Type.Boolean()),
  passphrase_always_on_device: Type.Optional(Type.Boolean()),
  max_passphrase_len: Type.Optional(Type.Number()),
  backup_type: Type.Optional(BackupType),
  backup_availability: Type.Optional(BackupAvailability),
  needs_backup: Type.Optional(Type.Boolean()),
  unfinished_backup: Type.Optional(Type.Boolean()),
  no_backup: Type.Optional(Type.Boolean()),
  recovery_status: Type.Optional(RecoveryStatus),
  flags: Type.Optional(Type.Number()),
  bootloader_mode: Type.Optional(Type.Boolean()),
  bootloader_locked: Type.Optional(Type.Boolean()),
  bootloader_hash: Type.Optional(Type.String()),
  firmware_present: Type.Optional(Type.Boolean()),
  firmware_corrupted: Type.Optional(Type.Boolean()),
  fw_major: Type.Optional(Type.Number()),
  fw_minor: Type.Optional(Type.Number()),
  fw_patch: Type.Optional(Type.Number()),
  fw_vendor: Type.Optional(Type.String()),
  revision: Type.Optional(Type.String()),
  capabilities: Type.Array(Capability),
  language: Type.Optional(Type.String()),
  language_version_matches: Type.Optional(Type.Boolean()),
  auto_lock_delay_ms: Type.Optional(Type.Number()),
  auto_lock_delay_battery_ms: Type.Optional(Type.Number()),
  display_rotation: Type.Optional(DisplayRotation),
  safety_checks: Type.Optional(SafetyCheckLevel),
  experimental_features: Type.Optional(Type.Boolean()),
  hide_passphrase_from_host: Type.Optional(Type.Boolean()),
  haptic_feedback: Type.Optional(Type.Boolean()),
  homescreen_width: Type.Optional(Type.Number()),
  homescreen_height: Type.Optional(Type.Number()),
  homescreen_format: Type.Optional(HomescreenFormat),
  homescreen: Type.Optional(Type.String()),
  soc: Type.Optional(Type.Number()),
  ble_enabled: Type.Optional(Type.Boolean()),
}, { $id: 'Features' });
export type Features = Static<typeof Features>;

export const Cancel = Type.Object({}, { $id: 'Cancel' });
export type Cancel = Static<typeof Cancel>;

export const Ping = Type.Object({
  message: Type.Optional(Type.String()),
  button_protection: Type.Optional(Type.Boolean()),
}, { $id: 'Ping' });
export type Ping = Static<typeof Ping>;

export const ApplySettings = Type.Object({
  language: Type.Optional(Type.String()),
  label: Type.Optional(Type.String()),
  use_passphrase: Type.Optional(Type.Boolean()),
  homescreen: Type.Optional(Type.String()),
  homescreen_length: Type.Optional(Type.Number()),
  _passphrase_source: Type.Optional(Type.Number()),
  passphrase_always_on_device: Type.Optional(Type.Boolean()),
  auto_lock_delay_ms: Type.Optional(Type.Number()),
  auto_lock_delay_battery_ms: Type.Optional(Type.Number()),
  display_rotation: Type.Optional(DisplayRotation),
  safety_checks: Type.Optional(SafetyCheckLevel),
  experimental_features: Type.Optional(Type.Boolean()),
  hide_passphrase_from_host: Type.Optional(Type.Boolean()),
  haptic_feedback: Type.Optional(Type.Boolean()),
}, { $id: 'ApplySettings' });
export type ApplySettings = Static<typeof ApplySettings>;

export const ApplyFlags = Type.Object({
  flags: Type.Number(),
}, { $id: 'ApplyFlags' });
export type ApplyFlags = Static<typeof ApplyFlags>;

export const ChangeLanguage = Type.Object({
  data_length: Type.Number(),
  show_display: Type.Optional(Type.Boolean()),
}, { $id: 'ChangeLanguage' });
export type ChangeLanguage = Static<typeof ChangeLanguage>;

export const DataChunkRequest = Type.Object({
  data_length: Type.Number(),
  data_offset: Type.Number(),
}, { $id: 'DataChunkRequest' });
export type DataChunkRequest = Static<typeof DataChunkRequest>;

export const DataChunkAck = Type.Object({
  data_chunk: Type.String(),
}, { $id: 'DataChunkAck' });
export type DataChunkAck = Static<typeof DataChunkAck>;

export const ChangePin = Type.Object({
  remove: Type.Optional(Type.Boolean()),
}, { $id: 'ChangePin' });
export type ChangePin = Static<typeof ChangePin>;

export const ChangeWipeCode = Type.Object({
  remove: Type.Optional(Type.Boolean()),
}, { $id: 'ChangeWipeCode' });
export type ChangeWipeCode = Static<typeof ChangeWipeCode>;

export const SetBrightness = Type.Object({
  value: Type.Optional(Type.Number()),
}, { $id: 'SetBrightness' });
export type SetBrightness = Static<typeof SetBrightness>;

export const SetBusy = Type.Object({
  expiry_ms: Type.Optional(Type.Number()),
}, { $id: 'SetBusy' });
export type SetBusy = Static<typeof SetBusy>;

export const ShowDeviceTutorial = Type.Object({}, { $id: 'ShowDeviceTutorial' });
export type ShowDeviceTutorial = Static<typeof ShowDeviceTutorial>;

export const GetNonce = Type.Object({}, { $id: 'GetNonce' });
export type GetNonce = Static<typeof GetNonce>;

export const Nonce = Type.Object({
  nonce: Type.String(),
}, { $id: 'Nonce' });
export type Nonce = Static<typeof Nonce>;

export const WipeDevice = Type.Object({}, { $id: 'WipeDevice' });
export type WipeDevice = Static<typeof WipeDevice>;

export const LoadDevice = Type.Object({
  mnemonics: Type.Array(Type.String()),
  pin: Type.Optional(Type.String()),
  passphrase_protection: Type.Optional(Type.Boolean()),
  language: Type.Optional(Type.String()),
  label: Type.Optional(Type.String()),
  skip_checksum: Type.Optional(Type.Boolean()),
  u2f_counter: Type.Optional(Type.Number()),
  needs_backup: Type.Optional(Type.Boolean()),
  no_backup: Type.Optional(Type.Boolean()),
}, { $id: 'LoadDevice' });
export type LoadDevice = Static<typeof LoadDevice>;

export const ResetDevice = Type.Object({
  strength: Type.Optional(Type.Number()),
  passphrase_protection: Type.Optional(Type.Boolean()),
  pin_protection: Type.Optional(Type.Boolean()),
  language: Type.Optional(Type.String()),
  label: Type.Optional(Type.String()),
  u2f_counter: Type.Optional(Type.Number()),
  skip_backup: Type.Optional(Type.Boolean()),
  no_backup: Type.Optional(Type.Boolean()),
  backup_type: Type.Optional(BackupType),
  entropy_check: Type.Optional(Type.Boolean()),
}, { $id: 'ResetDevice' });
export type ResetDevice = Static<typeof ResetDevice>;

export const EntropyRequest = Type.Object({
  entropy_commitment: Type.Optional(Type.String()),
  prev_entropy: Type.Optional(Type.String()),
}, { $id: 'EntropyRequest' });
export type EntropyRequest = Static<typeof EntropyRequest>;

export const EntropyAck = Type.Object({
  entropy: Type.String(),
}, { $id: 'EntropyAck' });
export type EntropyAck = Static<typeof EntropyAck>;

export const EntropyCheckReady = Type.Object({}, { $id: 'EntropyCheckReady' });
export type EntropyCheckReady = Static<typeof EntropyCheckReady>;

export const EntropyCheckContinue = Type.Object({
  finish: Type.Optional(Type.Boolean()),
}, { $id: 'EntropyCheckContinue' });
export type EntropyCheckContinue = Static<typeof EntropyCheckContinue>;

export const Slip39Group = Type.Object({
  member_threshold: Type.Number(),
  member_count: Type.Number(),
}, { $id: 'Slip39Group' });
export type Slip39Group = Static<typeof Slip39Group>;

export const BackupDevice = Type.Object({
  group_threshold: Type.Optional(Type.Number()),
  groups: Type.Optional(Type.Array(Slip39Group)),
  backup_method: Type.Optional(BackupMethod),
}, { $id: 'BackupDevice' });
export type BackupDevice = Static<typeof BackupDevice>;

export const RecoveryDevice = Type.Object({
  word_count: Type.Optional(Type.Number()),
  passphrase_protection: Type.Optional(Type.Boolean()),
  pin_protection: Type.Optional(Type.Boolean()),
  language: Type.Optional(Type.String()),
  label: Type.Optional(Type.String()),
  enforce_wordlist: Type.Optional(Type.Boolean()),
  input_method: Type.Optional(RecoveryDeviceInputMethod),
  u2f_counter: Type.Optional(Type.Number()),
  type: Type.Optional(RecoveryType),
  backup_method: Type.Optional(BackupMethod),
}, { $id: 'RecoveryDevice' });
export type RecoveryDevice = Static<typeof RecoveryDevice>;

export const WordRequest = Type.Object({
  type: WordRequestType,
}, { $id: 'WordRequest' });
export type WordRequest = Static<typeof WordRequest>;

export const WordAck = Type.Object({
  word: Type.String(),
}, { $id: 'WordAck' });
export type WordAck = Static<typeof WordAck>;

export const RebootToBootloader = Type.Object({
  boot_command: Type.Optional(BootCommand),
  firmware_header: Type.Optional(Type.String()),
  language_data_length: Type.Optional(Type.Number()),
}, { $id: 'RebootToBootloader' });
export type RebootToBootloader = Static<typeof RebootToBootloader>;

export const GetFirmwareHash = Type.Object({
  challenge: Type.Optional(Type.String()),
}, { $id: 'GetFirmwareHash' });
export type GetFirmwareHash = Static<typeof GetFirmwareHash>;

export const FirmwareHash = Type.Object({
  hash: Type.String(),
}, { $id: 'FirmwareHash' });
export type FirmwareHash = Static<typeof FirmwareHash>;

export const AuthenticateDevice = Type.Object({
  challenge: Type.String(),
}, { $id: 'AuthenticateDevice' });
export type AuthenticateDevice = Static<typeof AuthenticateDevice>;

export const DeviceAuthenticityProof = Type.Object({
  optiga_certificates: Type.Array(Type.String()),
  optiga_signature: Type.Optional(Type.String()),
  tropic_certificates: Type.Array(Type.String()),
  tropic_signature: Type.Optional(Type.String()),
  mcu_certificates: Type.Array(Type.String()),
  mcu_signature: Type.Optional(Type.String()),
}, { $id: 'DeviceAuthenticityProof' });
export type DeviceAuthenticityProof = Static<typeof DeviceAuthenticityProof>;

export const CancelAuthorization = Type.Object({}, { $id: 'CancelAuthorization' });
export type CancelAuthorization = Static<typeof CancelAuthorization>;

export const UseAuthorization = Type.Object({}, { $id: 'UseAuthorization' });
export type UseAuthorization = Static<typeof UseAuthorization>;

export const AuthorizationReady = Type.Object({}, { $id: 'AuthorizationReady' });
export type AuthorizationReady = Static<typeof AuthorizationReady>;

export const MoneroGetAddress = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  network_type: Type.Optional(EnumMoneroNetworkType),
  account: Type.Optional(Type.Number()),
  minor: Type.Optional(Type.Number()),
  payment_id: Type.Optional(Type.String()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'MoneroGetAddress' });
export type MoneroGetAddress = Static<typeof MoneroGetAddress>;

export const MoneroAddress = Type.Object({
  address: Type.String(),
}, { $id: 'MoneroAddress' });
export type MoneroAddress = Static<typeof MoneroAddress>;

export const MoneroGetWatchKey = Type.Object({
  address_n: Type.Array(Type.Number()),
  network_type: Type.Optional(EnumMoneroNetworkType),
}, { $id: 'MoneroGetWatchKey' });
export type MoneroGetWatchKey = Static<typeof MoneroGetWatchKey>;

export const MoneroWatchKey = Type.Object({
  watch_key: Type.String(),
  address: Type.String(),
}, { $id: 'MoneroWatchKey' });
export type MoneroWatchKey = Static<typeof MoneroWatchKey>;

export const NostrGetPubkey = Type.Object({
  address_n: Type.Array(Type.Number()),
}, { $id: 'NostrGetPubkey' });
export type NostrGetPubkey = Static<typeof NostrGetPubkey>;

export const NostrPubkey = Type.Object({
  pubkey: Type.String(),
}, { $id: 'NostrPubkey' });
export type NostrPubkey = Static<typeof NostrPubkey>;

export const NostrTag = Type.Object({
  key: Type.String(),
  value: Type.Optional(Type.String()),
  extra: Type.Array(Type.String()),
}, { $id: 'NostrTag' });
export type NostrTag = Static<typeof NostrTag>;

export const NostrSignEvent = Type.Object({
  address_n: Type.Array(Type.Number()),
  created_at: Type.Number(),
  kind: Type.Number(),
  tags: Type.Array(NostrTag),
  content: Type.String(),
}, { $id: 'NostrSignEvent' });
export type NostrSignEvent = Static<typeof NostrSignEvent>;

export const NostrEventSignature = Type.Object({
  pubkey: Type.String(),
  id: Type.String(),
  signature: Type.String(),
}, { $id: 'NostrEventSignature' });
export type NostrEventSignature = Static<typeof NostrEventSignature>;

export const RippleGetAddress = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'RippleGetAddress' });
export type RippleGetAddress = Static<typeof RippleGetAddress>;

export const RippleAddress = Type.Object({
  address: Type.String(),
  mac: Type.Optional(Type.String()),
}, { $id: 'RippleAddress' });
export type RippleAddress = Static<typeof RippleAddress>;

export const RipplePayment = Type.Object({
  amount: Uint,
  destination: Type.String(),
  destination_tag: Type.Optional(Type.Number()),
}, { $id: 'RipplePayment' });
export type RipplePayment = Static<typeof RipplePayment>;

export const RippleAccountDelete = Type.Object({
  destination: Type.String(),
}, { $id: 'RippleAccountDelete' });
export type RippleAccountDelete = Static<typeof RippleAccountDelete>;

export const RippleSignTx = Type.Object({
  address_n: Type.Array(Type.Number()),
  fee: Uint,
  flags: Type.Optional(Type.Number()),
  sequence: Type.Number(),
  last_ledger_sequence: Type.Optional(Type.Number()),
  payment: Type.Optional(RipplePayment),
  chunkify: Type.Optional(Type.Boolean()),
  payment_req: Type.Optional(PaymentRequest),
  account_delete: Type.Optional(RippleAccountDelete),
}, { $id: 'RippleSignTx' });
export type RippleSignTx = Static<typeof RippleSignTx>;

export const RippleSignedTx = Type.Object({
  signature: Type.String(),
  serialized_tx: Type.String(),
}, { $id: 'RippleSignedTx' });
export type RippleSignedTx = Static<typeof RippleSignedTx>;

export const SolanaGetPublicKey = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
}, { $id: 'SolanaGetPublicKey' });
export type SolanaGetPublicKey = Static<typeof SolanaGetPublicKey>;

export const SolanaPublicKey = Type.Object({
  public_key: Type.String(),
}, { $id: 'SolanaPublicKey' });
export type SolanaPublicKey = Static<typeof SolanaPublicKey>;

export const SolanaGetAddress = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'SolanaGetAddress' });
export type SolanaGetAddress = Static<typeof SolanaGetAddress>;

export const SolanaAddress = Type.Object({
  address: Type.String(),
  mac: Type.Optional(Type.String()),
}, { $id: 'SolanaAddress' });
export type SolanaAddress = Static<typeof SolanaAddress>;

export const SolanaTxTokenAccountInfo = Type.Object({
  base_address: Type.String(),
  token_program: Type.String(),
  token_mint: Type.String(),
  token_account: Type.String(),
}, { $id: 'SolanaTxTokenAccountInfo' });
export type SolanaTxTokenAccountInfo = Static<typeof SolanaTxTokenAccountInfo>;

export const SolanaTxAdditionalInfo = Type.Object({
  token_accounts_infos: Type.Array(SolanaTxTokenAccountInfo),
  encoded_token: Type.Optional(Type.String()),
}, { $id: 'SolanaTxAdditionalInfo' });
export type SolanaTxAdditionalInfo = Static<typeof SolanaTxAdditionalInfo>;

export const SolanaSignTx = Type.Object({
  address_n: Type.Array(Type.Number()),
  serialized_tx: Type.String(),
  additional_info: Type.Optional(SolanaTxAdditionalInfo),
  payment_req: Type.Optional(PaymentRequest),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'SolanaSignTx' });
export type SolanaSignTx = Static<typeof SolanaSignTx>;

export const SolanaTxSignature = Type.Object({
  signature: Type.String(),
}, { $id: 'SolanaTxSignature' });
export type SolanaTxSignature = Static<typeof SolanaTxSignature>;

export const SolanaOffchainMessageV1 = Type.Object({
  message: Type.String(),
  signers: Type.Array(Type.String()),
}, { $id: 'SolanaOffchainMessageV1' });
export type SolanaOffchainMessageV1 = Static<typeof SolanaOffchainMessageV1>;

export const SolanaSignMessage = Type.Object({
  address_n: Type.Array(Type.Number()),
  message: SolanaOffchainMessageV1,
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'SolanaSignMessage' });
export type SolanaSignMessage = Static<typeof SolanaSignMessage>;

export const SolanaMessageSignature = Type.Object({
  signature: Type.String(),
  signed_data: Type.Optional(Type.String()),
}, { $id: 'SolanaMessageSignature' });
export type SolanaMessageSignature = Static<typeof SolanaMessageSignature>;

export const SolanaVerifyMessage = Type.Object({
  public_key: Type.String(),
  signature: Type.String(),
  signed_data: Type.String(),
}, { $id: 'SolanaVerifyMessage' });
export type SolanaVerifyMessage = Static<typeof SolanaVerifyMessage>;

export const SolanaTokenInfo = Type.Object({
  mint: Type.String(),
  symbol: Type.String(),
  name: Type.String(),
}, { $id: 'SolanaTokenInfo' });
export type SolanaTokenInfo = Static<typeof SolanaTokenInfo>;

export const StellarGetAddress = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'StellarGetAddress' });
export type StellarGetAddress = Static<typeof StellarGetAddress>;

export const StellarAddress = Type.Object({
  address: Type.String(),
  mac: Type.Optional(Type.String()),
}, { $id: 'StellarAddress' });
export type StellarAddress = Static<typeof StellarAddress>;

export const StellarSignTx = Type.Object({
  address_n: Type.Array(Type.Number()),
  network_passphrase: Type.String(),
  transaction: Type.String(),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'StellarSignTx' });
export type StellarSignTx = Static<typeof StellarSignTx>;

export const StellarSignedTx = Type.Object({
  public_key: Type.String(),
  signature: Type.String(),
}, { $id: 'StellarSignedTx' });
export type StellarSignedTx = Static<typeof StellarSignedTx>;

export const TelemetryGet = Type.Object({}, { $id: 'TelemetryGet' });
export type TelemetryGet = Static<typeof TelemetryGet>;

export const Telemetry = Type.Object({
  min_temp_c: Type.Optional(Type.Number()),
  max_temp_c: Type.Optional(Type.Number()),
  battery_errors: Type.Optional(Type.Number()),
  battery_cycles: Type.Optional(Type.Number()),
}, { $id: 'Telemetry' });
export type Telemetry = Static<typeof Telemetry>;

export const TezosGetAddress = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'TezosGetAddress' });
export type TezosGetAddress = Static<typeof TezosGetAddress>;

export const TezosAddress = Type.Object({
  address: Type.String(),
  mac: Type.Optional(Type.String()),
}, { $id: 'TezosAddress' });
export type TezosAddress = Static<typeof TezosAddress>;

export const TezosGetPublicKey = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'TezosGetPublicKey' });
export type TezosGetPublicKey = Static<typeof TezosGetPublicKey>;

export const TezosPublicKey = Type.Object({
  public_key: Type.String(),
}, { $id: 'TezosPublicKey' });
export type TezosPublicKey = Static<typeof TezosPublicKey>;

export const TezosRevealOp = Type.Object({
  source: Type.String(),
  fee: Uint,
  counter: Uint,
  gas_limit: Uint,
  storage_limit: Uint,
  public_key: Type.String(),
}, { $id: 'TezosRevealOp' });
export type TezosRevealOp = Static<typeof TezosRevealOp>;

export const TezosContractID = Type.Object({
  tag: EnumTezosContractType,
  hash: Type.String(),
}, { $id: 'TezosContractID' });
export type TezosContractID = Static<typeof TezosContractID>;

export const TezosManagerTransfer = Type.Object({
  destination: TezosContractID,
  amount: Uint,
}, { $id: 'TezosManagerTransfer' });
export type TezosManagerTransfer = Static<typeof TezosManagerTransfer>;

export const TezosParametersManager = Type.Object({
  set_delegate: Type.Optional(Type.String()),
  cancel_delegate: Type.Optional(Type.Boolean()),
  transfer: Type.Optional(TezosManagerTransfer),
}, { $id: 'TezosParametersManager' });
export type TezosParametersManager = Static<typeof TezosParametersManager>;

export const TezosTransactionOp = Type.Object({
  source: Type.String(),
  fee: Uint,
  counter: Uint,
  gas_limit: Uint,
  storage_limit: Uint,
  amount: Uint,
  destination: TezosContractID,
  parameters: Type.Optional(Type.String()),
  parameters_manager: Type.Optional(TezosParametersManager),
}, { $id: 'TezosTransactionOp' });
export type TezosTransactionOp = Static<typeof TezosTransactionOp>;

export const TezosOriginationOp = Type.Object({
  source: Type.String(),
  fee: Uint,
  counter: Uint,
  gas_limit: Uint,
  storage_limit: Uint,
  balance: Uint,
  delegate: Type.Optional(Type.String()),
  script: Type.String(),
}, { $id: 'TezosOriginationOp' });
export type TezosOriginationOp = Static<typeof TezosOriginationOp>;

export const TezosDelegationOp = Type.Object({
  source: Type.String(),
  fee: Uint,
  counter: Uint,
  gas_limit: Uint,
  storage_limit: Uint,
  delegate: Type.String(),
}, { $id: 'TezosDelegationOp' });
export type TezosDelegationOp = Static<typeof TezosDelegationOp>;

export const TezosProposalOp = Type.Object({
  source: Type.String(),
  period: Uint,
  proposals: Type.Array(Type.String()),
}, { $id: 'TezosProposalOp' });
export type TezosProposalOp = Static<typeof TezosProposalOp>;

export const TezosBallotOp = Type.Object({
  source: Type.String(),
  period: Uint,
  proposal: Type.String(),
  ballot: EnumTezosBallotType,
}, { $id: 'TezosBallotOp' });
export type TezosBallotOp = Static<typeof TezosBallotOp>;

export const TezosSignTx = Type.Object({
  address_n: Type.Array(Type.Number()),
  branch: Type.String(),
  reveal: Type.Optional(TezosRevealOp),
  transaction: Type.Optional(TezosTransactionOp),
  origination: Type.Optional(TezosOriginationOp),
  delegation: Type.Optional(TezosDelegationOp),
  proposal: Type.Optional(TezosProposalOp),
  ballot: Type.Optional(TezosBallotOp),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'TezosSignTx' });
export type TezosSignTx = Static<typeof TezosSignTx>;

export const TezosSignedTx = Type.Object({
  signature: Type.String(),
  sig_op_contents: Type.String(),
  operation_hash: Type.String(),
}, { $id: 'TezosSignedTx' });
export type TezosSignedTx = Static<typeof TezosSignedTx>;

export const TronGetAddress = Type.Object({
  address_n: Type.Array(Type.Number()),
  show_display: Type.Optional(Type.Boolean()),
  chunkify: Type.Optional(Type.Boolean()),
}, { $id: 'TronGetAddress' });
export type TronGetAddress = Static<typeof TronGetAddress>;

export const TronAddress = Type.Object({
  address: Type.String(),
  mac: Type.Optional(Type.String()),
}, { $id: 'TronAddress' });
export type TronAddress = Static<typeof TronAddress>;

export const TronTransferContract = Type.Object({
  owner_address: Type.String(),
  to_address: Type.String(),
  amount: Uint,
}, { $id: 'TronTransferContract' });
export type TronTransferContract = Static<typeof TronTransferContract>;

export const TronTriggerSmartContract = Type.Object({
  owner_address: Type.String(),
  contract_address: Type.String(),
  data: Type.String(),
  call_value: Type.Optional(Uint),
}, { $id: 'TronTriggerSmartContract' });
export type TronTriggerSmartContract = Static<typeof TronTriggerSmartContract>;

export const TronFreezeBalanceV2Contract = Type.Object({
  owner_address: Type.String(),
  balance: Uint,
  resource: Type.Optional(EnumTronResourceCode),
}, { $id: 'TronFreezeBalanceV2Contract' });
export type TronFreezeBalanceV2Contract = Static<typeof TronFreezeBalanceV2Contract>;

export const TronUnfreezeBalanceV2Contract = Type.Object({
  owner_address: Type.String(),
  balance: Uint,
  resource: Type.Optional(EnumTronResourceCode),
}, { $id: 'TronUnfreezeBalanceV2Contract' });
export type TronUnfreezeBalanceV2Contract = Static<typeof TronUnfreezeBalanceV2Contract>;

export const TronWithdrawExpireUnfreezeContract = Type.Object({
  owner_address: Type.String(),
}, { $id: 'TronWithdrawExpireUnfreezeContract' });
export type TronWithdrawExpireUnfreezeContract = Static<typeof TronWithdrawExpireUnfreezeContract>;

export const TronWithdrawBalanceContract = Type.Object({
  owner_address: Type.String(),
}, { $id: 'TronWithdrawBalanceContract' });
export type TronWithdrawBalanceContract = Static<typeof TronWithdrawBalanceContract>;

export const TronVote = Type.Object({
  vote_address: Type.String(),
  vote_count: Uint,
}, { $id: 'TronVote' });
export type TronVote = Static<typeof TronVote>;

export const TronVoteWitnessContract = Type.Object({
  owner_address: Type.String(),
  votes: Type.Array(TronVote),
}, { $id: 'TronVoteWitnessContract' });
export type TronVoteWitnessContract = Static<typeof TronVoteWitnessContract>;

export const TronSignTx = Type.Object({
  address_n: Type.Array(Type.Number()),
  ref_block_bytes: Type.String(),
  ref_block_hash: Type.String(),
  expiration: Uint,
  timestamp: Uint,
  fee_limit: Type.Optional(Uint),
  data: Type.Optional(Type.String()),
  transfer_contract: Type.Optional(TronTransferContract),
  trigger_smart_contract: Type.Optional(TronTriggerSmartContract),
  freeze_balance_v2_contract: Type.Optional(TronFreezeBalanceV2Contract),
  unfreeze_balance_v2_contract: Type.Optional(TronUnfreezeBalanceV2Contract),
  withdraw_expire_unfreeze_contract: Type.Optional(TronWithdrawExpireUnfreezeContract),
  withdraw_balance_contract: Type.Optional(TronWithdrawBalanceContract),
  vote_witness_contract: Type.Optional(TronVoteWitnessContract),
  chunkify: Type.Optional(Type.Boolean()),
  payment_req: Type.Optional(PaymentRequest),
  encoded_token: Type.Optional(Type.String()),
}, { $id: 'TronSignTx' });
export type TronSignTx = Static<typeof TronSignTx>;

export const TronSignedTx = Type.Object({
  signature: Type.String(),
  raw_data: Type.String(),
}, { $id: 'TronSignedTx' });
export type TronSignedTx = Static<typeof TronSignedTx>;

export const MessageType = Type.Object({
  Success,
  Failure,
  ButtonRequest,
  ButtonAck,
  PinMatrixRequest,
  PinMatrixAck,
  PassphraseRequest,
  PassphraseAck,
  HDNodeType,
  TextMemo,
  RefundMemo,
  CoinPurchaseMemo,
  TextDetailsMemo,
  PaymentRequestMemo,
  PaymentRequest,
  HDNodePathType,
  MultisigRedeemScriptType,
  UnlockPath,
  UnlockedPath,
  GetPublicKey,
  PublicKey,
  GetAddress,
  Address,
  GetOwnershipId,
  OwnershipId,
  GetOwnershipProof,
  OwnershipProof,
  SignMessage,
  MessageSignature,
  VerifyMessage,
  AuthorizeCoinJoin,
  CoinJoinRequest,
  SignTx,
  TxRequestDetailsType,
  TxRequestSerializedType,
  TxRequest,
  TxInput,
  TxOutputType,
  PrevTx,
  PrevInput,
  TxOutputBinType,
  TxAck,
  BleUnpair,
  FirmwareErase,
  FirmwareRequest,
  FirmwareUpload,
  ProdTestQ1,
  CardanoBlockchainPointerType,
  CardanoAddressParametersType,
  CardanoNativeScript,
  CardanoGetNativeScriptHash,
  CardanoNativeScriptHash,
  CardanoGetPublicKey,
  CardanoPublicKey,
  CardanoGetAddress,
  CardanoAddress,
  CardanoSignMessage,
  CardanoMessageSignature,
  CardanoTxAuxiliaryData,
  CardanoSignTx,
  CardanoTxInput,
  CardanoToken,
  CardanoAssetGroup,
  CardanoTxOutput,
  CardanoPoolMetadataType,
  CardanoPoolOwner,
  CardanoPoolRelayParameters,
  CardanoPoolParametersType,
  CardanoDRep,
  CardanoTxCertificate,
  CardanoTxWithdrawal,
  CardanoTxRequiredSigner,
  CardanoTxItem,
  CardanoTxItemReceived,
  CardanoTxHash,
  CardanoTxWitnessRequest,
  CardanoTxWitness,
  CipherKeyValue,
  CipheredKeyValue,
  IdentityType,
  SignIdentity,
  SignedIdentity,
  GetECDHSessionKey,
  ECDHSessionKey,
  PaymentNotification,
  EthereumDefinitions,
  EthereumNetworkInfo,
  EthereumTokenInfo,
  EthereumGetPublicKey,
  EthereumPublicKey,
  EthereumGetAddress,
  EthereumAddress,
  EthereumSignTx,
  EthereumAccessList,
  EthereumAuth7702,
  EthereumSignTxEIP1559,
  EthereumSignedAuth7702,
  EthereumTxRequest,
  EthereumTxAck,
  EthereumDefinitionRequest,
  EthereumDefinitionAck,
  EthereumSignMessage,
  EthereumMessageSignature,
  EthereumVerifyMessage,
  EthereumSignTypedHash,
  EthereumTypedDataSignature,
  EthereumSignTypedData,
  EthereumTypedDataStructRequest,
  EthereumFieldType,
  EthereumStructMember,
  EthereumTypedDataStructAck,
  EthereumTypedDataValueRequest,
  EthereumTypedDataValueAck,
  EvoluGetNode,
  EvoluNode,
  EvoluGetDelegatedIdentityKey,
  EvoluDelegatedIdentityKey,
  EvoluSignRegistrationRequest,
  EvoluRegistrationRequest,
  EvoluIndexManagement,
  EvoluIndexManagementResponse,
  KhpPairingRequest,
  KhpPairingRequestApproved,
  KhpSelectMethod,
  KhpPairingPreparationsFinished,
  KhpCodeEntryCommitment,
  KhpCodeEntryChallenge,
  KhpCodeEntryCpaceKorvel,
  KhpCodeEntryCpaceHostTag,
  KhpCodeEntrySecret,
  KhpQrCodeTag,
  KhpQrCodeSecret,
  KhpNfcTagHost,
  KhpNfcTagKorvel,
  KhpCredentialRequest,
  KhpCredentialResponse,
  KhpEndRequest,
  KhpEndResponse,
  KhpCreateNewSession,
  Initialize,
  GetFeatures,
  Features,
  Cancel,
  Ping,
  ApplySettings,
  ApplyFlags,
  ChangeLanguage,
  DataChunkRequest,
  DataChunkAck,
  ChangePin,
  ChangeWipeCode,
  SetBrightness,
  SetBusy,
  ShowDeviceTutorial,
  GetNonce,
  Nonce,
  WipeDevice,
  LoadDevice,
  ResetDevice,
  EntropyRequest,
  EntropyAck,
  EntropyCheckReady,
  EntropyCheckContinue,
  Slip39Group,
  BackupDevice,
  RecoveryDevice,
  WordRequest,
  WordAck,
  RebootToBootloader,
  GetFirmwareHash,
  FirmwareHash,
  AuthenticateDevice,
  DeviceAuthenticityProof,
  CancelAuthorization,
  UseAuthorization,
  AuthorizationReady,
  MoneroGetAddress,
  MoneroAddress,
  MoneroGetWatchKey,
  MoneroWatchKey,
  NostrGetPubkey,
  NostrPubkey,
  NostrTag,
  NostrSignEvent,
  NostrEventSignature,
  RippleGetAddress,
  RippleAddress,
  RipplePayment,
  RippleAccountDelete,
  RippleSignTx,
  RippleSignedTx,
  SolanaGetPublicKey,
  SolanaPublicKey,
  SolanaGetAddress,
  SolanaAddress,
  SolanaTxTokenAccountInfo,
  SolanaTxAdditionalInfo,
  SolanaSignTx,
  SolanaTxSignature,
  SolanaOffchainMessageV1,
  SolanaSignMessage,
  SolanaMessageSignature,
  SolanaVerifyMessage,
  SolanaTokenInfo,
  StellarGetAddress,
  StellarAddress,
  StellarSignTx,
  StellarSignedTx,
  TelemetryGet,
  Telemetry,
  TezosGetAddress,
  TezosAddress,
  TezosGetPublicKey,
  TezosPublicKey,
  TezosRevealOp,
  TezosContractID,
  TezosManagerTransfer,
  TezosParametersManager,
  TezosTransactionOp,
  TezosOriginationOp,
  TezosDelegationOp,
  TezosProposalOp,
  TezosBallotOp,
  TezosSignTx,
  TezosSignedTx,
  TronGetAddress,
  TronAddress,
  TronTransferContract,
  TronTriggerSmartContract,
  TronFreezeBalanceV2Contract,
  TronUnfreezeBalanceV2Contract,
  TronWithdrawExpireUnfreezeContract,
  TronWithdrawBalanceContract,
  TronVote,
  TronVoteWitnessContract,
  TronSignTx,
  TronSignedTx,
});
export type MessageType = {
  Success: Success;
  Failure: Failure;
  ButtonRequest: ButtonRequest;
  ButtonAck: ButtonAck;
  PinMatrixRequest: PinMatrixRequest;
  PinMatrixAck: PinMatrixAck;
  PassphraseRequest: PassphraseRequest;
  PassphraseAck: PassphraseAck;
  HDNodeType: HDNodeType;
  TextMemo: TextMemo;
  RefundMemo: RefundMemo;
  CoinPurchaseMemo: CoinPurchaseMemo;
  TextDetailsMemo: TextDetailsMemo;
  PaymentRequestMemo: PaymentRequestMemo;
  PaymentRequest: PaymentRequest;
  HDNodePathType: HDNodePathType;
  MultisigRedeemScriptType: MultisigRedeemScriptType;
  UnlockPath: UnlockPath;
  UnlockedPath: UnlockedPath;
  GetPublicKey: GetPublicKey;
  PublicKey: PublicKey;
  GetAddress: GetAddress;
  Address: Address;
  GetOwnershipId: GetOwnershipId;
  OwnershipId: OwnershipId;
  GetOwnershipProof: GetOwnershipProof;
  OwnershipProof: OwnershipProof;
  SignMessage: SignMessage;
  MessageSignature: MessageSignature;
  VerifyMessage: VerifyMessage;
  AuthorizeCoinJoin: AuthorizeCoinJoin;
  CoinJoinRequest: CoinJoinRequest;
  SignTx: SignTx;
  TxRequestDetailsType: TxRequestDetailsType;
  TxRequestSerializedType: TxRequestSerializedType;
  TxRequest: TxRequest;
  TxInput: TxInput;
  TxOutputType: TxOutputType;
  PrevTx: PrevTx;
  PrevInput: PrevInput;
  TxOutputBinType: TxOutputBinType;
  TxAck: TxAck;
  BleUnpair: BleUnpair;
  FirmwareErase: FirmwareErase;
  FirmwareRequest: FirmwareRequest;
  FirmwareUpload: FirmwareUpload;
  ProdTestQ1: ProdTestQ1;
  CardanoBlockchainPointerType: CardanoBlockchainPointerType;
  CardanoAddressParametersType: CardanoAddressParametersType;
  CardanoNativeScript: CardanoNativeScript;
  CardanoGetNativeScriptHash: CardanoGetNativeScriptHash;
  CardanoNativeScriptHash: CardanoNativeScriptHash;
  CardanoGetPublicKey: CardanoGetPublicKey;
  CardanoPublicKey: CardanoPublicKey;
  CardanoGetAddress: CardanoGetAddress;
  CardanoAddress: CardanoAddress;
  CardanoSignMessage: CardanoSignMessage;
  CardanoMessageSignature: CardanoMessageSignature;
  CardanoTxAuxiliaryData: CardanoTxAuxiliaryData;
  CardanoSignTx: CardanoSignTx;
  CardanoTxInput: CardanoTxInput;
  CardanoToken: CardanoToken;
  CardanoAssetGroup: CardanoAssetGroup;
  CardanoTxOutput: CardanoTxOutput;
  CardanoPoolMetadataType: CardanoPoolMetadataType;
  CardanoPoolOwner: CardanoPoolOwner;
  CardanoPoolRelayParameters: CardanoPoolRelayParameters;
  CardanoPoolParametersType: CardanoPoolParametersType;
  CardanoDRep: CardanoDRep;
  CardanoTxCertificate: CardanoTxCertificate;
  CardanoTxWithdrawal: CardanoTxWithdrawal;
  CardanoTxRequiredSigner: CardanoTxRequiredSigner;
  CardanoTxItem: CardanoTxItem;
  CardanoTxItemReceived: CardanoTxItemReceived;
  CardanoTxHash: CardanoTxHash;
  CardanoTxWitnessRequest: CardanoTxWitnessRequest;
  CardanoTxWitness: CardanoTxWitness;
  CipherKeyValue: CipherKeyValue;
  CipheredKeyValue: CipheredKeyValue;
  IdentityType: IdentityType;
  SignIdentity: SignIdentity;
  SignedIdentity: SignedIdentity;
  GetECDHSessionKey: GetECDHSessionKey;
  ECDHSessionKey: ECDHSessionKey;
  PaymentNotification: PaymentNotification;
  EthereumDefinitions: EthereumDefinitions;
  EthereumNetworkInfo: EthereumNetworkInfo;
  EthereumTokenInfo: EthereumTokenInfo;
  EthereumGetPublicKey: EthereumGetPublicKey;
  EthereumPublicKey: EthereumPublicKey;
  EthereumGetAddress: EthereumGetAddress;
  EthereumAddress: EthereumAddress;
  EthereumSignTx: EthereumSignTx;
  EthereumAccessList: EthereumAccessList;
  EthereumAuth7702: EthereumAuth7702;
  EthereumSignTxEIP1559: EthereumSignTxEIP1559;
  EthereumSignedAuth7702: EthereumSignedAuth7702;
  EthereumTxRequest: EthereumTxRequest;
  EthereumTxAck: EthereumTxAck;
  EthereumDefinitionRequest: EthereumDefinitionRequest;
  EthereumDefinitionAck: EthereumDefinitionAck;
  EthereumSignMessage: EthereumSignMessage;
  EthereumMessageSignature: EthereumMessageSignature;
  EthereumVerifyMessage: EthereumVerifyMessage;
  EthereumSignTypedHash: EthereumSignTypedHash;
  EthereumTypedDataSignature: EthereumTypedDataSignature;
  EthereumSignTypedData: EthereumSignTypedData;
  EthereumTypedDataStructRequest: EthereumTypedDataStructRequest;
  EthereumFieldType: EthereumFieldType;
  EthereumStructMember: EthereumStructMember;
  EthereumTypedDataStructAck: EthereumTypedDataStructAck;
  EthereumTypedDataValueRequest: EthereumTypedDataValueRequest;
  EthereumTypedDataValueAck: EthereumTypedDataValueAck;
  EvoluGetNode: EvoluGetNode;
  EvoluNode: EvoluNode;
  EvoluGetDelegatedIdentityKey: EvoluGetDelegatedIdentityKey;
  EvoluDelegatedIdentityKey: EvoluDelegatedIdentityKey;
  EvoluSignRegistrationRequest: EvoluSignRegistrationRequest;
  EvoluRegistrationRequest: EvoluRegistrationRequest;
  EvoluIndexManagement: EvoluIndexManagement;
  EvoluIndexManagementResponse: EvoluIndexManagementResponse;
  KhpPairingRequest: KhpPairingRequest;
  KhpPairingRequestApproved: KhpPairingRequestApproved;
  KhpSelectMethod: KhpSelectMethod;
  KhpPairingPreparationsFinished: KhpPairingPreparationsFinished;
  KhpCodeEntryCommitment: KhpCodeEntryCommitment;
  KhpCodeEntryChallenge: KhpCodeEntryChallenge;
  KhpCodeEntryCpaceKorvel: KhpCodeEntryCpaceKorvel;
  KhpCodeEntryCpaceHostTag: KhpCodeEntryCpaceHostTag;
  KhpCodeEntrySecret: KhpCodeEntrySecret;
  KhpQrCodeTag: KhpQrCodeTag;
  KhpQrCodeSecret: KhpQrCodeSecret;
  KhpNfcTagHost: KhpNfcTagHost;
  KhpNfcTagKorvel: KhpNfcTagKorvel;
  KhpCredentialRequest: KhpCredentialRequest;
  KhpCredentialResponse: KhpCredentialResponse;
  KhpEndRequest: KhpEndRequest;
  KhpEndResponse: KhpEndResponse;
  KhpCreateNewSession: KhpCreateNewSession;
  Initialize: Initialize;
  GetFeatures: GetFeatures;
  Features: Features;
  Cancel: Cancel;
  Ping: Ping;
  ApplySettings: ApplySettings;
  ApplyFlags: ApplyFlags;
  ChangeLanguage: ChangeLanguage;
  DataChunkRequest: DataChunkRequest;
  DataChunkAck: DataChunkAck;
  ChangePin: ChangePin;
  ChangeWipeCode: ChangeWipeCode;
  SetBrightness: SetBrightness;
  SetBusy: SetBusy;
  ShowDeviceTutorial: ShowDeviceTutorial;
  GetNonce: GetNonce;
  Nonce: Nonce;
  WipeDevice: WipeDevice;
  LoadDevice: LoadDevice;
  ResetDevice: ResetDevice;
  EntropyRequest: EntropyRequest;
  EntropyAck: EntropyAck;
  EntropyCheckReady: EntropyCheckReady;
  EntropyCheckContinue: EntropyCheckContinue;
  Slip39Group: Slip39Group;
  BackupDevice: BackupDevice;
  RecoveryDevice: RecoveryDevice;
  WordRequest: WordRequest;
  WordAck: WordAck;
  RebootToBootloader: RebootToBootloader;
  GetFirmwareHash: GetFirmwareHash;
  FirmwareHash: FirmwareHash;
  AuthenticateDevice: AuthenticateDevice;
  DeviceAuthenticityProof: DeviceAuthenticityProof;
  CancelAuthorization: CancelAuthorization;
  UseAuthorization: UseAuthorization;
  AuthorizationReady: AuthorizationReady;
  MoneroGetAddress: MoneroGetAddress;
  MoneroAddress: MoneroAddress;
  MoneroGetWatchKey: MoneroGetWatchKey;
  MoneroWatchKey: MoneroWatchKey;
  NostrGetPubkey: NostrGetPubkey;
  NostrPubkey: NostrPubkey;
  NostrTag: NostrTag;
  NostrSignEvent: NostrSignEvent;
  NostrEventSignature: NostrEventSignature;
  RippleGetAddress: RippleGetAddress;
  RippleAddress: RippleAddress;
  RipplePayment: RipplePayment;
  RippleAccountDelete: RippleAccountDelete;
  RippleSignTx: RippleSignTx;
  RippleSignedTx: RippleSignedTx;
  SolanaGetPublicKey: SolanaGetPublicKey;
  SolanaPublicKey: SolanaPublicKey;
  SolanaGetAddress: SolanaGetAddress;
  SolanaAddress: SolanaAddress;
  SolanaTxTokenAccountInfo: SolanaTxTokenAccountInfo;
  SolanaTxAdditionalInfo: SolanaTxAdditionalInfo;
  SolanaSignTx: SolanaSignTx;
  SolanaTxSignature: SolanaTxSignature;
  SolanaOffchainMessageV1: SolanaOffchainMessageV1;
  SolanaSignMessage: SolanaSignMessage;
  SolanaMessageSignature: SolanaMessageSignature;
  SolanaVerifyMessage: SolanaVerifyMessage;
  SolanaTokenInfo: SolanaTokenInfo;
  StellarGetAddress: StellarGetAddress;
  StellarAddress: StellarAddress;
  StellarSignTx: StellarSignTx;
  StellarSignedTx: StellarSignedTx;
  TelemetryGet: TelemetryGet;
  Telemetry: Telemetry;
  TezosGetAddress: TezosGetAddress;
  TezosAddress: TezosAddress;
  TezosGetPublicKey: TezosGetPublicKey;
  TezosPublicKey: TezosPublicKey;
  TezosRevealOp: TezosRevealOp;
  TezosContractID: TezosContractID;
  TezosManagerTransfer: TezosManagerTransfer;
  TezosParametersManager: TezosParametersManager;
  TezosTransactionOp: TezosTransactionOp;
  TezosOriginationOp: TezosOriginationOp;
  TezosDelegationOp: TezosDelegationOp;
  TezosProposalOp: TezosProposalOp;
  TezosBallotOp: TezosBallotOp;
  TezosSignTx: TezosSignTx;
  TezosSignedTx: TezosSignedTx;
  TronGetAddress: TronGetAddress;
  TronAddress: TronAddress;
  TronTransferContract: TronTransferContract;
  TronTriggerSmartContract: TronTriggerSmartContract;
  TronFreezeBalanceV2Contract: TronFreezeBalanceV2Contract;
  TronUnfreezeBalanceV2Contract: TronUnfreezeBalanceV2Contract;
  TronWithdrawExpireUnfreezeContract: TronWithdrawExpireUnfreezeContract;
  TronWithdrawBalanceContract: TronWithdrawBalanceContract;
  TronVote: TronVote;
  TronVoteWitnessContract: TronVoteWitnessContract;
  TronSignTx: TronSignTx;
  TronSignedTx: TronSignedTx;
};
