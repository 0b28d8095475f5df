import {
  Box,
  Card,
  HStack,
  PictogramTitleHeader,
  ScreenFooterGradient,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Screen } from '@velto-native/navigation';
import type { ReactNode } from 'react';
import { AccountImportScreenHeader } from '../AccountImportScreenHeader';

type AccountImportSummaryScreenProps = {
  title: ReactNode;
  subtitle?: ReactNode;
  footer: ReactNode;
  children: ReactNode;
  testID?: string;
};

export const AccountImportSummaryScreen = ({
  title,
  subtitle,
  footer,
  children,
  testID,
}: AccountImportSummaryScreenProps) => (
  <Screen
    header={<AccountImportScreenHeader />}
    focusedInputBottomOffset={114}
    footer={
      <>
        <ScreenFooterGradient />
        <Box>{footer}</Box>
      </>
    }
  >
    <VStack flex={1} spacing="sp32">
      <Box flex={1} justifyContent="center">
        <PictogramTitleHeader
          variant="success"
          icon="coinVerticalCheck"
          title={title}
          subtitle={subtitle}
        />
      </Box>
      <Box flex={1} accessible={false} testID={testID}>
        {children}
      </Box>
    </VStack>
  </Screen>
);

type AccountImportOverviewCardProps = {
  icon: ReactNode;
  coinName: ReactNode;
  cryptoAmount: ReactNode;
  children?: ReactNode;
};

export const AccountImportOverviewCard = ({
  icon,
  coinName,
  cryptoAmount,
  children,
}: AccountImportOverviewCardProps) => (
  <Card>
    <VStack spacing="sp16">
      <HStack alignItems="center" spacing="sp12">
        {icon}
        <VStack flex={1}>
          <Text variant="body-md-strong">{coinName}</Text>
          {cryptoAmount}
        </VStack>
      </HStack>
      {children}
    </VStack>
  </Card>
);
