// Prices as two outside services tell them: the indexers' tickers, and the market data of every asset.
// They follow a slow wave, the same for everyone who asks, so that charts have a shape to look at.
import { answerJson, type Request, type Simulator } from '@velto-simulators/loopback';

const DAY = 24 * 60 * 60;

/** US dollars for one coin, by the market's own ids. Whatever isn't named here is worth one dollar. */
const prices: Record<string, number> = {
  bitcoin: 64_000,
  ethereum: 3_200,
  solana: 150,
  ripple: 0.6,
  binancecoin: 580,
  cardano: 0.45,
  dogecoin: 0.12,
  'polygon-ecosystem-token': 0.5,
  'avalanche-2': 27,
  hyperliquid: 30,
  tron: 0.13,
  litecoin: 75,
  'bitcoin-cash': 350,
  stellar: 0.1,
  zcash: 30,
  'ethereum-classic': 23,
  // Wrapped ether, by its contract.
  '0xc02aaa39b223fe8d0a0e5c4f27ead9083c756cc2': 3_200,
};
const dollarsFor: Record<string, number> = { usd: 1, eur: 1.08, czk: 0.044, btc: 64_000 };

export function getPrice(asset: string, currency: string, seconds: number): number {
  const days = seconds / DAY;
  const wave = 1 + 0.2 * Math.sin(days / 40) + 0.03 * Math.sin(days * 1.7);
  // A dollar stays a dollar.
  const price = prices[asset.toLowerCase()];
  const usd = price ? price * wave : 1;
  // Markets don't tell millionths of a cent.
  return Number((usd / (dollarsFor[currency] ?? 1)).toPrecision(7));
}

const now = () => Math.floor(Date.now() / 1000);

function drawChart(asset: string, currency: string, from: number, to: number) {
  const span = to - from;
  const step = span <= DAY ? 300 : span <= 90 * DAY ? 3600 : DAY;
  const count = Math.floor(span / step) + 1;
  return {
    prices: Array.from({ length: count }, (_, index) => {
      const seconds = from + index * step;
      return [seconds * 1000, getPrice(asset, currency, seconds)];
    }),
  };
}

export function createRatesService() {
  /** What was asked for, and when, to see how requests are spaced. */
  const requests: { path: string; query: string; time: number }[] = [];
  const world = { isDown: false, refuses: (_: { query: URLSearchParams }) => false };

  const serve =
    (answer: (path: string[], query: URLSearchParams) => unknown): Simulator['http'] =>
    ({ method, path, query }: Request, response) => {
      response.setHeader('access-control-allow-origin', '*');
      response.setHeader('access-control-allow-headers', '*');
      if (method === 'OPTIONS') return void response.writeHead(204).end();
      requests.push({ path, query: query.toString(), time: Date.now() });
      const isRefused = world.isDown || world.refuses({ query });
      const value = isRefused ? undefined : answer(path.split('/').slice(1), query);
      answerJson(response, value ?? { error: 'no answer' }, value ? 200 : isRefused ? 503 : 404);
    };

  const getRates = (currency: string | null, seconds: number) => ({
    ts: Math.floor(seconds / 3600) * 3600,
    rates: Object.fromEntries(
      (currency ? [currency] : Object.keys(dollarsFor)).map((code) => [
        code,
        code in dollarsFor ? getPrice('bitcoin', code, seconds) : -1,
      ]),
    ),
  });

  const tickers: Simulator = {
    http: serve(([, , , kind], query) => {
      const currency = query.get('currency');
      const times = query.get('timestamp')?.split(',').map(Number) ?? [now()];
      if (kind === 'tickers') return getRates(currency, times[0] as number);
      return kind === 'multi-tickers' ? times.map((time) => getRates(currency, time)) : undefined;
    }),
  };

  const market: Simulator = {
    http: serve((path, query) => {
      const currencies = query.get('vs_currencies')?.split(',') ?? [];
      const assets = query.get('ids') ?? query.get('contract_addresses')?.toLowerCase();
      if (path[0] === 'simple' && assets)
        return Object.fromEntries(
          assets.split(',').map((asset) => [
            asset,
            {
              ...Object.fromEntries(currencies.map((code) => [code, getPrice(asset, code, now())])),
              last_updated_at: now(),
            },
          ]),
        );
      if (path[0] !== 'coins' || !path.includes('market_chart')) return undefined;
      const charted = path[2] === 'contract' ? (path[3] as string) : (path[1] as string);
      const currency = query.get('vs_currency') ?? 'usd';
      if (path.at(-1) === 'range')
        return drawChart(charted, currency, Number(query.get('from')), Number(query.get('to')));
      const days = query.get('days') === 'max' ? 5 * 365 : Number(query.get('days'));
      return drawChart(charted, currency, now() - days * DAY, now());
    }),
  };

  return { tickers, market, requests, world };
}
