import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import type { ReactNode } from 'react';

const PortfolioAssetsEmptyStateContainer = ({ children }: { children: ReactNode }) => (
  <VStack
    alignItems="center"
    justifyContent="center"
    spacing="sp16"
    padding="sp16"
    style={{ minHeight: 329 }}
  >
    {children}
  </VStack>
);

export const PortfolioAssetsEmptyState = () => (
  <PortfolioAssetsEmptyStateContainer>
    <Text color="contentSecondary" textAlign="center">
      <Translation id="moduleHome.assets.empty" />
    </Text>
  </PortfolioAssetsEmptyStateContainer>
);

/** All that is left are small balances, and the user has folded them away. */
export function PortfolioAssetsSmallBalancesEmptyState({
  onShowSmallBalancesPress,
}: {
  onShowSmallBalancesPress: () => void;
}) {
  const { analytics } = useServices(injectNativeAnalytics);
  const show = () => {
    analytics.report({
      type: events.dashboardAssetListMenuEvent.name,
      payload: { type: 'show-small-balances', value: true },
    });
    onShowSmallBalancesPress();
  };
  return (
    <PortfolioAssetsEmptyStateContainer>
      <Text color="contentSecondary" textAlign="center">
        <Translation id="moduleHome.assets.smallBalancesEmptyState.title" />
      </Text>
      <Button
        size="medium"
        intent="neutral"
        priority="secondary"
        iconLeft="eye"
        onPress={show}
        testID="@home/show-small-balances"
      >
        <Translation id="moduleHome.assets.viewOptionsSheet.showSmallBalances" />
      </Button>
    </PortfolioAssetsEmptyStateContainer>
  );
}
