import { MessagesSchema } from '@korvel/messages';
import { PAGING } from '../../data/constants';

/** A kind of accounts on a network; in its path "i" stands for the index of an account. */
export type AccountTypeRow = { symbol: string; type: string; path: string };

const bitcoin = (coinType: number) => ({
  normal: `m/84'/${coinType}'/i'`,
  taproot: `m/86'/${coinType}'/i'`,
  segwit: `m/49'/${coinType}'/i'`,
  legacy: `m/44'/${coinType}'/i'`,
});

const evm = (coinType: number) => ({
  normal: `m/44'/${coinType}'/0'/0/i`,
  legacy: `m/44'/${coinType}'/0'/i`,
  ledger: `m/44'/${coinType}'/i'/0/0`,
});

const solana = { normal: "m/44'/501'/i'/0'", ledger: "m/44'/501'/i'", root: "m/44'/501'" };
const cardano = "m/1852'/1815'/i'";
const tron = "m/44'/195'/0'/0/i";
const ripple = "m/44'/144'/i'/0/0";
const stellar = "m/44'/148'/i'";
const { taproot: _none, ...litecoin } = bitcoin(2);

const PATHS: Record<string, Record<string, string>> = {
  btc: bitcoin(0),
  test: bitcoin(1),
  regtest: bitcoin(1),
  ltc: litecoin,
  doge: { normal: "m/44'/3'/i'" },
  zec: { normal: "m/44'/133'/i'" },
  bch: { normal: "m/44'/145'/i'" },
  eth: evm(60),
  pol: evm(60),
  bsc: evm(60),
  arb: evm(60),
  base: evm(60),
  op: evm(60),
  rhc: evm(60),
  hype: evm(60),
  avax: evm(60),
  etc: evm(61),
  arc: evm(60),
  tsep: evm(1),
  thod: evm(1),
  tarc: evm(1),
  xrp: { normal: ripple },
  txrp: { normal: ripple },
  ada: { normal: cardano, legacy: cardano, ledger: cardano },
  sol: solana,
  dsol: solana,
  xlm: { normal: stellar },
  txlm: { normal: stellar },
  trx: { normal: tron, ledger: "m/44'/195'/i'/0/0" },
  ttrx: { normal: tron },
};

export const ACCOUNT_TYPES: readonly AccountTypeRow[] = Object.entries(PATHS).flatMap(
  ([symbol, paths]) => Object.entries(paths).map(([type, path]) => ({ symbol, type, path })),
);

const { ICARUS, ICARUS_KORVEL, LEDGER } = MessagesSchema.CardanoDerivationType;

/** How the recovery words become the first key. The paths are the same for all three. */
export const CARDANO_DERIVATIONS: Record<string, MessagesSchema.EnumCardanoDerivationType> = {
  normal: ICARUS,
  legacy: ICARUS_KORVEL,
  ledger: LEDGER,
};

/** Without a place for the index there is just one such account. */
export const isSingleAccountType = ({ path }: AccountTypeRow): boolean => !path.includes('i');

export const substituteBip43Path = (template: string, index: number): string =>
  template.replace('i', String(index));

export function getTxsPerPage({ symbol }: Pick<AccountTypeRow, 'symbol'>): number {
  if (symbol === 'ada') return PAGING.CARDANO_TXS_PER_PAGE;
  return symbol === 'sol' ? PAGING.SOLANA_TXS_PER_PAGE : PAGING.DEFAULT_TXS_PER_PAGE;
}
