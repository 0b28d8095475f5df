// Names of networks and tokens that a device can't know by itself. The maker signs each of them and the
// device checks the signature, so whoever serves them can only keep them back.
import { MessagesSchema, protobufManager } from '@korvel/messages';
import { Assert, type Static, type TSchema } from '@korvel/schema-utils';
import { KRVD_KIND, krvd } from '@korvel/transport';
import { bytesToHex, hexToBytes, scheduleAction } from '@korvel/utils';
import type { EthereumNetworkInfo } from '../../data/coinInfo';
import {
  type DefinitionsVersion,
  getDefinitionsVersionForFirmware,
  getEthereumDefinitionsBaseUrl,
} from '../../data/definitions';
import type { Device } from '../../device/Device';
import { TypedError } from '../../errors';

export type EthereumDefinitions = MessagesSchema.EthereumDefinitions;

type Query = {
  chainId?: number;
  slip44?: number;
  contractAddress?: string;
  /** Devices ask for the names of functions too; the maker has none to give yet. */
  functionSignature?: string;
  version?: DefinitionsVersion;
};

/** Signing goes on without a name rather than wait longer. */
const PATIENCE = 3000;

export const getDefinitionsVersion = (device: Device): DefinitionsVersion =>
  getDefinitionsVersionForFirmware(device.getVersion());

/** What was found stays true; what was missing may be there the next time. */
const found = new Map<string, string>();

async function fetchDefinition(url: string): Promise<string | undefined> {
  const known = found.get(url);
  if (known) return known;
  try {
    const bytes = await scheduleAction(
      async (signal) => {
        const response = await fetch(url, { signal });
        return response.status === 200 ? new Uint8Array(await response.arrayBuffer()) : undefined;
      },
      { timeout: PATIENCE },
    );
    if (!bytes) return undefined;
    // A hotel's login page is no definition, and would make the device refuse the whole transaction.
    krvd.decode(bytes);
    const definition = bytesToHex(bytes);
    found.set(url, definition);
    return definition;
  } catch {
    return undefined;
  }
}

const isWhole = (value: number | undefined): value is number =>
  Number.isSafeInteger(value) && (value as number) >= 0;

// The parts may come from a link or a web page: only what cannot bend the path gets into it.
function getPaths({ chainId, slip44, contractAddress }: Query): {
  network?: string;
  token?: string;
} {
  if (!isWhole(chainId)) return isWhole(slip44) ? { network: `/slip44/${slip44}/network.dat` } : {};
  const chain = `/chain-id/${chainId}`;
  const contract = /^(?:0x)?([0-9a-f]{40})$/i.exec(contractAddress ?? '')?.[1]?.toLowerCase();
  return {
    network: `${chain}/network.dat`,
    token: contract && `${chain}/token-${contract}.dat`,
  };
}

/** Signed definitions in hex. One that there isn't, or that can't be had now, stays out. */
export async function getEthereumDefinitions(query: Query): Promise<EthereumDefinitions> {
  const baseUrl = getEthereumDefinitionsBaseUrl(query.version ?? 1);
  const paths = getPaths(query);
  const [encoded_network, encoded_token] = await Promise.all(
    [paths.network, paths.token].map((path) => path && fetchDefinition(baseUrl + path)),
  );
  return { ...(encoded_network && { encoded_network }), ...(encoded_token && { encoded_token }) };
}

const { EthereumNetworkInfo: NetworkDefinition, EthereumTokenInfo: TokenDefinition } =
  MessagesSchema;
type NetworkDefinition = MessagesSchema.EthereumNetworkInfo;
type TokenDefinition = MessagesSchema.EthereumTokenInfo;

function decode<Schema extends TSchema>(
  container: string,
  { kind, name, schema }: { kind: number; name: string; schema: Schema },
): Static<Schema> {
  const definition = krvd.decode(hexToBytes(container));
  if (definition.kind !== kind) throw TypedError('Runtime', `This defines no ${name}`);
  const { message } = protobufManager.decode(name, definition.protobufPayload);
  Assert(schema, message);
  return message;
}

const NETWORK = {
  kind: KRVD_KIND.ETHEREUM_NETWORK,
  name: 'EthereumNetworkInfo',
  schema: NetworkDefinition,
};
const TOKEN = {
  kind: KRVD_KIND.ETHEREUM_TOKEN,
  name: 'EthereumTokenInfo',
  schema: TokenDefinition,
};

export function decodeEthereumDefinition({ encoded_network, encoded_token }: EthereumDefinitions): {
  network?: NetworkDefinition;
  token?: TokenDefinition;
} {
  const token = encoded_token ? decode(encoded_token, TOKEN) : undefined;
  return {
    ...(encoded_network && { network: decode(encoded_network, NETWORK) }),
    ...(token && { token: { ...token, address: `0x${token.address}` } }),
  };
}

/** Enough to name the network. There is no backend for it. */
export const ethereumNetworkInfoFromDefinition = ({
  chain_id,
  name,
  symbol,
  slip44,
}: NetworkDefinition): EthereumNetworkInfo => ({
  type: 'ethereum',
  chainId: Number(chain_id),
  curveName: 'secp256k1',
  label: name,
  name,
  shortcut: symbol,
  slip44,
  decimals: 18,
  support: {},
  blockTime: 0,
  minFee: 0,
  maxFee: 0,
  minPriorityFee: 0,
  defaultFees: [],
});
