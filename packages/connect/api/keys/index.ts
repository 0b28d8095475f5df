export { GetAddress } from './getAddress';
export { GetPublicKey } from './getPublicKey';
export {
  AuthorizeCoinjoin,
  CancelCoinjoinAuthorization,
  CipherKeyValue,
  GetNonce,
  GetOwnershipId,
  RequestLogin,
  UnlockPath,
} from './identity';
export {
  RippleGetAddress,
  SolanaGetAddress,
  StellarGetAddress,
  TezosGetAddress,
  TronGetAddress,
} from './miscAddresses';
export {
  EvoluGetDelegatedIdentityKey,
  EvoluGetNode,
  EvoluSignRegistrationRequest,
  NostrGetPublicKey,
  NostrSignEvent,
} from './outsideKeys';
export { SignMessage, VerifyMessage } from './signMessage';
