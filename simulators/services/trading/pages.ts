// What providers show in the user's browser, and a panel to play them.
import type { Order } from './orders';

const escapeHtml = (text: unknown) =>
  String(text).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const frame = (title: string, body: string) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <link rel="icon" href="data:," />
    <title>${escapeHtml(title)}</title>
    <style>
      :root { color-scheme: light dark; }
      body { font: 15px/22px system-ui; max-width: 560px; margin: 0 auto; padding: 24px 16px; }
      button, select { font: inherit; min-height: 44px; padding: 0 14px; border-radius: 10px; margin: 4px 4px 4px 0; }
      .main { background: #7c3aed; color: white; border: 0; }
      dt { opacity: 0.7; } dd { margin: 0 0 8px; overflow-wrap: anywhere; }
      article { border-top: 1px solid #8888; padding: 12px 0; }
    </style>
  </head>
  <body>${body}</body>
</html>`;

/** In a browser the app's own links travel in the address of a page that it watches. */
const withLink = (returnUrl: string, link: string) => {
  if (!returnUrl.startsWith('http')) return link;
  const url = new URL(returnUrl);
  url.searchParams.set('link', link);
  return url.href;
};

export function writeProviderPage(order: Order, fields: Iterable<[string, unknown]>): string {
  const { provider, quote, returnUrl, type, status } = order;
  const deal =
    type === 'buy'
      ? `${quote.fiatStringAmount} ${String(quote.fiatCurrency).toUpperCase()}`
      : `${quote.cryptoStringAmount ?? quote.sendStringAmount}`;
  const verb =
    status === 'LOGIN_REQUEST' ? 'Log in' : type === 'buy' ? `Pay ${deal}` : 'Confirm the sale';
  const list = [...fields].map(
    ([name, value]) => `<dt>${escapeHtml(name)}</dt><dd>${escapeHtml(value)}</dd>`,
  );
  return frame(
    provider.companyName,
    `<h1>${escapeHtml(provider.companyName)}</h1>
    <p>A simulated provider. No money moves but that of the simulated chains.</p>
    <dl>${list.join('')}</dl>
    <form method="post" action="${escapeHtml(quote.orderId)}/done"><button class="main">${escapeHtml(verb)}</button></form>
    <a href="${escapeHtml(withLink(returnUrl, 'korvelvelto://trading/back'))}"><button>Leave without it</button></a>
    <a href="${escapeHtml(withLink(returnUrl, 'korvelvelto://trading?orderId=somebody-elses'))}"><button>End on another order’s link</button></a>`,
  );
}

export const STATUSES = {
  buy: [
    'LOGIN_REQUEST',
    'REQUESTING',
    'SUBMITTED',
    'WAITING_FOR_USER',
    'APPROVAL_PENDING',
    'SUCCESS',
    'ERROR',
    'BLOCKED',
  ],
  sell: [
    'REQUESTING',
    'LOGIN_REQUEST',
    'SITE_ACTION_REQUEST',
    'SUBMITTED',
    'SEND_CRYPTO',
    'PENDING',
    'SUCCESS',
    'ERROR',
    'BLOCKED',
    'CANCELLED',
    'REFUNDED',
  ],
  exchange: [
    'LOADING',
    'CONFIRM',
    'SENDING',
    'CONFIRMING',
    'APPROVAL_REQ',
    'APPROVAL_PENDING',
    'SIGN_DATA',
    'CONVERTING',
    'SUCCESS',
    'ERROR',
    'KYC',
  ],
};

export function writePanel(orders: Iterable<Order>, lies: Record<string, boolean>): string {
  const rows = [...orders].reverse().map(({ type, provider, quote, status }) => {
    const choices = [...STATUSES[type], 'NEW_WORD'].map(
      (word) => `<option ${word === status ? 'selected' : ''}>${word}</option>`,
    );
    return `<article>
      ${escapeHtml(type)}, ${escapeHtml(provider.companyName)}, ${escapeHtml(quote.orderId)}
      <form method="post"><input type="hidden" name="orderId" value="${escapeHtml(quote.orderId)}" />
      <select name="status">${choices.join('')}</select><button>Set</button></form></article>`;
  });
  const switches = Object.entries(lies).map(
    ([name, isOn]) =>
      `<form method="post" style="display:inline"><input type="hidden" name="lie" value="${name}" />
      <button class="${isOn ? 'main' : ''}">${escapeHtml(name)}</button></form>`,
  );
  return frame(
    'Trades',
    `<h1>Trades</h1>
    <p>What the service does wrong from now on:</p>${switches.join('')}
    ${rows.join('') || '<p>No orders yet.</p>'}`,
  );
}
