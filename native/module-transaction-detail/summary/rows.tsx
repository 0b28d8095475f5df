import type { AccountTransaction } from '@velto-common/wallet-types';
import { Box, DetailRow, HStack, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

type SummaryRowProps = { leftComponent: ReactNode; children: ReactNode };

export const SummaryRow = ({ leftComponent, children }: SummaryRowProps) => (
  <HStack alignItems="flex-start" spacing="sp12">
    <Box alignItems="center" justifyContent="center">
      {leftComponent}
    </Box>
    <Box flex={1}>{children}</Box>
  </HStack>
);

const STEPPER_SIZE = 16;

export function TransactionDetailStepper() {
  const { colors } = useNativeStyles().utils;
  return (
    <View
      style={{
        width: STEPPER_SIZE,
        height: STEPPER_SIZE,
        marginTop: 2,
        borderRadius: STEPPER_SIZE / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.surfaceFillSunken,
      }}
    >
      <View
        style={{
          width: 6,
          height: 6,
          borderRadius: 3,
          backgroundColor: colors.elementFillNeutralBold,
        }}
      />
    </View>
  );
}

/** A token that the account has begun or ceased to hold. */
export function TransactionDetailStellarTrustlineSummary({
  transaction,
}: {
  transaction: AccountTransaction;
}) {
  const change = transaction.stellarSpecific?.changeTrust;
  if (!change) return null;
  const { assetCode, isRemoval } = change;
  return (
    <SummaryRow leftComponent={<TransactionDetailStepper />}>
      <VStack>
        <Text variant="body-sm" color="contentSecondary">
          {assetCode}
        </Text>
        <Text>
          <Translation
            id={`transactions.detail.stellarTrustline${isRemoval ? 'Removed' : 'Added'}`}
            values={{ assetCode }}
          />
        </Text>
      </VStack>
    </SummaryRow>
  );
}

type TransactionDetailRowProps = { title: ReactNode; children?: ReactNode; testID?: string };

export const TransactionDetailRow = ({ title, ...props }: TransactionDetailRowProps) => (
  <DetailRow label={title} {...props} />
);
