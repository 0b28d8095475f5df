import { Asset, Keypair, StrKey, scValToNative, xdr } from '@stellar/stellar-sdk/base';

const toAccountId = (account: string) => Keypair.fromPublicKey(account).xdrAccountId();

export const buildAccountKey = (account: string): xdr.LedgerKey =>
  xdr.LedgerKey.account(new xdr.LedgerKeyAccount({ accountId: toAccountId(account) }));

export const buildTrustlineKey = (account: string, code: string, issuer: string): xdr.LedgerKey =>
  xdr.LedgerKey.trustline(
    new xdr.LedgerKeyTrustLine({
      accountId: toAccountId(account),
      asset: new Asset(code, issuer).toTrustLineXdrObject(),
    }),
  );

export const decodeEntryData = (text: string): xdr.LedgerEntryData =>
  xdr.LedgerEntryData.fromXdr(text, 'base64');

/** Whose account or trust line it is. */
export function readOwner(entry: xdr.LedgerEntryData): string | undefined {
  const { accountId } =
    entry.type === 'account'
      ? entry.account
      : entry.type === 'trustline'
        ? entry.trustLine
        : { accountId: undefined };
  return accountId && StrKey.encodeEd25519PublicKey(accountId.ed25519.toBytes());
}

export function decodeAccountEntry(entry: xdr.LedgerEntryData) {
  if (entry.type !== 'account') return undefined;
  const { balance, seqNum, numSubEntries, ext } = entry.account;
  const first = ext.type === 'v1' ? ext.v1 : undefined;
  const second = first?.ext.type === 'v2' ? first.ext.v2 : undefined;
  return {
    balance: balance.toString(),
    sequence: seqNum.toString(),
    numSubEntries,
    numSponsoring: second?.numSponsoring ?? 0,
    numSponsored: second?.numSponsored ?? 0,
    sellingLiabilities: (first?.liabilities.selling ?? 0n).toString(),
  };
}

function readAsset(asset: xdr.TrustLineAsset) {
  if (asset.type === 'assetTypeCreditAlphanum4') return asset.alphaNum4;
  return asset.type === 'assetTypeCreditAlphanum12' ? asset.alphaNum12 : undefined;
}

/** Bit of a trust line whose holder the issuer approves. */
const AUTHORIZED = 1;

export function decodeTrustlineEntry(entry: xdr.LedgerEntryData) {
  const asset = entry.type === 'trustline' ? readAsset(entry.trustLine.asset) : undefined;
  if (!asset || entry.type !== 'trustline') return undefined;
  const { balance, limit, flags, ext } = entry.trustLine;
  const awaited = ext.type === 'v1' ? ext.v1.liabilities.buying : 0n;
  const [assetCode = ''] = new TextDecoder().decode(asset.assetCode.toBytes()).split('\0');
  return {
    assetCode,
    assetIssuer: StrKey.encodeEd25519PublicKey(asset.issuer.ed25519.toBytes()),
    balance: balance.toString(),
    room: (limit - balance - awaited).toString(),
    ...(!(flags & AUTHORIZED) && { isFrozen: true }),
  };
}

export function decodeLedgerHeader(text: string) {
  const { baseReserve, baseFee, ledgerVersion } = xdr.LedgerHeader.fromXdr(text, 'base64');
  return { baseReserve: String(baseReserve), baseFee: String(baseFee), ledgerVersion };
}

export function tryScValToNative(value: xdr.ScVal): unknown {
  try {
    return scValToNative(value);
  } catch {
    return undefined;
  }
}
