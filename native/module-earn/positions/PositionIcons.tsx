import {
  selectStakingListSymbols,
  selectYieldListVaultIcons,
  useEarnVaults,
} from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { HStack } from '@velto-native/atoms';
import { TokenIcon as TokenPicture } from '@velto-native/icons';
import { useNativeStyles } from '@velto-native/theme';
import { TokenIcon } from '@velto-native/tokens';
import type { ReactNode } from 'react';
import { View } from 'react-native';

export const MAX_VISIBLE_POSITION_ICONS = 3;

/** Pictures stand in a row and overlap, the first one on top. */
export const EarnPositionsCardIcon = ({
  index,
  children,
}: {
  index: number;
  children: ReactNode;
}) => {
  const { spacings } = useNativeStyles().utils;
  return (
    <View
      style={{
        marginLeft: index ? -spacings.sp8 : 0,
        zIndex: MAX_VISIBLE_POSITION_ICONS - index,
      }}
    >
      {children}
    </View>
  );
};

export const StakingPositionsIcons = () => (
  <HStack spacing={0} alignItems="center">
    {useSelector(selectStakingListSymbols)
      .slice(0, MAX_VISIBLE_POSITION_ICONS)
      .map((symbol, index) => (
        <EarnPositionsCardIcon key={symbol} index={index}>
          <TokenPicture
            networkSymbol={symbol}
            tokenSymbol={symbol}
            size="extraSmall"
            showNetworkIcon
            wrappedTokenIcon="token"
          />
        </EarnPositionsCardIcon>
      ))}
  </HStack>
);

export function YieldPositionsIcons() {
  const { yieldOpportunities } = useEarnVaults();
  const icons = useSelector((state) => selectYieldListVaultIcons(state, yieldOpportunities));
  return (
    <HStack spacing={0} alignItems="center">
      {icons
        .slice(0, MAX_VISIBLE_POSITION_ICONS)
        .map(({ networkSymbol, tokenContractAddress }, index) => (
          <EarnPositionsCardIcon key={`${networkSymbol}-${tokenContractAddress}`} index={index}>
            <TokenIcon
              networkSymbol={networkSymbol}
              contractAddress={tokenContractAddress}
              size="extraSmall"
              showNetworkIcon
              wrappedTokenIcon="network"
            />
          </EarnPositionsCardIcon>
        ))}
    </HStack>
  );
}
