// One device, simulated chains, and accounts with money in them.
import type { AccountAddresses } from '@korvel/blockchain-link-types';
import { createDevice } from '@velto-simulators/device';
import { findBackend } from '../../backend/BlockchainLink';
import type { ConnectResponse } from '../../core/messages';
import { getBitcoinNetworkOrThrow } from '../../data/coinInfo';
import { startChains, startConnect } from '../../testing';
import { getOriginalTxids, getPreviousTxids } from '../common/transactionIds';
import type { LooseInput } from './inputs';
import type { LooseOutput } from './outputs';

export function payloadOf<T>(answer: ConnectResponse<T>): T {
  if (!answer.success) throw new Error(answer.error.message);
  return answer.payload;
}

export async function startWallet() {
  const chains = await startChains();
  const { connect, attach, transport } = await startConnect();
  const device = createDevice();
  await attach(device);

  /** The account as its backend knows it now. */
  const readAccount = async (coin: string, path: string) => {
    const account = await connect.getAccountInfo({ coin, path, details: 'txs' });
    const { descriptor, addresses, history } = payloadOf(account);
    const backend = findBackend(getBitcoinNetworkOrThrow(coin).shortcut);
    const utxo = (await backend?.getAccountUtxo(descriptor)) ?? [];
    return { coin, path, descriptor, utxo, history, addresses: addresses as AccountAddresses };
  };

  type Order = { coin: string; inputs: LooseInput[]; outputs: LooseOutput[] };
  /** What the device has to see besides the transaction itself. */
  const getReferenced = async ({ coin, inputs, outputs }: Order) => {
    const txs = [...getPreviousTxids(inputs, coin), ...getOriginalTxids(inputs, outputs)];
    if (!txs.length) return [];
    const found = await connect.blockchainGetTransactions({ coin, txs, hexOnly: true });
    return payloadOf(found) as { txid: string; hex: string }[];
  };

  return {
    connect,
    device,
    transport,
    chains,
    readAccount,
    getReferenced,
    close: async () => {
      device.unplug();
      connect.dispose();
      await chains.close();
    },
  };
}
