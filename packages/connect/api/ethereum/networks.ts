import type { EthereumNetworkInfo } from '../../data/coinInfo';
import type { Device } from '../../device/Device';
import { getSlip44ByPath } from '../../utils/paths';
import { getDefinitionsVersion, getEthereumDefinitions } from '../common/ethereumDefinitions';

export function getNetworkLabel(
  label: string,
  network: Pick<EthereumNetworkInfo, 'name'> | undefined,
): string {
  const name = network?.name ?? '';
  return label.replace('#NETWORK', name.toLowerCase().includes('testnet') ? 'Testnet' : name);
}

/** The name of a network that neither we nor probably the device know. */
export async function getEncodedNetwork(
  device: Device,
  { network, path }: { network: EthereumNetworkInfo | undefined; path: readonly number[] },
): Promise<string | undefined> {
  if (network) return undefined;
  const version = getDefinitionsVersion(device);
  const query = { slip44: getSlip44ByPath(path), version };
  return (await getEthereumDefinitions(query)).encoded_network;
}
