import {
  sortRewardsByUnderlyingToken,
  type YieldOpportunity,
} from '@velto-common/earn-staking-api';
import { useServices } from '@velto-common/redux-utils';
import { getApyPercent } from '@velto-common/wallet-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  BottomSheetModal,
  DetailRow,
  PressableOpacity,
  RowsCard,
  Text,
  useBottomSheetModal,
} from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import type { ReactNode } from 'react';

type RateBreakdownProps = { vault: YieldOpportunity; children: ReactNode };

/** Shows the parts of a rate, as only the interest is paid in what was deposited. */
export function RateBreakdown({ vault, children }: RateBreakdownProps) {
  const { bottomSheetRef, openModal } = useBottomSheetModal();
  const { analytics } = useServices(injectNativeAnalytics);
  const { PercentageFormatter } = useFormatters();
  const parts = sortRewardsByUnderlyingToken(vault.rewardRate.components, vault.token).filter(
    ({ rate }) => getApyPercent(rate),
  );
  if (parts.length < 2) return <Text variant="body-sm">{children}</Text>;
  const open = () => {
    analytics.report({
      type: events.yieldInteractionEvent.name,
      payload: { element: 'apy-breakdown', vaultId: vault.id },
    });
    openModal();
  };
  return (
    <>
      <PressableOpacity
        accessibilityRole="button"
        onPress={open}
        testID="@earn/vault-detail/rate"
        hitSlop={12}
      >
        <Text
          variant="body-sm-strong"
          color="contentBrand"
          style={{ textDecorationLine: 'underline' }}
        >
          {children}
        </Text>
      </PressableOpacity>
      <BottomSheetModal
        ref={bottomSheetRef}
        title={<Translation id="earn.vaultDetail.rateParts.title" />}
        testID="@earn/rate-parts"
      >
        <RowsCard>
          {parts.map(({ rate, yieldSource, token }) => (
            <DetailRow
              key={`${yieldSource} ${token.symbol}`}
              label={
                <Translation
                  id={`earn.vaultDetail.rateParts.${yieldSource === 'lending' ? 'interest' : 'incentive'}`}
                  values={{ symbol: token.symbol }}
                />
              }
            >
              <Text variant="body-sm-strong">{`${PercentageFormatter.format(getApyPercent(rate) ?? 0)}%`}</Text>
            </DetailRow>
          ))}
        </RowsCard>
      </BottomSheetModal>
    </>
  );
}
