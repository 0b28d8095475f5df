// The trading service settles for real, on the simulated chains: coins that are bought arrive, coins that are sold are
// awaited, counted with their tag, and sent back when the amount is wrong.
//
//   const trading = createTradingService({ chains });
//   loopback.mount('/services/trading', trading.simulator);   // "/panel" moves orders on, and switches lies on
//   trading.will('buy/quotes', 'stall');                      // see `Misdeeds`
//   trading.lies.address = true;
//   trading.orders                                            // what has been ordered
import type { TradeType } from '@velto-common/trading';
import type { Chains } from '@velto-simulators/chains';
import {
  allowPages,
  answerJson,
  type Misdeed,
  Misdeeds,
  Refusal,
  type Request,
  readBody,
  type Simulator,
} from '@velto-simulators/loopback';
import { tradedAssets } from './assets';
import {
  confirmApproval,
  confirmTrade,
  type Desk,
  describeOrder,
  finishAtProvider,
  type Question,
  takeSignature,
} from './desk';
import { honest, type Lie, type Lies } from './lies';
import { findOffers } from './offers';
import { moveOn, type Order } from './orders';
import { drawLogo, writePanel, writeProviderPage } from './pages';
import { signPaymentRequest } from './paymentRequests';
import { conciergeData, FIAT_CURRENCIES, providers } from './providers';

const listCoins = () =>
  Object.fromEntries(
    tradedAssets.map(({ id, name, symbol }) => [
      id,
      { name, symbol, services: { buy: true, sell: true, exchange: true } },
    ]),
  );

const listProviders = (type: TradeType, lies: Lies) =>
  providers
    .filter(({ types }) => types.includes(type))
    .map(({ name, companyName, isFixedRate, kycPolicyType, flow }) => ({
      name,
      companyName: lies.name ? '=1+1,"x"' : companyName,
      logo: `${name}.svg`,
      supportUrl: lies.link ? 'javascript:alert(1)' : `https://${name}.example/help`,
      isFixedRate,
      kycPolicyType,
      flow,
      fiatCurrencies: type === 'exchange' ? undefined : FIAT_CURRENCIES,
    }));

/** The service says this of orders that it doesn't know, or not any more. */
export class NoSuchOrder extends Error {
  override message = 'There is no such order';
}

function findOrder({ orders }: Desk, { orderId, trade }: Question, apiKey: string): Order {
  const order = orders.get(String(orderId ?? trade?.orderId));
  // The service tells nobody of an order who asks under another key.
  if (!order || order.apiKey !== apiKey) throw new NoSuchOrder();
  return order;
}

function answer(desk: Desk, path: string, body: Question, request: Request, apiKey: string) {
  const { chains, lies, world } = desk;
  if (path === 'coins') return listCoins();
  if (path === 'providers')
    return Object.fromEntries(
      (['buy', 'sell', 'exchange'] as const).map((type) => [type, listProviders(type, lies)]),
    );
  if (path === 'concierge') return conciergeData;
  const [type, action] = path.split('/') as [TradeType, string];
  const find = () => findOrder(desk, body, apiKey);
  switch (action) {
    case 'quotes':
      return findOffers(type, body, { chains, ...world });
    case 'trade':
      return confirmTrade(desk, type, body, apiKey, request);
    case 'approval':
      return confirmApproval(desk, body);
    case 'signed-data':
      return takeSignature(desk, find(), body);
    case 'payment-request':
      return signPaymentRequest(find(), String(body.nonce), lies.request);
    case 'watch': {
      const order = find();
      moveOn(chains, order, world.confirmations);
      return describeOrder(desk, order);
    }
    default:
      return undefined;
  }
}

async function servePage(
  desk: Desk,
  request: Request,
): Promise<{ html: string } | { location: string }> {
  const { orders, lies } = desk;
  const [, area, id = '', action] = request.path.split('/').map(decodeURIComponent);
  const fields = new URLSearchParams(
    request.method === 'POST' ? String(await readBody(request)) : request.query.toString(),
  );
  if (area === 'panel') {
    const lie = fields.get('lie') as Lie | null;
    if (lie && lie in lies) lies[lie] = !lies[lie];
    const order = orders.get(fields.get('orderId') ?? '');
    if (order) Object.assign(order, { status: fields.get('status'), isHeld: true });
    return { html: writePanel(orders.values(), lies) };
  }
  const order = orders.get(id);
  if (!order) return { html: 'There is no such order' };
  return action === 'done'
    ? { location: finishAtProvider(desk, order) }
    : { html: writeProviderPage(order, fields) };
}

export function createTradingService({ chains }: { chains: Chains }) {
  const misdeeds = new Misdeeds();
  const desk: Desk = {
    chains,
    orders: new Map(),
    lies: { ...honest },
    world: { offersLast: 120, ordersLast: 900, confirmations: 1 },
    loggedIn: new Set(),
  };
  const { orders, lies, world } = desk;
  /** Tests read what was asked, and with which key. */
  const requests: { path: string; apiKey: string; body: Question }[] = [];

  const simulator: Simulator = {
    async http(request, response) {
      const path = request.path.slice(1);
      if (path.startsWith('images/')) {
        response.writeHead(200, {
          'content-type': 'image/svg+xml',
          'access-control-allow-origin': '*',
        });
        return void response.end(drawLogo(decodeURIComponent(path.slice('images/'.length))));
      }
      if (path.startsWith('pages/') || path.startsWith('panel')) {
        const page = await servePage(desk, request);
        if ('location' in page)
          return void response.writeHead(303, { location: page.location }).end();
        response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' });
        return void response.end(page.html);
      }
      if (allowPages(request, response)) return;
      const body = JSON.parse(String(await readBody(request)) || '{}') as Question;
      const apiKey = String(request.headers['x-velton-api'] ?? '');
      requests.push({ path, apiKey, body });
      if (lies.silent) return;
      if (lies.late) await new Promise((resolve) => setTimeout(resolve, 10_000));
      try {
        if (!apiKey) throw new Error('Who asks?');
        const outcome = await misdeeds.commit(path, () =>
          answer(desk, path, body, request, apiKey),
        );
        if ('answer' in outcome)
          answerJson(response, outcome.answer ?? null, outcome.answer ? 200 : 404);
        else if (outcome.silence === 'closed') request.socket.destroy();
      } catch (error) {
        const status = error instanceof NoSuchOrder ? 404 : error instanceof Refusal ? 500 : 400;
        answerJson(response, { error: (error as Error).message }, status);
      }
    },
  };

  return {
    simulator,
    orders,
    requests,
    lies,
    world,
    will: (path: string, misdeed: Misdeed, times?: number) => misdeeds.will(path, misdeed, times),
    willBehave: () => {
      misdeeds.willBehave();
      Object.assign(lies, honest);
    },
  };
}
