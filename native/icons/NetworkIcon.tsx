import { injectGetNetworkIcon } from '@velto-common/networks';
import { useServices } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { SvgXml } from 'react-native-svg';

type NetworkIconProps = { symbol: NetworkSymbol; size: number };

export function NetworkIcon({ symbol, size }: NetworkIconProps) {
  const { getNetworkIcon } = useServices(injectGetNetworkIcon);
  return <SvgXml aria-hidden xml={getNetworkIcon(symbol)} width={size} height={size} />;
}
