import { Assets } from '@velto-native/assets';
import { AnimatedVStack, Box, SectionHeader, VStack } from '@velto-native/atoms';
import { PromoBanners } from '@velto-native/banners';
import { Translation } from '@velto-native/intl';
import type { Ref } from 'react';
import { LinearTransition } from 'react-native-reanimated';
import { HomescreenAlerts } from './alerts';
import { PortfolioGraph, type PortfolioGraphHandle } from './PortfolioGraph';
import { ReferralButton, TransferButtons } from './transfer';

/** The wallet with its graph on top and a row for each network. */
export const PortfolioContent = ({ ref }: { ref?: Ref<PortfolioGraphHandle> }) => (
  <VStack spacing="sp16">
    <HomescreenAlerts />
    <AnimatedVStack spacing="sp16" layout={LinearTransition}>
      <PortfolioGraph ref={ref} />
      <VStack spacing="sp24" paddingHorizontal="sp16">
        <VStack spacing="sp16">
          <TransferButtons />
          <PromoBanners />
          <VStack spacing="sp8">
            <SectionHeader title={<Translation id="moduleHome.assets.title" />} />
            <Assets />
          </VStack>
        </VStack>
        <Box>
          <ReferralButton />
        </Box>
      </VStack>
    </AnimatedVStack>
  </VStack>
);
