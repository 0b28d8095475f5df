import { captureException } from '@korvel/utils';
import { useSelector } from '@velto-common/redux-utils';
import { formatSlippagePercent } from '@velto-common/trading';
import { HStack, Text } from '@velto-native/atoms';
import { DiscreetAmountText, useFormatters } from '@velto-native/formatters';
import { useCopyToClipboard } from '@velto-native/forms';
import { Icon } from '@velto-native/icons';
import { selectLocale, Translation, useTranslate } from '@velto-native/intl';
import { ExplanationText, PaymentMethodDisplay, ProviderDisplay, TradeInfoRow } from '../atoms';
import { INFO_TEST_ID } from './assetRows';

const info = 'moduleTrading.tradeHistory.detail.info';

export function TradingHistoryDetailTradeIdRow({ orderId }: { orderId: string }) {
  const { translate } = useTranslate();
  const copy = useCopyToClipboard();
  return (
    <TradeInfoRow
      label={<Translation id={`${info}.tradeId`} />}
      onPress={() => copy(orderId, translate('generic.savedToClipboard')).catch(captureException)}
      testID={`${INFO_TEST_ID}/trade-id`}
    >
      <HStack alignItems="center" spacing="sp8" style={{ maxWidth: 200 }}>
        <Text
          variant="body-sm"
          numberOfLines={1}
          ellipsizeMode="middle"
          style={{ flexShrink: 1, textDecorationLine: 'underline' }}
        >
          {orderId}
        </Text>
        <Icon name="copy" size="medium" />
      </HStack>
    </TradeInfoRow>
  );
}

export type TradingHistoryDetailPaymentMethod = {
  label: 'payment' | 'payout';
  paymentMethod: string;
  paymentMethodName?: string;
};

export const TradingHistoryDetailPaymentMethodRow = ({
  paymentMethod: { label, paymentMethod, paymentMethodName },
}: {
  paymentMethod: TradingHistoryDetailPaymentMethod;
}) => (
  <TradeInfoRow
    label={
      <Translation id={label === 'payment' ? `${info}.paymentMethod` : `${info}.payoutMethod`} />
    }
  >
    <PaymentMethodDisplay
      iconSize={24}
      paymentMethod={paymentMethod}
      paymentMethodName={paymentMethodName}
      accessibilityLabel={paymentMethodName ?? paymentMethod}
    />
  </TradeInfoRow>
);

export function TradingHistoryDetailRateRow({ rateType }: { rateType?: string }) {
  const isFixed = rateType === 'fixed';
  const explanation = `${info}.explanation.${isFixed ? 'fixedRate' : 'floatingRate'}` as const;
  return (
    <TradeInfoRow label={<Translation id={`${info}.rate`} />}>
      <ExplanationText
        priority="primary"
        title={<Translation id={`${explanation}.title`} />}
        description={<Translation id={`${explanation}.description`} />}
        testID={`${INFO_TEST_ID}/rate`}
      >
        <Translation id={isFixed ? `${info}.fixed` : `${info}.floating`} />
      </ExplanationText>
    </TradeInfoRow>
  );
}

export const TradingHistoryDetailProviderRow = ({
  provider: { logo, name },
}: {
  provider: { logo?: string; name: string };
}) => (
  <TradeInfoRow label={<Translation id={`${info}.provider`} />}>
    <ProviderDisplay logo={logo} providerName={name} />
  </TradeInfoRow>
);

export const TradingHistoryDetailMevProtectionRow = ({
  isMevProtectionEnabled = false,
}: {
  isMevProtectionEnabled?: boolean;
}) => {
  const { translate } = useTranslate();
  return (
    <TradeInfoRow
      label={
        <ExplanationText
          title={<Translation id={`${info}.mevProtection`} />}
          description={<Translation id={`${info}.explanation.mevProtection.description`} />}
          testID={`${INFO_TEST_ID}/mev-explanation`}
        >
          <Translation id={`${info}.mevProtection`} />
        </ExplanationText>
      }
    >
      <Icon
        name={isMevProtectionEnabled ? 'check' : 'x'}
        size="large"
        color="contentPrimary"
        accessibilityLabel={translate(isMevProtectionEnabled ? `${info}.on` : `${info}.off`)}
        testID={`${INFO_TEST_ID}/mev-${isMevProtectionEnabled ? 'enabled' : 'disabled'}`}
      />
    </TradeInfoRow>
  );
};

export function TradingHistoryDetailSlippageRow({ swapSlippage }: { swapSlippage: string }) {
  const locale = useSelector(selectLocale);
  return (
    <TradeInfoRow
      label={
        <ExplanationText
          title={<Translation id={`${info}.maximumSlippage`} />}
          description={<Translation id={`${info}.explanation.maximumSlippage.description`} />}
          testID={`${INFO_TEST_ID}/slippage-explanation`}
        >
          <Translation id={`${info}.maximumSlippage`} />
        </ExplanationText>
      }
    >
      {formatSlippagePercent({ slippage: swapSlippage, locale })}
    </TradeInfoRow>
  );
}

export const TradingHistoryDetailMinimumReceivedRow = ({
  formattedMinimumReceived,
}: {
  formattedMinimumReceived: string;
}) => (
  <TradeInfoRow label={<Translation id={`${info}.minimumReceivedAmount`} />}>
    <DiscreetAmountText variant="body-sm" textAlign="right" value={formattedMinimumReceived} />
  </TradeInfoRow>
);

export function TradingHistoryDetailPlacedAtRow({ placedAt }: { placedAt: Date }) {
  const { DateTimeFormatter } = useFormatters();
  return (
    <TradeInfoRow label={<Translation id={`${info}.placed`} />}>
      {DateTimeFormatter.format(placedAt, { dateStyle: 'long' })}
    </TradeInfoRow>
  );
}
