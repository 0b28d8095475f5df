export const CertificateType = {
  STAKE_REGISTRATION: 0,
  STAKE_DEREGISTRATION: 1,
  STAKE_DELEGATION: 2,
  STAKE_POOL_REGISTRATION: 3,
  STAKE_REGISTRATION_CONWAY: 7,
  STAKE_DEREGISTRATION_CONWAY: 8,
  VOTE_DELEGATION: 9,
} as const;
export type CertificateType = (typeof CertificateType)[keyof typeof CertificateType];

export const ERROR = {
  UTXO_BALANCE_INSUFFICIENT: {
    code: 'UTXO_BALANCE_INSUFFICIENT',
    message: 'UTxO balance insufficient',
  },
  UTXO_VALUE_TOO_SMALL: { code: 'UTXO_VALUE_TOO_SMALL', message: 'UTxO value too small' },
  UNSUPPORTED_CERTIFICATE_TYPE: {
    code: 'UNSUPPORTED_CERTIFICATE_TYPE',
    message: 'Unsupported certificate type',
  },
  UTXO_NOT_FRAGMENTED_ENOUGH: {
    code: 'UTXO_NOT_FRAGMENTED_ENOUGH',
    message: 'UTxO Not fragmented enough.',
  },
} as const;
export type CoinSelectionErrorCode = keyof typeof ERROR;

export class CoinSelectionError extends Error {
  override readonly name = 'CoinSelectionError';
  readonly code: CoinSelectionErrorCode;

  constructor({ code, message }: (typeof ERROR)[CoinSelectionErrorCode]) {
    super(message);
    this.code = code;
  }
}

export const CARDANO_PARAMS = {
  PROTOCOL_MAGICS: { mainnet: 764824073, testnet_preprod: 1, testnet_preview: 2 },
  NETWORK_IDS: { mainnet: 1, testnet_preprod: 0, testnet_preview: 0 },
} as const;

export const getProtocolMagic = (isTestnet = false): number =>
  CARDANO_PARAMS.PROTOCOL_MAGICS[isTestnet ? 'testnet_preprod' : 'mainnet'];

export const MAX_TOKENS_PER_OUTPUT = 50;
/** Of one token in one output. Anybody can send worthless ones of which three coins hold more. */
export const MAX_QUANTITY = 2n ** 64n - 1n;
export const LOVELACE = 'lovelace';
