import type { StellarAccount } from '@velto-simulators/chains';
import { describeTransfer, type ScanWorld, validate } from './world';

type Question = { account_address: string; chain: string; transaction: string };

const SYMBOLS: Record<string, string> = { pubnet: 'xlm', testnet: 'txlm' };
const DECIMALS = 7;

const readHoldings = ({ balance, trustlines }: StellarAccount) =>
  new Map<string, bigint>([['', balance], ...trustlines]);

export const createStellarScan = (world: ScanWorld) =>
  function scan({ account_address, chain, transaction }: Question) {
    const symbol = SYMBOLS[chain];
    if (!symbol) throw new Error(`Input should be a supported chain, not "${chain}"`);
    const { ledger } = world.chains.stellar(symbol);
    const account = ledger.accounts.get(account_address);
    try {
      const after = ledger.try(transaction);
      const touched = [...after].filter(([address, { balance, trustlines }]) => {
        const before = ledger.accounts.get(address);
        const isSame =
          before?.balance === balance &&
          [...trustlines].every(([asset, held]) => before.trustlines.get(asset) === held);
        return !isSame;
      });
      const mine = after.get(account_address);
      const before = account ? readHoldings(account) : new Map<string, bigint>();
      const account_assets_diffs = [...(mine ? readHoldings(mine) : [])].flatMap(([key, held]) => {
        const amount = held - (before.get(key) ?? 0n);
        if (amount === 0n) return [];
        const [code, issuer] = key.split('-');
        const size = amount < 0n ? -amount : amount;
        const figures = describeTransfer(
          size,
          DECIMALS,
          world.getDollars(symbol, key || undefined),
        );
        const transfer = {
          raw_value: Number(figures.raw_value),
          value: Number(figures.value),
          usd_price: Number(figures.usd_price),
          summary: figures.summary,
        };
        return {
          asset_type: key ? 'ASSET' : 'NATIVE',
          asset: key
            ? { type: 'ASSET', code, issuer, org_name: '', org_url: '' }
            : { type: 'NATIVE', code: 'XLM' },
          in: amount > 0n ? transfer : null,
          out: amount < 0n ? transfer : null,
        };
      });
      return {
        simulation: {
          status: 'Success',
          assets_ownership_diff: {},
          account_summary: {
            account_assets_diffs,
            account_exposures: [],
            account_ownerships_diff: [],
            total_usd_diff: { in: 0, out: 0 },
          },
        },
        validation: validate(touched.some(([address]) => world.thieves.has(address.toLowerCase()))),
      };
    } catch (error) {
      return {
        simulation: { status: 'Error', error: (error as Error).message },
        validation: validate(false),
      };
    }
  };
