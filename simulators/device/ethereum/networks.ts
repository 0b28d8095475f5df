// The device can name a few networks and tokens by itself, and any other from a definition that the maker
// has signed.
import { type MessagesSchema, protobufManager } from '@korvel/messages';
import { krvd } from '@korvel/transport';
import { hexToBytes } from '@korvel/utils';
import { dataError } from '../failure';

export type Network = { chainId: bigint; symbol: string; name: string; slip44: number };
export type Token = { address: string; symbol: string; decimals: number };

const network = (chainId: number, symbol: string, name: string, slip44 = 60): Network => ({
  chainId: BigInt(chainId),
  symbol,
  name,
  slip44,
});

const KNOWN: readonly Network[] = [
  network(1, 'ETH', 'Ethereum'),
  network(10, 'ETH', 'OP Mainnet'),
  network(56, 'BNB', 'BNB Smart Chain'),
  network(61, 'ETC', 'Ethereum Classic', 61),
  network(137, 'POL', 'Polygon'),
  network(8453, 'ETH', 'Base'),
  network(42161, 'ETH', 'Arbitrum One'),
  network(43114, 'AVAX', 'Avalanche C-Chain'),
  network(560048, 'tHOD', 'Hoodi', 1),
  network(11155111, 'tSEP', 'Sepolia', 1),
];

function readDefinition(container: string, kind: string): Record<string, unknown> {
  try {
    const { protobufPayload } = krvd.decode(hexToBytes(container));
    return protobufManager.decode(kind, protobufPayload).message;
  } catch {
    throw dataError('Invalid definition');
  }
}

export function networkFrom(definition: string | undefined): Network | undefined {
  if (!definition) return undefined;
  const { chain_id, symbol, name, slip44 } = readDefinition(definition, 'EthereumNetworkInfo');
  return network(Number(chain_id), String(symbol), String(name), Number(slip44));
}

export function findNetwork(
  chainId: bigint,
  definitions?: MessagesSchema.EthereumDefinitions,
): Network | undefined {
  const known = KNOWN.find((candidate) => candidate.chainId === chainId);
  if (known) return known;
  const defined = networkFrom(definitions?.encoded_network);
  return defined?.chainId === chainId ? defined : undefined;
}

export function findToken(
  chainId: bigint,
  address: string,
  definitions?: MessagesSchema.EthereumDefinitions,
): Token | undefined {
  if (!definitions?.encoded_token) return undefined;
  const token = readDefinition(definitions.encoded_token, 'EthereumTokenInfo');
  const isThis = token.address === address && BigInt(Number(token.chain_id)) === chainId;
  return isThis
    ? { address, symbol: String(token.symbol), decimals: Number(token.decimals) }
    : undefined;
}

export const coinTypes = (defined?: Network) => [
  ...new Set([...KNOWN.map(({ slip44 }) => slip44), ...(defined ? [defined.slip44] : [])]),
];
