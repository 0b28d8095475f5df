/** The indexer hands transactions to a private relay where it has one, unless told not to. */
export const getMevProtectedTxData = (tx: string, isMevProtectionEnabled: boolean) => ({
  hex: tx,
  disableAlternativeRPC: !isMevProtectionEnabled,
});
