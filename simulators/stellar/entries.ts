// The ledger's entries are written here in the network's own binary form.
import { Address, Asset, Keypair, nativeToScVal, xdr } from '@stellar/stellar-sdk/base';
import { readStellarTrustRule, type StellarLedger } from '@velto-simulators/chains';

export function writeAccount(
  ledger: StellarLedger,
  address: string,
): xdr.LedgerEntryData | undefined {
  const account = ledger.accounts.get(address);
  if (!account) return undefined;
  return xdr.LedgerEntryData.account(
    new xdr.AccountEntry({
      accountId: Keypair.fromPublicKey(address).xdrAccountId(),
      balance: account.balance,
      seqNum: account.sequence,
      numSubEntries: account.trustlines.size,
      inflationDest: null,
      flags: 0,
      homeDomain: '',
      thresholds: new Uint8Array([1, 0, 0, 0]),
      signers: [],
      ext: xdr.AccountEntryExt.v0(),
    }),
  );
}

export function writeTrustline(
  ledger: StellarLedger,
  address: string,
  { accountId, asset }: xdr.LedgerKeyTrustLine,
): xdr.LedgerEntryData | undefined {
  const wanted = asset.toXdr('base64');
  const account = ledger.accounts.get(address);
  const found = [...(account?.trustlines ?? [])].find(([key]) => {
    const [code = '', issuer] = key.split('-');
    return new Asset(code, issuer).toTrustLineXdrObject().toXdr('base64') === wanted;
  });
  if (!account || !found) return undefined;
  const { limit, isFrozen } = readStellarTrustRule(account, found[0]);
  return xdr.LedgerEntryData.trustline(
    new xdr.TrustLineEntry({
      accountId,
      asset,
      balance: found[1],
      limit,
      flags: isFrozen ? 0 : 1,
      ext: xdr.TrustLineEntryExt.v0(),
    }),
  );
}

const record = (fields: Record<string, xdr.ScVal>) =>
  xdr.ScVal.scvMap(
    Object.keys(fields)
      .sort()
      .map(
        (name) =>
          new xdr.ScMapEntry({
            key: nativeToScVal(name, { type: 'symbol' }),
            val: fields[name] as xdr.ScVal,
          }),
      ),
  );

export function writeContractData(
  ledger: StellarLedger,
  { contract: address, key, durability }: xdr.LedgerKeyContractData,
): xdr.LedgerEntryData | undefined {
  const contract = ledger.contracts.get(Address.fromScAddress(address).toString());
  if (!contract) return undefined;
  const write = (val: xdr.ScVal) =>
    xdr.LedgerEntryData.contractData(
      new xdr.ContractDataEntry({
        ext: xdr.ExtensionPoint.v0(),
        contract: address,
        key,
        durability,
        val,
      }),
    );
  if (key.type === 'scvLedgerKeyContractInstance') {
    const { decimals, name, symbol } = contract;
    const metadata = record({
      decimal: nativeToScVal(decimals, { type: 'u32' }),
      name: nativeToScVal(name, { type: 'string' }),
      symbol: nativeToScVal(symbol, { type: 'string' }),
    });
    const storage = [
      new xdr.ScMapEntry({ key: nativeToScVal('METADATA', { type: 'symbol' }), val: metadata }),
    ];
    const executable = xdr.ContractExecutable.contractExecutableWasm(new Uint8Array(32));
    return write(
      xdr.ScVal.scvContractInstance(new xdr.ScContractInstance({ executable, storage })),
    );
  }
  const owner = key.type === 'scvVec' ? key.vec?.[1] : undefined;
  const balance =
    owner?.type === 'scvAddress'
      ? contract.balances.get(Address.fromScVal(owner).toString())
      : undefined;
  return balance === undefined ? undefined : write(nativeToScVal(balance, { type: 'i128' }));
}
