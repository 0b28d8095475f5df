/** What tells one bitcoin-like network's keys and addresses from another's. */
export type Network = {
  messagePrefix: string;
  /** Absent or empty where there is no segwit. */
  bech32?: string | null;
  bip32: { public: number; private: number };
  pubKeyHash: number;
  scriptHash: number;
  wif: number;
  /** Marks a fork whose signatures must not be valid on Bitcoin. */
  forkId?: number | null;
};

const bitcoin: Network = {
  messagePrefix: 'Bitcoin Signed Message:\n',
  bech32: 'bc',
  bip32: { public: 0x0488b21e, private: 0x0488ade4 },
  pubKeyHash: 0x00,
  scriptHash: 0x05,
  wif: 0x80,
};
const testnet: Network = {
  ...bitcoin,
  bech32: 'tb',
  bip32: { public: 0x043587cf, private: 0x04358394 },
  pubKeyHash: 0x6f,
  scriptHash: 0xc4,
  wif: 0xef,
};

export const networks = {
  bitcoin,
  testnet,
  regtest: { ...testnet, bech32: 'bcrt' },
  litecoin: {
    messagePrefix: 'Litecoin Signed Message:\n',
    bech32: 'ltc',
    bip32: { public: 0x019da462, private: 0x019d9cfe },
    pubKeyHash: 0x30,
    scriptHash: 0x32,
    wif: 0xb0,
  },
  dogecoin: {
    messagePrefix: 'Dogecoin Signed Message:\n',
    bip32: { public: 0x02facafd, private: 0x02fac398 },
    pubKeyHash: 0x1e,
    scriptHash: 0x16,
    wif: 0x9e,
  },
  bitcoinCash: { ...bitcoin, bech32: undefined, forkId: 0 },
  zcash: {
    messagePrefix: 'Zcash Signed Message:\n',
    bip32: { public: 0x0488b21e, private: 0x0488ade4 },
    pubKeyHash: 0x1cb8,
    scriptHash: 0x1cbd,
    wif: 0x80,
  },
  zcashTest: {
    messagePrefix: 'Zcash Signed Message:\n',
    bip32: { public: 0x043587cf, private: 0x04358394 },
    pubKeyHash: 0x1d25,
    scriptHash: 0x1cba,
    wif: 0xef,
  },
} satisfies Record<string, Network>;
type NetworkName = keyof typeof networks;

export type NetworkKind = 'bitcoin' | 'litecoin' | 'doge' | 'bitcoinCash' | 'zcash';

type Traits = {
  kind: NetworkKind;
  /** The second element of its derivation paths. */
  coinType: number;
  /** Version bytes of extended keys whose addresses are nested or native segwit. */
  nestedSegwit?: number;
  segwit?: number;
  cashAddress?: string;
};

const testTraits: Traits = {
  kind: 'bitcoin',
  coinType: 1,
  nestedSegwit: 0x044a5262,
  segwit: 0x045f1cf6,
};
const traits: Record<NetworkName, Traits> = {
  bitcoin: { kind: 'bitcoin', coinType: 0, nestedSegwit: 0x049d7cb2, segwit: 0x04b24746 },
  testnet: testTraits,
  regtest: testTraits,
  litecoin: { kind: 'litecoin', coinType: 2, nestedSegwit: 0x01b26ef6, segwit: 0x04b24746 },
  dogecoin: { kind: 'doge', coinType: 3 },
  bitcoinCash: { kind: 'bitcoinCash', coinType: 145, cashAddress: 'bitcoincash' },
  zcash: { kind: 'zcash', coinType: 133 },
  zcashTest: { kind: 'zcash', coinType: 1 },
};

// Callers build records of their own from coin data, and some exchange the version bytes of the
// extended keys: the address prefixes are what stays.
export function networkTraits(network: Network): Traits {
  const name = (Object.keys(networks) as NetworkName[]).find((key) => {
    const known: Network = networks[key];
    return (
      known.pubKeyHash === network.pubKeyHash &&
      known.scriptHash === network.scriptHash &&
      (known.forkId ?? -1) === (network.forkId ?? -1)
    );
  });
  if (!name) throw new Error('The network is not one of the bitcoin-like networks');
  return traits[name];
}

export const isNetworkType = (kind: NetworkKind, network: Network): boolean =>
  networkTraits(network).kind === kind;
