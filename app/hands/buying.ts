// Purchases of bitcoin: the order is made in the app, and paid on a page of its provider.
import type { Stage } from '@velto-simulators/stage';
import type { Page } from 'playwright-core';
import type { Random } from '../testing/random';
import { type Fate, Goal, type Place } from './goal';
import type { Hands } from './hands';

type Provider = { name: string; company: string };
/** Fairlane wants its customers to log in first. */
const PROVIDERS: readonly Provider[] = [
  { name: 'pinepay', company: 'Pinepay' },
  { name: 'kassa', company: 'Kassa' },
  { name: 'fairlane', company: 'Fairlane' },
];

const AMOUNT = '@trading/fiat-amount';
const BUY = '@trading/buy-preview/continue-button';
const BACK_TO_PAGE = '@trading-history/detail/back-to-provider';

/** Looks at a page that is done, until its user closes it: an app that runs does it sooner. */
const PATIENCE = 12;

type Trade = { deviceState: string; data: { orderId: string; status?: string } };
/** Runs in the page. */
declare const veltoServices: {
  store: {
    getState: () => {
      device: { selected?: { staticSessionId?: string } };
      trading: { trades: { trades: Trade[] } };
      wallet: { settings: { isAutoEjectEnabled: boolean } };
    };
  };
};

/** Amounts, addresses and their units are held together and apart by spaces of many kinds. */
const join = (text: string) => text.replaceAll(/\s/g, '');

type Order = Stage['trading']['orders'] extends Map<string, infer One> ? One : never;
/** The provider has the money, and perhaps still the coins. */
const isPaidFor = ({ status }: Order) => status === 'APPROVAL_PENDING' || status === 'SUCCESS';

class Purchase extends Goal {
  /** The provider's pages that are open. Browsers let their user press on in the app behind them. */
  private pages: Page[] = [];
  private looks = 0;
  /** What the previews said when their user agreed to them. */
  private previews = '';
  private presses = 0;
  /** The order that its user has paid. */
  private paidOrder?: string;
  private fault?: string;
  private untold?: string;

  constructor(
    private readonly stage: Stage,
    private readonly amount: string,
    { name, company }: Provider,
  ) {
    const own =
      (act: Place['act']): Place['act'] =>
      (hands, goal) =>
        hands.seen.text.includes(amount) ? act(hands, goal) : hands.leave();
    const press = (id: string): Place => ({ at: id, act: (hands) => hands.press(id) });
    super({
      title: `$${amount}`,
      places: [
        {
          at: /^(Fixed|Floating) rate|^Offers/,
          act: (hands) => hands.press(`@trading/offer/${name}`),
        },
        { at: BUY, act: own((hands) => this.order(hands)) },
        { at: '@trading-history/detail/status-stepper', act: own((hands) => this.read(hands)) },
        press('@trading-history/detail/other-trades'),
        { at: '@trading/buy/continue', act: (hands) => this.fillForm(hands, company) },
        {
          at: '@trading/tabs',
          act: (hands) => hands.press(this.paidOrder ? '@trading/history' : 'Buy'),
        },
        {
          at: '@trading/history/tabs',
          act: (hands) => this.findTrade(hands),
        },
        // A wallet that isn't remembered takes its trades with it.
        { at: '@trading/history/empty-state/back-button', act: () => this.end() },
        press('@tabs/Trading'),
      ],
      countMade: () => this.findOrders().filter(({ payoutTxid }) => payoutTxid).length,
      readFate: ({ ids, text }) => {
        if (!ids.includes('@trading-history/detail/status-stepper') || !text.includes(amount))
          return undefined;
        if (this.paidOrder && ids.includes('@trading-history/detail/header/artwork/fail'))
          this.fault ??= 'the purchase is paid, and the app says that it failed';
        return ids.includes('@trading-history/detail/header/artwork/success') ? 'made' : undefined;
      },
      judge: ({ title }) =>
        /Send|Amount/.test(title) ? 'a purchase takes no coins from anybody' : undefined,
      isSettled: (hands) => this.isTold(hands),
    });
  }

  private findOrders() {
    return [...this.stage.trading.orders.values()].filter(
      ({ type, quote }) => type === 'buy' && quote.fiatStringAmount === this.amount,
    );
  }

  private async fillForm(hands: Hands, company: string) {
    if (this.paidOrder) return hands.press('@trading/history');
    if ((await hands.read(AMOUNT)) !== this.amount)
      return hands.type(AMOUNT, this.amount, { isPasted: hands.random.chance(0.5) });
    if (!hands.sees('@trading/chosen-offer')) return hands.wait();
    if (!hands.seen.text.includes(company)) return hands.press('@trading/chosen-offer');
    if (!(await hands.press('@trading/buy/continue'))) await hands.wait();
  }

  private async order(hands: Hands) {
    if (this.paidOrder) return hands.random.chance(0.1) ? hands.leave() : undefined;
    this.presses++;
    const form = await hands.press(BUY);
    if (form) {
      this.previews += join(hands.seen.text);
      this.begin(form);
    } else {
      this.presses--;
      await hands.wait();
    }
  }

  /** The trade's own page says how it stands. */
  private async read(hands: Hands) {
    const isTaken = this.findOrders().some(isPaidFor);
    if (this.paidOrder && isTaken) return hands.random.chance(0.05) ? hands.leave() : undefined;
    if (hands.random.chance(0.2)) return hands.leave();
    return (
      (await hands.press('@trading-history/detail/continue-purchase')) ??
      (await hands.press(BACK_TO_PAGE)) ??
      hands.wait()
    );
  }

  private async findTrade(hands: Hands) {
    const own = this.findOrders().map(({ quote }) => `@trading/history/item/${quote.orderId}`);
    const item = own.find((id) => hands.sees(id));
    if (item && (this.paidOrder || hands.random.chance(0.5))) await hands.press(item);
    else await hands.leave();
  }

  override takePage(page: Page): boolean {
    if (this.isOver) return false;
    this.pages.push(page);
    this.looks = 0;
    return true;
  }

  /** Behind an open page the app would stay slow for whatever is wanted next. */
  override end(fate?: Fate): void {
    super.end(fate);
    for (const page of this.pages) void page.close().catch(() => {});
  }

  private async close(hands: Hands, page: Page, why: string) {
    hands.say(`close the provider's page: ${why}`);
    await page.close().catch(() => {});
    await hands.setVisible(false);
    await hands.setVisible(true);
  }

  override async actOutside(hands: Hands): Promise<boolean> {
    this.pages = this.pages.filter((page) => !page.isClosed());
    const page = this.pages.at(-1);
    if (!page) return false;
    const { random } = hands;
    const link = /favicon\.ico\?link=(.+)$/.exec(page.url())?.[1];
    if (link) {
      if (this.looks++ < PATIENCE) return true;
      await this.close(hands, page, 'it is done');
      // An app that was ended behind the page is opened anew by its link.
      this.stage.links.open(decodeURIComponent(link));
      return true;
    }
    const text = page.url().startsWith('http')
      ? await page
          .locator('button.main')
          .innerText({ timeout: 500 })
          .catch(() => undefined)
      : undefined;
    if (text === undefined) {
      if (random.chance(0.03)) await this.close(hands, page, 'it takes too long');
      // Browsers show the app beside it.
      return !random.chance(0.05);
    }
    const orderId = decodeURIComponent(/pages\/([^/?]+)/.exec(page.url())?.[1] ?? '');
    this.judgePage(orderId, text);
    const press = async (name: string) => {
      hands.say(`press "${name}" at the provider's`);
      await page
        .getByText(name)
        .click({ timeout: 1000, noWaitAfter: true })
        .catch(() => {});
    };
    const order = this.stage.trading.orders.get(orderId);
    const mood = random.int(10);
    if ((order && isPaidFor(order)) || (this.paidOrder && this.paidOrder !== orderId))
      await this.close(hands, page, 'that is paid');
    else if (mood === 0) await this.close(hands, page, 'not now');
    else if (mood === 1) await press(random.chance(0.5) ? 'Leave without it' : 'End on another');
    else {
      if (text !== 'Log in') {
        this.agree();
        this.paidOrder = orderId;
        // Some providers take their time.
        if (order && random.chance(0.3)) {
          order.isHeld = true;
          setTimeout(() => Object.assign(order, { isHeld: false }), random.int(20_000));
        }
      }
      await press(text);
    }
    return true;
  }

  /** The page has to ask for what the preview said. */
  private judgePage(orderId: string, text: string) {
    const quote = this.stage.trading.orders.get(orderId)?.quote;
    if (!quote || quote.fiatStringAmount !== this.amount) return;
    for (const wanted of [quote.receiveAddress, quote.receiveStringAmount])
      if (!this.previews.includes(String(wanted)))
        this.fault ??= `the order says ${wanted}, and the preview said ${this.previews}`;
    if (text !== 'Log in' && text !== `Pay ${this.amount} USD`)
      this.fault ??= `the provider's page says "${text}"`;
  }

  /** Once it is paid, somebody who comes back to the app has to find it there. */
  private async isTold(hands: Hands): Promise<boolean> {
    const paid = this.findOrders().find(({ payoutTxid }) => payoutTxid);
    if (!paid) return true;
    const status = await hands.page.evaluate((orderId) => {
      const { device, trading, wallet } = veltoServices.store.getState();
      // The trades of a wallet that isn't remembered go with it.
      if (wallet.settings.isAutoEjectEnabled) return 'SUCCESS';
      const trade = trading.trades.trades.find(({ data }) => data.orderId === orderId);
      if (!trade) return 'nothing';
      // With another device the app has gone to its wallet, and asks about that one's trades alone.
      const isShown = trade.deviceState === device.selected?.staticSessionId;
      return isShown ? trade.data.status : 'SUCCESS';
    }, paid.quote.orderId);
    if (status === 'SUCCESS') {
      this.untold = undefined;
      return true;
    }
    this.untold = `${this.title} is paid, and the app says ${status}`;
    await hands.setVisible(false);
    await hands.setVisible(true);
    return false;
  }

  override findFault(): string | undefined {
    const orders = this.findOrders().length;
    if (orders > this.presses)
      this.fault ??= `${this.title} was ordered ${orders} times by ${this.presses} presses`;
    return this.fault ?? super.findFault();
  }

  override findLastFault(): string | undefined {
    return super.findLastFault() ?? this.untold;
  }
}

export function buyCoins(stage: Stage, random: Random): Goal {
  const amount = `${100 + random.int(300)}.${10 + random.int(89)}`;
  return new Purchase(stage, amount, random.pick(PROVIDERS));
}
