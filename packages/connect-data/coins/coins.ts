import coins from './coins.json';
import ethereumCoins from './coins-eth.json';

/** The lowest firmware that knows the coin, by internal device model; "0" where none ever will. */
export type CoinSupport = Partial<Record<string, string>>;

type CommonEntry = {
  slip44: number;
  support: CoinSupport;
  /** Coins that only the device knows have no backend. */
  blockchain_link?: { type: string };
  blocktime_seconds: number;
};

/** Fees in satoshi per byte, bounds in satoshi per 1000 bytes. */
export type BitcoinCoinEntry = CommonEntry & {
  coin_name: string;
  coin_shortcut: string;
  coin_label: string;
  curve_name: string;
  decimals: number;
  address_type: number;
  address_type_p2sh: number;
  bech32_prefix: string | null;
  cashaddr_prefix: string | null;
  fork_id: number | null;
  force_bip143: boolean;
  hash_genesis_block: string;
  signed_message_header: string;
  min_address_length: number;
  max_address_length: number;
  segwit: boolean;
  taproot: boolean;
  xpub_magic: number;
  xprv_magic: number;
  xpub_magic_segwit_p2sh: number | null;
  xpub_magic_segwit_native: number | null;
  minfee_kb: number;
  maxfee_kb: number;
  dust_limit: number;
  default_fee_b: Record<'normal' | 'high' | 'economy' | 'low', number>;
};

/** Fees in gwei. */
export type EthereumCoinEntry = CommonEntry & {
  label: string;
  name: string;
  shortcut: string;
  chain_id: number;
  minfee: number;
  maxfee: number;
  min_priority_fee: number;
  default_fee: number;
};

/** Fees in the unit that the coin's backend estimates in. */
export type MiscCoinEntry = CommonEntry & {
  name: string;
  shortcut: string;
  curve: string;
  decimals: number;
  minfee: number;
  maxfee: number;
  default_fee: string;
};

export type CoinsData = {
  bitcoin: BitcoinCoinEntry[];
  eth: EthereumCoinEntry[];
  misc: MiscCoinEntry[];
};

export const coinsData = { ...coins, ...ethereumCoins } as CoinsData;
