const REDACTED = '(redacted...)';

/** Secrets, and what identifies a person: none of it may reach a log. */
const REDACTED_LOG_FIELDS: Record<string, true | string[]> = {
  PassphraseAck: ['passphrase'],
  PinMatrixAck: ['pin'],
  WordAck: ['word'],
  CipherKeyValue: ['value'],
  CipheredKeyValue: ['value'],
  GetPublicKey: ['address_n'],
  PublicKey: ['node', 'xpub', 'descriptor'],
  EthereumPublicKey: ['node', 'xpub'],
  CardanoPublicKey: ['node', 'xpub'],
  DecryptedMessage: ['message', 'address'],
  Features: true,
  LoadDevice: ['mnemonics', 'pin'],
  EntropyAck: ['entropy'],
  EntropyRequest: ['prev_entropy'],
  MoneroWatchKey: ['watch_key'],
  EvoluNode: ['data'],
  EvoluGetNode: ['proof_of_delegated_identity'],
  EvoluSignRegistrationRequest: ['proof_of_delegated_identity'],
  EvoluGetDelegatedIdentityKey: ['khp_credential'],
  EvoluDelegatedIdentityKey: ['private_key'],
  KhpHandshakeCompletionRequest: ['known_credentials'],
  KhpCreateNewSession: ['passphrase'],
  KhpCredentialRequest: ['credential'],
  KhpCredentialResponse: ['credential'],
  KhpCodeEntryCpaceHostTag: ['tag'],
  KhpCodeEntrySecret: ['secret'],
  KhpQrCodeTag: ['tag'],
  KhpQrCodeSecret: ['secret'],
  KhpNfcTagHost: ['tag'],
  KhpNfcTagKorvel: ['tag'],
};

/** What a log may show of a message. Hidden fields stay visible as such. */
export function filterForLog(type: string, message: Record<string, unknown>): unknown {
  const hidden = Object.hasOwn(REDACTED_LOG_FIELDS, type) ? REDACTED_LOG_FIELDS[type] : undefined;
  if (hidden === true) return REDACTED;
  if (!hidden) return message;
  return { ...message, ...Object.fromEntries(hidden.map((field) => [field, REDACTED])) };
}
