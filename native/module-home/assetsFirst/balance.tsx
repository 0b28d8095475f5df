import { useSelector } from '@velto-common/redux-utils';
import { BASE_CURRENCY_ZERO } from '@velto-common/wallet-utils';
import { Discreet, DiscreetTextTrigger, Divider, Text, VStack } from '@velto-native/atoms';
import { selectSelectedDeviceTotalFiatBalance } from '@velto-native/device';
import { BaseCurrencyAmountHeaderFormatter, EmptyAmountSkeleton } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { NoNetworksConfigured } from '../emptyStates/contents';
import {
  CoinsWithoutPrice,
  selectIsTotalAwaited,
  useIsTotalUnknown,
} from '../portfolio/PortfolioHeader';

export function PortfolioBalance() {
  const total = useSelector(selectSelectedDeviceTotalFiatBalance) ?? BASE_CURRENCY_ZERO;
  const isUnknown = useIsTotalUnknown();
  if (useSelector(selectIsTotalAwaited)) return <EmptyAmountSkeleton variant="headline-md" />;
  if (isUnknown)
    return (
      <Text variant="headline-md" color="contentSecondary">
        <Translation id="moduleHome.unknownTotal" />
      </Text>
    );
  return (
    <DiscreetTextTrigger testID="@home/total">
      <Discreet textVariant="headline-md">
        <BaseCurrencyAmountHeaderFormatter value={total} />
      </Discreet>
    </DiscreetTextTrigger>
  );
}

export const PortfolioAssetsTotalBalance = () => (
  <VStack spacing="sp2" alignItems="flex-start" paddingHorizontal="sp16">
    <Text variant="body-sm" color="contentSecondary">
      <Translation id="moduleHome.totalBalance" />
    </Text>
    <PortfolioBalance />
    <CoinsWithoutPrice />
  </VStack>
);

export const PortfolioAssetsNoNetworksConfigured = () => (
  <VStack spacing="sp16">
    <PortfolioAssetsTotalBalance />
    <Divider style={{ flex: 0 }} />
    <VStack paddingHorizontal="sp16">
      <NoNetworksConfigured />
    </VStack>
  </VStack>
);
