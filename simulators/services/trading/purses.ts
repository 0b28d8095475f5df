// Providers await the coins that are sold to them at an address of its own for each order, or at one address for all
// with a tag that tells the orders apart, as on the XRP Ledger and Stellar.
import { deriveTokenAccount } from '@korvel/solana';
import { tronHexToAddress } from '@korvel/tron';
import { bytesToHex, utf8ToBytes } from '@korvel/utils';
import { scriptToAddress } from '@korvel/utxo';
import { scriptsOfKey } from '@korvel/utxo/testing';
import { ed25519 } from '@noble/curves/ed25519.js';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { base58, base58xrp, bech32 } from '@scure/base';
import { Keypair } from '@stellar/stellar-sdk/base';
import type { Chains, EvmEntry } from '@velto-simulators/chains';
import { getAddress } from 'viem';
import { privateKeyToAddress } from 'viem/accounts';
import type { TradedAsset } from './assets';

export type Purse = {
  address: string;
  tag?: string;
  /** Only coins in blocks count, in the smallest unit: where blocks can be replaced, those that lie so deep. */
  read: (confirmations?: number) => bigint;
};

const keyOf = (text: string) => sha256(utf8ToBytes(`purse ${text}`));
const sum = (amounts: readonly bigint[]) => amounts.reduce((total, one) => total + one, 0n);
/** The tag is short enough for either network. */
const tagOf = (order: string) => String(new DataView(keyOf(order).buffer).getUint32(0) >>> 4);

function openBitcoinPurse(chains: Chains, chain: string, order: string): Purse {
  const { ledger } = chains.bitcoin(chain);
  const { network } = ledger.coin;
  const { p2wpkh, p2pkh } = scriptsOfKey(keyOf(order));
  const script = network.bech32 ? p2wpkh : p2pkh;
  const own = bytesToHex(script);
  return {
    address: scriptToAddress(script, network) as string,
    read: (confirmations = 1) =>
      sum(
        ledger
          .historyOf([own])
          .filter(({ height }) => height >= 0 && height <= ledger.tip.height + 1 - confirmations)
          .flatMap(({ transaction }) =>
            transaction.outs
              .filter((out) => bytesToHex(out.script) === own)
              .map(({ value }) => value),
          ),
      ),
  };
}

function openEvmPurse(chains: Chains, { chain, contract }: TradedAsset, order: string): Purse {
  const address = privateKeyToAddress(`0x${bytesToHex(keyOf(order))}`);
  const { ledger } = chains.evm(chain);
  const token = contract && getAddress(contract);
  const count = ({ to, value, outcome }: EvmEntry): bigint => {
    if (!token) return to === address && outcome?.status === 1 ? value : 0n;
    const own = outcome?.transfers.filter((one) => one.contract === token && one.to === address);
    return sum(own?.map((one) => one.value) ?? []);
  };
  return {
    address,
    read: (confirmations = 1) =>
      sum(
        [...ledger.entries.values()]
          .filter(({ height }) => height <= ledger.head.height + 1 - confirmations)
          .map(count),
      ),
  };
}

/** All simulated exchanges share this account. */
function nameRippleExchange(): string {
  const key = ripemd160(sha256(secp256k1.getPublicKey(keyOf('all'))));
  const payload = Uint8Array.of(0, ...key);
  return base58xrp.encode(Uint8Array.of(...payload, ...sha256(sha256(payload)).slice(0, 4)));
}
const XRP_EXCHANGE = nameRippleExchange();

function openRipplePurse(chains: Chains, chain: string, order: string): Purse {
  const ripple = chains.ripple(chain);
  const tag = tagOf(order);
  const drops = (amount: unknown) => BigInt(String(amount));
  if (!ripple.ledger.historyOf(XRP_EXCHANGE).length) {
    ripple.fund(XRP_EXCHANGE, 100_000_000);
    ripple.ledger.requireTag(XRP_EXCHANGE);
    ripple.mine();
  }
  return {
    address: XRP_EXCHANGE,
    tag,
    read: () =>
      sum(
        ripple.ledger
          .historyOf(XRP_EXCHANGE)
          .filter(
            ({ transaction }) =>
              transaction.Destination === XRP_EXCHANGE &&
              String(transaction.DestinationTag) === tag,
          )
          .map(({ delivered }) => drops(delivered)),
      ),
  };
}

function openStellarPurse(chains: Chains, { chain, contract }: TradedAsset, order: string): Purse {
  const { ledger, fund, fundToken } = chains.stellar(chain);
  const address = Keypair.fromRawEd25519Seed(keyOf('all')).publicKey();
  const tag = tagOf(order);
  if (!ledger.accounts.has(address)) {
    fund(address, 100_0000000);
    ledger.memoRequired.add(address);
  }
  // An account needs a trust line to take a token.
  if (contract && !ledger.accounts.get(address)?.trustlines.has(contract))
    fundToken(contract, address, 1);
  const isPaid = (record: Record<string, unknown>) =>
    record.type === 'payment' &&
    record.to === address &&
    (contract
      ? `${record.asset_code}-${record.asset_issuer}` === contract
      : record.asset_type === 'native');
  return {
    address,
    tag,
    read: () =>
      sum(
        ledger.entries
          .filter(({ isSuccessful, memo }) => isSuccessful && memo.value === tag)
          .flatMap(({ operations }) => operations.map(({ record }) => record))
          .filter(isPaid)
          .map(({ amount }) => BigInt(Math.round(Number(amount) * 1e7))),
      ),
  };
}

function openSolanaPurse(chains: Chains, { chain, contract }: TradedAsset, order: string): Purse {
  const { ledger } = chains.solana(chain);
  const address = base58.encode(ed25519.getPublicKey(keyOf(order)));
  return {
    address,
    read: () => {
      if (!contract) return ledger.get(address)?.lamports ?? 0n;
      const program = ledger.get(contract)?.owner ?? '';
      const content = ledger.get(deriveTokenAccount(address, contract, program))?.content;
      return content?.kind === 'token' ? content.amount : 0n;
    },
  };
}

function openTronPurse(chains: Chains, { chain, contract }: TradedAsset, order: string): Purse {
  const { ledger } = chains.tron(chain);
  const evm = privateKeyToAddress(`0x${bytesToHex(keyOf(order))}`);
  const address = tronHexToAddress(`41${evm.slice(2)}`) as string;
  return {
    address,
    read: () =>
      contract
        ? ledger.tokenBalanceOf(contract, address)
        : (ledger.accountOf(address)?.balance ?? 0n),
  };
}

function openCardanoPurse(chains: Chains, chain: string, order: string): Purse {
  const { ledger } = chains.cardano(chain);
  const key = blake2b(ed25519.getPublicKey(keyOf(order)), { dkLen: 28 });
  // The address has no stake of its own, and is of the main network (CIP-19).
  const address = bech32.encode('addr', bech32.toWords(Uint8Array.of(0x61, ...key)), 200);
  return {
    address,
    read: () =>
      sum(
        ledger
          .historyOf(new Set([address]))
          .flatMap(({ outputs }) => outputs.filter((one) => one.address === address))
          .map(({ assets }) => assets.get('lovelace') ?? 0n),
      ),
  };
}

export function openPurse(chains: Chains, asset: TradedAsset, order: string): Purse {
  const { chain } = asset;
  switch (chain) {
    case 'xrp':
      return openRipplePurse(chains, chain, order);
    case 'xlm':
      return openStellarPurse(chains, asset, order);
    case 'sol':
      return openSolanaPurse(chains, asset, order);
    case 'trx':
      return openTronPurse(chains, asset, order);
    case 'ada':
      return openCardanoPurse(chains, chain, order);
    case 'btc':
    case 'ltc':
    case 'doge':
    case 'bch':
    case 'zec':
      return openBitcoinPurse(chains, chain, order);
    default:
      return openEvmPurse(chains, asset, order);
  }
}
