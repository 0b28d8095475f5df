import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback, useState } from 'react';

/** Which networks a list shows; none chosen means all. */
export function useNetworkFilter() {
  const [networks, setNetworks] = useState<readonly NetworkSymbol[]>([]);
  const toggle = useCallback(
    (symbol: NetworkSymbol) =>
      setNetworks((chosen) =>
        chosen.includes(symbol) ? chosen.filter((one) => one !== symbol) : [...chosen, symbol],
      ),
    [],
  );
  const clear = useCallback(() => setNetworks([]), []);
  return { networks, toggle, clear };
}
