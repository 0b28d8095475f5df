// A door of its own: screens build transactions with these and need neither workers nor sockets.
export {
  filterShadowedPendingTxsByNonce,
  filterTargets,
  sumVinVout,
  toAddressSet,
} from './accountAddresses';
export * as blockfrostUtils from './blockfrost/transforms';
export * as kestrixUtils from './kestrix/transforms';
export type { KestrixTransaction } from './kestrix/wire';
export { isUnknownTransaction, namesRevert, readRefusal } from './refusals';
export * as solanaUtils from './solana/transforms';
