// Written by generate.mjs from the protocol files. Do not edit.

export enum Enum_FailureType {
  Failure_UnexpectedMessage = 1,
  Failure_ButtonExpected = 2,
  Failure_DataError = 3,
  Failure_ActionCancelled = 4,
  Failure_PinExpected = 5,
  Failure_PinCancelled = 6,
  Failure_PinInvalid = 7,
  Failure_PinMismatch = 8,
  Failure_WipeCodeMismatch = 9,
  Failure_InvalidSignature = 10,
  Failure_ProcessError = 11,
  Failure_NotEnoughFunds = 12,
  Failure_NotInitialized = 13,
  Failure_InvalidSession = 14,
  Failure_FirmwareError = 15,
  Failure_Busy = 16,
  Failure_InvalidProtocol = 17,
  Failure_EntropyCheck = 18,
}

export enum Enum_ButtonRequestType {
  ButtonRequest_Other = 1,
  ButtonRequest_Address = 2,
  ButtonRequest_PublicKey = 3,
  ButtonRequest_ConfirmOutput = 4,
  ButtonRequest_FeeOverThreshold = 5,
  ButtonRequest_SignTx = 6,
  ButtonRequest_ProtectCall = 7,
  ButtonRequest_ResetDevice = 8,
  ButtonRequest_ConfirmWord = 9,
  ButtonRequest_WordCount = 10,
  ButtonRequest_WordEntry = 11,
  ButtonRequest_WipeDevice = 12,
  ButtonRequest_PassphraseEntry = 13,
  ButtonRequest_PinEntry = 14,
  ButtonRequest_FirmwareUpdate = 15,
  ButtonRequest_UnknownPath = 16,
  ButtonRequest_Warning = 17,
  ButtonRequest_Success = 18,
}

export enum Enum_PinMatrixRequestType {
  PinMatrixRequestType_Current = 1,
  PinMatrixRequestType_NewFirst = 2,
  PinMatrixRequestType_NewSecond = 3,
  PinMatrixRequestType_WipeCodeFirst = 4,
  PinMatrixRequestType_WipeCodeSecond = 5,
}

export enum Enum_InternalInputScriptType {
  SPENDADDRESS = 0,
  SPENDMULTISIG = 1,
  EXTERNAL = 2,
  SPENDWITNESS = 3,
  SPENDP2SHWITNESS = 4,
  SPENDTAPROOT = 5,
}

export enum Enum_OutputScriptType {
  PAYTOADDRESS = 0,
  PAYTOSCRIPTHASH = 1,
  PAYTOMULTISIG = 2,
  PAYTOOPRETURN = 3,
  PAYTOWITNESS = 4,
  PAYTOP2SHWITNESS = 5,
  PAYTOTAPROOT = 6,
}

export enum AmountUnit {
  BITCOIN = 0,
  MILLIBITCOIN = 1,
  MICROBITCOIN = 2,
  SATOSHI = 3,
}

export enum Enum_MultisigPubkeysOrder {
  PRESERVED = 0,
  LEXICOGRAPHIC = 1,
}

export enum Enum_RequestType {
  TXINPUT = 0,
  TXOUTPUT = 1,
  TXMETA = 2,
  TXEXTRADATA = 3,
  TXORIGINPUT = 4,
  TXORIGOUTPUT = 5,
  TXFINISHED = 6,
}

export enum CardanoDerivationType {
  LEDGER = 0,
  ICARUS = 1,
  ICARUS_KORVEL = 2,
}

export enum CardanoAddressType {
  BASE = 0,
  BASE_SCRIPT_KEY = 1,
  BASE_KEY_SCRIPT = 2,
  BASE_SCRIPT_SCRIPT = 3,
  POINTER = 4,
  POINTER_SCRIPT = 5,
  ENTERPRISE = 6,
  ENTERPRISE_SCRIPT = 7,
  BYRON = 8,
  REWARD = 14,
  REWARD_SCRIPT = 15,
}

export enum CardanoNativeScriptType {
  PUB_KEY = 0,
  ALL = 1,
  ANY = 2,
  N_OF_K = 3,
  INVALID_BEFORE = 4,
  INVALID_HEREAFTER = 5,
}

export enum CardanoNativeScriptHashDisplayFormat {
  HIDE = 0,
  BECH32 = 1,
  POLICY_ID = 2,
}

export enum CardanoTxOutputSerializationFormat {
  ARRAY_LEGACY = 0,
  MAP_BABBAGE = 1,
}

export enum CardanoCertificateType {
  STAKE_REGISTRATION = 0,
  STAKE_DEREGISTRATION = 1,
  STAKE_DELEGATION = 2,
  STAKE_POOL_REGISTRATION = 3,
  STAKE_REGISTRATION_CONWAY = 7,
  STAKE_DEREGISTRATION_CONWAY = 8,
  VOTE_DELEGATION = 9,
}

export enum CardanoDRepType {
  KEY_HASH = 0,
  SCRIPT_HASH = 1,
  ABSTAIN = 2,
  NO_CONFIDENCE = 3,
}

export enum CardanoPoolRelayType {
  SINGLE_HOST_IP = 0,
  SINGLE_HOST_NAME = 1,
  MULTIPLE_HOST_NAME = 2,
}

export enum CardanoTxSigningMode {
  ORDINARY_TRANSACTION = 0,
  POOL_REGISTRATION_AS_OWNER = 1,
  MULTISIG_TRANSACTION = 2,
  PLUTUS_TRANSACTION = 3,
}

export enum CardanoTxWitnessType {
  BYRON_WITNESS = 0,
  SHELLEY_WITNESS = 1,
}

export enum EthereumDataType {
  UINT = 1,
  INT = 2,
  BYTES = 3,
  STRING = 4,
  BOOL = 5,
  ADDRESS = 6,
  ARRAY = 7,
  STRUCT = 8,
}

export enum KhpPairingMethod {
  SkipPairing = 1,
  CodeEntry = 2,
  QrCode = 3,
  NFC = 4,
}

export const DeviceModelInternal = {
  UNKNOWN: 'UNKNOWN',
  QA10: 'QA10',
  QB20: 'QB20',
  QC20: 'QC20',
  QD31: 'QD31',
  QE30: 'QE30',
  QF30: 'QF30',
} as const;
export type DeviceModelInternal = keyof typeof DeviceModelInternal;
export enum Enum_DeviceModelInternal {
  UNKNOWN = 0,
  QA10 = 1,
  QB20 = 2,
  QC20 = 3,
  QD31 = 4,
  QE30 = 5,
  QF30 = 6,
}

export enum Enum_BackupType {
  Bip39 = 0,
  Slip39_Basic = 1,
  Slip39_Advanced = 2,
}

export enum Enum_BackupMethod {
  Display = 0,
  NFC = 1,
}

export enum Enum_SafetyCheckLevel {
  Strict = 0,
  PromptAlways = 1,
  PromptTemporarily = 2,
}

export enum Enum_DisplayRotation {
  North = 0,
  East = 90,
  South = 180,
  West = 270,
}

export enum Enum_BackupAvailability {
  NotAvailable = 0,
  Required = 1,
  Available = 2,
}

export enum Enum_RecoveryStatus {
  Nothing = 0,
  Recovery = 1,
  Backup = 2,
}

export enum Enum_HomescreenFormat {
  Toif = 1,
  Jpeg = 2,
  ToiG = 3,
}

export enum Enum_Capability {
  Capability_Bitcoin = 1,
  Capability_Bitcoin_like = 2,
  Capability_Cardano = 3,
  Capability_Ethereum = 4,
  Capability_Monero = 5,
  Capability_Ripple = 6,
  Capability_Solana = 7,
  Capability_Stellar = 8,
  Capability_Tezos = 9,
  Capability_Tron = 10,
  Capability_Nostr = 11,
  Capability_Crypto = 20,
  Capability_Shamir = 21,
  Capability_ShamirGroups = 22,
  Capability_PassphraseEntry = 23,
  Capability_Translations = 24,
  Capability_Brightness = 25,
  Capability_Haptic = 26,
  Capability_Ble = 27,
  Capability_Nfc = 28,
}

export enum Enum_RecoveryDeviceInputMethod {
  ScrambledWords = 0,
  Matrix = 1,
}

export enum Enum_RecoveryType {
  NormalRecovery = 0,
  DryRun = 1,
  UnlockRepeatedBackup = 2,
}

export enum Enum_WordRequestType {
  WordRequestType_Plain = 0,
  WordRequestType_Matrix9 = 1,
  WordRequestType_Matrix6 = 2,
}

export enum Enum_BootCommand {
  STOP_AND_WAIT = 0,
  INSTALL_UPGRADE = 1,
}

export enum MoneroNetworkType {
  MAINNET = 0,
  TESTNET = 1,
  STAGENET = 2,
  FAKECHAIN = 3,
}

export enum TezosContractType {
  Implicit = 0,
  Originated = 1,
}

export enum TezosBallotType {
  Yay = 0,
  Nay = 1,
  Pass = 2,
}

export enum TronResourceCode {
  BANDWIDTH = 0,
  ENERGY = 1,
}
