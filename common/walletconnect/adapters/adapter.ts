import { type CommandApi, createThunk } from '@velto-common/redux-utils';
import { getNetwork, networksCollection } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import type { Network, NetworkType } from '@velto-networks/core';
import {
  type Namespaces,
  type SessionRequest,
  WALLETCONNECT_MODULE,
  type WalletConnectNetworkEntry,
} from '../state/records';

/** What a site names in its proposal. */
type WantedNamespaces = Record<string, { chains?: string[] }>;

type RequestThunk = ReturnType<typeof createRequestThunk>;

/** All that sessions need to know of one family of networks. */
export type WalletConnectAdapter = {
  methods: readonly string[];
  networkType: NetworkType;
  namespaceId: string;
  requestThunk: RequestThunk;
  getNamespace: (accounts: readonly Account[]) => Namespaces;
  /** Adds what the site wants of this family to the list for the screens. */
  processNamespaces: (
    accounts: readonly Account[],
    entries: WalletConnectNetworkEntry[],
    namespaces: WantedNamespaces,
    required: boolean,
  ) => void;
};

export type RequestApi = Pick<CommandApi, 'dispatch' | 'getState' | 'extra'>;

export const createRequestThunk = (
  family: string,
  answer: (event: SessionRequest, api: RequestApi) => Promise<unknown>,
) =>
  createThunk<unknown, { event: SessionRequest }>(
    `${WALLETCONNECT_MODULE}/${family}Request`,
    ({ event }, api) => answer(event, api),
  );

type Family = Pick<
  WalletConnectAdapter,
  'methods' | 'networkType' | 'namespaceId' | 'requestThunk'
> & {
  events?: string[];
  /** The account's name at other apps, if it has one. */
  getAddress?: (account: Account) => string | undefined;
};

/** The id of a network among all chains there are. */
export const getChainId = ({ caipId }: Network): string[] => (caipId ? [caipId] : []);

const nameChain = (chain: string) => `Unknown (${chain})`;

export function createAdapter({
  events = ['accountsChanged'],
  getAddress = ({ descriptor }) => descriptor,
  ...family
}: Family): WalletConnectAdapter {
  const { methods, networkType, namespaceId } = family;
  return {
    ...family,
    getNamespace: (accounts) => {
      const chains = new Set<string>();
      const ids = new Set<string>();
      for (const account of accounts) {
        if (!account.visible || account.networkType !== networkType) continue;
        const address = getAddress(account);
        for (const chain of getChainId(getNetwork(account.symbol))) {
          if (!address) continue;
          chains.add(chain);
          ids.add(`${chain}:${address}`);
        }
      }
      if (!chains.size) return {};
      const namespace = { chains: [...chains], accounts: [...ids], methods: [...methods], events };
      return { [namespaceId]: namespace };
    },
    processNamespaces: (accounts, entries, namespaces, required) => {
      // A site may name one chain in place of its family: "eip155:1" with no list.
      for (const [key, { chains = [key] }] of Object.entries(namespaces)) {
        if (key.split(':')[0] !== namespaceId) continue;
        for (const chain of chains) {
          if (entries.some((entry) => entry.namespaceId === chain)) continue;
          const network = networksCollection.find(({ caipId }) => caipId === chain);
          const isHeld = accounts.some(({ symbol }) => symbol === network?.symbol);
          entries.push({
            namespaceId: chain,
            symbol: network?.symbol,
            name: network?.name ?? nameChain(chain),
            status: network ? (isHeld ? 'active' : 'inactive') : 'unsupported',
            required,
          });
        }
      }
    },
  };
}
