import { Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { StakingPromoList } from './StakingPromoList';
import { YieldPromoList } from './YieldPromoList';

/** Offers what the wallet could earn with. */
export const EarnPromoList = () => (
  <VStack spacing="sp16">
    <Text role="heading" variant="headline-sm">
      <Translation id="earn.earnScreen.otherOpportunities" />
    </Text>
    <StakingPromoList />
    <YieldPromoList />
  </VStack>
);
