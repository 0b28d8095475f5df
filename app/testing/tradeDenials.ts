// What has to hold of trades all the time.
import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import type { World } from './world';

/** While a life goes on, nobody may read that nothing was sent for an order whose payment a server has. */
export async function findDeniedPayments(
  { app, account, isOnNode }: World,
  payments: readonly { orderId: string; txid: string }[],
): Promise<string[]> {
  const faults: string[] = [];
  // Two swaps with the same call are one payment: the chain makes it once, for the later order.
  const latest = new Map(payments.map(({ orderId, txid }) => [txid, orderId]));
  for (const [txid, orderId] of latest) {
    const find = () => app.selectTradingTradeByOrderId(app.getState(), orderId);
    const own = app.selectAccounts(app.getState()).find(({ key }) => key === find()?.accountKey);
    // A plain node knows no history.
    if (!own || isOnNode(own.symbol)) continue;
    const { symbol } = own;
    const coin = app.asCoinSymbol(symbol);
    const { descriptor } = account(symbol);
    await app.dispatch(app.syncAccountsWithBlockchainThunk(symbol));
    const request = { coin, descriptor, details: 'txs', pageSize: 100 } as const;
    const answer = await app.KorvelConnect.getAccountInfo(request);
    const { history } = (answer.success ? answer.payload : {}) as Partial<LinkAccountInfo>;
    const isThere = history?.transactions?.some(
      (one) => one.txid === txid && one.type !== 'failed',
    );
    const trade = find();
    if (isThere && trade && app.selectIsNothingSent(app.getState(), trade))
      faults.push(`${orderId} was told as not sent, while ${txid} was there`);
  }
  return faults;
}
