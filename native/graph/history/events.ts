import type { AppDispatch } from '@velto-common/redux-utils';
import type {
  BalanceMovement,
  GraphAccountItem,
  GraphMovementEvent,
  GraphTimeFrame,
} from '../graphTypes';
import { fetchMovements } from './accountHistory';
import { getStep, toSeconds } from './times';

type EventsRequest = GraphTimeFrame & { account: GraphAccountItem; dispatch: AppDispatch };

/** When something came or went, gathered so that no two marks lie on one another. */
export async function getAccountMovementEvents({
  account,
  startOfTimeFrameDate,
  endOfTimeFrameDate,
  dispatch,
}: EventsRequest): Promise<GraphMovementEvent[]> {
  const end = toSeconds(endOfTimeFrameDate);
  const from = startOfTimeFrameDate && toSeconds(startOfTimeFrameDate);
  const range = { from, groupBy: getStep(from, end) };
  const { main, tokens } = await fetchMovements(account, range, dispatch);
  const toEvent =
    (contract?: string) =>
    ({ time, received, sent, sentToSelf }: BalanceMovement): GraphMovementEvent => ({
      date: new Date(time * 1000),
      received: received.minus(sentToSelf),
      sent: sent.minus(sentToSelf),
      symbol: account.symbol,
      contract,
    });
  return account.hideMainAccount
    ? Object.entries(tokens).flatMap(([contract, movements]) => movements.map(toEvent(contract)))
    : main.map(toEvent());
}
