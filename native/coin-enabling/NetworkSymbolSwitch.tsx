import { getNetwork } from '@velto-common/wallet-config';
import { Switch } from '@velto-native/atoms';
import { useFormContext, useWatch } from '@velto-native/forms';
import type { NetworkSymbol } from '@velto-networks/core';
import { memo } from 'react';
import { type CoinEnablingValues, getEnabledCoinFieldName } from './enabledCoins';

export type ToggleNetwork = (symbol: NetworkSymbol, isEnabled: boolean) => void;

type NetworkSymbolSwitchProps = { symbol: NetworkSymbol; onToggle: ToggleNetwork };

/** Follows its own field alone, and leaves the writing to the form. */
export const NetworkSymbolSwitch = memo(({ symbol, onToggle }: NetworkSymbolSwitchProps) => {
  const { control } = useFormContext<CoinEnablingValues>();
  const isChecked = useWatch({ control, name: getEnabledCoinFieldName(symbol) }) ?? false;
  return (
    <Switch
      isChecked={isChecked}
      accessibilityLabel={getNetwork(symbol).name}
      onChange={(isEnabled) => onToggle(symbol, isEnabled)}
      testID={`@coin-enabling/toggle/${symbol}`}
    />
  );
});
NetworkSymbolSwitch.displayName = 'NetworkSymbolSwitch';
