// One device, simulated chains, and accounts with money in them.
import type { AccountAddresses } from '@korvel/blockchain-link-types';
import { createDevice, type DeviceOptions } from '@velto-simulators/device';
import type { LooseInput } from '../api/bitcoin/inputs';
import type { LooseOutput } from '../api/bitcoin/outputs';
import { getOriginalTxids, getPreviousTxids } from '../api/common/transactionIds';
import { findBackend } from '../backend/BlockchainLink';
import { getBitcoinNetworkOrThrow } from '../data/coinInfo';
import { payloadOf, startChains, startConnect } from '.';

export { payloadOf };

export async function startWallet(options?: DeviceOptions) {
  const chains = await startChains();
  const device = createDevice(options);
  const { connect, attach, answers } = await startConnect({
    khp: { pairingMethods: ['CodeEntry'], appName: 'Velto', knownCredentials: [] },
  });
  answers.pairs = true;
  await attach(device);

  /** The account as its backend knows it now. */
  const readAccount = async (coin: string, path: string, known?: string) => {
    const request = { coin, path, descriptor: known, details: 'txs' } as const;
    const { descriptor, addresses, history } = payloadOf(await connect.getAccountInfo(request));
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
