import { coinsData } from '@korvel/connect-data';
import { protobufManager } from '@korvel/messages';
import { KRVD_KIND } from '@korvel/transport';
import { signDefinition } from '@korvel/transport/testing';
import { bytesToHex } from '@korvel/utils';
import { base58 } from '@scure/base';
import type { Simulator } from '@velto-simulators/loopback';

type Token = { name: string; symbol: string; decimals: number };
type Options = {
  /** The maker has named few tokens; by default none. The contract comes in lower case, with "0x". */
  findToken?: (chainId: number, contract: string) => Token | undefined;
};

const encode = (kind: number, type: string, fields: Record<string, unknown>) =>
  signDefinition({
    kind,
    timestamp: 1_790_000_000,
    protobufPayload: protobufManager.encode(type, fields).message,
  });

function defineNetwork(isWanted: (network: (typeof coinsData.eth)[number]) => boolean) {
  const network = coinsData.eth.find(isWanted);
  if (!network) return undefined;
  const { chain_id, shortcut: symbol, name, slip44 } = network;
  const fields = { chain_id, symbol, name, slip44 };
  return encode(KRVD_KIND.ETHEREUM_NETWORK, 'EthereumNetworkInfo', fields);
}

/** The few tokens of Solana that the maker has named, by mint. */
const SOLANA_TOKENS: Record<string, { symbol: string; name: string }> = {
  EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v: { symbol: 'USDC', name: 'USD Coin' },
};

function defineSolanaToken(path: string): Uint8Array | undefined {
  const [, mint = ''] = /^(?:\/v2)?\/solana\/token\/(\w+)\.dat$/.exec(path) ?? [];
  const token = Object.hasOwn(SOLANA_TOKENS, mint) ? SOLANA_TOKENS[mint] : undefined;
  const fields = { ...token, mint: bytesToHex(base58.decode(mint)) };
  return token && encode(KRVD_KIND.SOLANA_TOKEN, 'SolanaTokenInfo', fields);
}

/**
 * Signed names of EVM networks and of tokens. Mount it where the data host has its definitions:
 * "/services/data/firmware/definitions".
 */
export function createDefinitionsService({ findToken }: Options = {}): Simulator {
  const find = (path: string): Uint8Array | undefined => {
    const [, kind, id, name] =
      /^(?:\/v2)?\/eth\/(chain-id|slip44)\/(\d+)\/([\w-]+)\.dat$/.exec(path) ?? [];
    const number = Number(id);
    if (name === 'network')
      return kind === 'slip44'
        ? defineNetwork(({ slip44 }) => slip44 === number)
        : defineNetwork(({ chain_id }) => chain_id === number);
    const [, address] = /^token-([0-9a-f]{40})$/.exec(name ?? '') ?? [];
    const token = address && findToken?.(number, `0x${address}`);
    return token
      ? encode(KRVD_KIND.ETHEREUM_TOKEN, 'EthereumTokenInfo', {
          ...token,
          chain_id: number,
          address,
        })
      : undefined;
  };
  return {
    http: ({ path }, response) => {
      const definition = find(path) ?? defineSolanaToken(path);
      response.writeHead(definition ? 200 : 404).end(definition);
    },
  };
}
