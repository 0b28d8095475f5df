import { isNotUndefined } from '@korvel/utils';
import { transformTransaction } from '../kestrix/transforms';
import { MAX_TX_CONCURRENCY, mapWithConcurrency } from './blocks';
import { getNativeLogSources } from './chains';
import { addLogs, getDescriptorHistory } from './history';
import type { Log } from './logs';
import type { NodeClient } from './nodeClient';
import type { Context } from './requests';
import { readMinedTransaction } from './transactions';

type News = { txids: Iterable<string>; addresses: readonly string[]; logs?: readonly Log[] };

/** Notes transactions in the histories of those that they touch, and tells of them. */
export async function tellOfTransactions(
  { state, notify }: Context,
  client: NodeClient,
  { txids, addresses, logs = [] }: News,
): Promise<void> {
  const natives = new Set((await getNativeLogSources(client)).map(({ contract }) => contract));
  // All or none: after a failure the caller tries again, and nobody is to hear of a payment twice.
  const transactions = await mapWithConcurrency([...txids], MAX_TX_CONCURRENCY, (txid) =>
    readMinedTransaction(client, txid),
  );
  for (const found of transactions.filter(isNotUndefined)) {
    const { txid, transactionIndex, blockNumber } = found;
    const touched = [
      ...[...found.vin, ...found.vout].flatMap((side) => side.addresses ?? []),
      ...(found.tokenTransfers ?? []).flatMap(({ from, to }) => [from, to]),
      ...(found.ethereumSpecific?.internalTransfers ?? []).flatMap(({ from, to }) => [from, to]),
    ];
    for (const descriptor of addresses.filter((address) => touched.includes(address))) {
      const history = getDescriptorHistory(state, descriptor);
      const own = logs.filter(({ transactionHash }) => transactionHash === txid);
      addLogs(history, own, natives);
      const entry = { txid, blockNumber, transactionIndex, transaction: found };
      history.entries.set(txid.toLowerCase(), entry);
      const tx = transformTransaction(found, descriptor);
      notify({ type: 'notification', payload: { descriptor, tx } });
    }
  }
}
