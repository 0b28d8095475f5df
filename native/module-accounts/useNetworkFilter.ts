import { useSelector } from '@velto-common/redux-utils';
import { selectAccountsListNetworks } from '@velto-native/accounts';
import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback, useMemo, useState } from 'react';

/** Which networks a list shows; none chosen means all. */
export function useNetworkFilter() {
  const [chosen, setChosen] = useState<readonly NetworkSymbol[]>([]);
  const listed = useSelector((state) => selectAccountsListNetworks(state, 'all'));
  // Of another wallet, without accounts on them, nothing at all would be shown.
  const networks = useMemo(
    () => chosen.filter((symbol) => listed.includes(symbol)),
    [chosen, listed],
  );
  const toggle = useCallback(
    (symbol: NetworkSymbol) =>
      setChosen((symbols) =>
        symbols.includes(symbol) ? symbols.filter((one) => one !== symbol) : [...symbols, symbol],
      ),
    [],
  );
  const clear = useCallback(() => setChosen([]), []);
  return { networks, toggle, clear };
}
