import type { Account } from '@velto-common/wallet-types';
import { AccountLabel } from '@velto-native/accounts';
import {
  AnimatedView,
  BannerFull,
  BannerInline,
  Box,
  Card,
  CardDivider,
  ListRow,
  type LoadingState,
  Spinner,
  Text,
  VStack,
} from '@velto-native/atoms';
import { NetworkIcon } from '@velto-native/icons';
import type { ReactNode } from 'react';
import { FadeIn, FadeOut } from 'react-native-reanimated';

type NetworkAndAccountCardProps = {
  title: ReactNode;
  account: Account;
  children?: ReactNode;
  testID?: string;
};

export const NetworkAndAccountCard = ({
  title,
  account,
  children,
  testID,
}: NetworkAndAccountCardProps) => (
  <Card noPadding testID={testID}>
    <ListRow
      paddingHorizontal="sp16"
      paddingVertical="sp12"
      icon={<NetworkIcon symbol={account.symbol} size={32} />}
    >
      <Text variant="body-sm" color="contentSecondary">
        {title}
      </Text>
      <AccountLabel account={account} variant="body-md-strong" showAccountTypeBadge />
    </ListRow>
    {children && <CardDivider horizontalPadding={0} />}
    {children}
  </Card>
);

export const WarningCard = ({ title, children }: { title: ReactNode; children?: ReactNode }) => (
  <BannerFull intent="warning" title={title} description={children} testID="@trading/warning" />
);

type WaitingCardProps = {
  title: ReactNode;
  subtitle?: ReactNode;
  loadingState?: LoadingState;
  onComplete?: () => void;
  children?: ReactNode;
  testID?: string;
};

export const WaitingCard = ({
  title,
  subtitle,
  loadingState = 'idle',
  onComplete,
  children,
  testID,
}: WaitingCardProps) => (
  <AnimatedView entering={FadeIn} exiting={FadeOut}>
    <Card testID={testID}>
      <VStack alignItems="center" spacing="sp16" paddingVertical="sp16">
        <Spinner loadingState={loadingState} onComplete={onComplete} />
        <VStack spacing="sp4">
          <Text variant="body-md-strong" textAlign="center">
            {title}
          </Text>
          {subtitle !== undefined && (
            <Text variant="body-sm" color="contentSecondary" textAlign="center">
              {subtitle}
            </Text>
          )}
        </VStack>
        {children}
      </VStack>
    </Card>
  </AnimatedView>
);

export const GeneralAlert = ({ text }: { text?: ReactNode }) =>
  text ? (
    <AnimatedView entering={FadeIn} exiting={FadeOut}>
      <Box>
        <BannerInline intent="critical" title={text} testID="@trading/general-alert" />
      </Box>
    </AnimatedView>
  ) : null;
