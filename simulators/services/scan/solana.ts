import { base58, base64 } from '@scure/base';
import type { SolanaAccount } from '@velto-simulators/chains';
import { describeTransfer, type ScanWorld, validate } from './world';

type Question = {
  account_address: string;
  chain?: string;
  encoding?: 'base58' | 'base64';
  transactions: string[];
};

const SYMBOLS: Record<string, string> = { mainnet: 'sol', devnet: 'dsol' };
const SOL = { type: 'SOL', decimals: 9 };

/** Tokens that belong to the wallet, whichever account holds them. */
const readToken = (account: SolanaAccount | undefined, wallet: string) => {
  const content = account?.content;
  return content?.kind === 'token' && content.owner === wallet ? content : undefined;
};

export const createSolanaScan = (world: ScanWorld) =>
  function scan({ account_address: wallet, chain = 'mainnet', encoding, transactions }: Question) {
    const symbol = SYMBOLS[chain];
    const [transaction = ''] = transactions;
    if (!symbol) throw new Error(`Input should be a supported chain, not "${chain}"`);
    const { ledger } = world.chains.solana(symbol);
    const bytes = (encoding === 'base64' ? base64 : base58).decode(transaction);
    const { err, accounts } = ledger.preview(bytes);
    const isTheft = accounts.some(({ address }) => world.thieves.has(address.toLowerCase()));
    const validation = validate(isTheft);
    if (err)
      return {
        encoding,
        status: 'ERROR',
        error: typeof err === 'string' ? err : JSON.stringify(err),
        request_id: null,
        result: { simulation: null, validation, gas_estimation: null },
      };

    const changes = new Map<string | undefined, bigint>();
    const add = (mint: string | undefined, amount: bigint) =>
      changes.set(mint, (changes.get(mint) ?? 0n) + amount);
    for (const { address, before, after } of accounts) {
      if (address === wallet) add(undefined, after.lamports - (before?.lamports ?? 0n));
      const [old, now] = [readToken(before, wallet), readToken(after, wallet)];
      const mint = now?.mint ?? old?.mint;
      if (mint) add(mint, (now?.amount ?? 0n) - (old?.amount ?? 0n));
    }
    const account_assets_diff = [...changes]
      .filter(([, amount]) => amount !== 0n)
      .map(([mint, amount]) => {
        const decimals = mint ? ledger.decimalsOf(mint) : SOL.decimals;
        const { raw_value, value, usd_price, summary } = describeTransfer(
          amount < 0n ? -amount : amount,
          decimals,
          world.getDollars(symbol, mint),
        );
        // Here the service writes numbers.
        const transfer = {
          raw_value: Number(raw_value),
          value: Number(value),
          usd_price: Number(usd_price),
          summary,
        };
        return {
          asset_type: mint ? 'TOKEN' : 'SOL',
          asset: mint ? { type: 'TOKEN', address: mint, decimals, name: '', symbol: '' } : SOL,
          in: amount > 0n ? transfer : null,
          out: amount < 0n ? transfer : null,
        };
      });
    return {
      encoding,
      status: 'SUCCESS',
      error: null,
      request_id: null,
      result: {
        simulation: {
          assets_ownership_diff: {},
          account_summary: {
            account_assets_diff,
            account_delegations: [],
            account_ownerships_diff: [],
            total_usd_diff: { in: 0, out: 0 },
          },
        },
        validation,
        gas_estimation: null,
      },
    };
  };
