import { BigNumber } from '@korvel/utils';
import {
  getChange,
  isBuyTrade,
  isSellFiatTrade,
  type TradingProviderInfo,
  type TradingQuote,
  useTradingRequestedSide,
  useTypedAmount,
} from '@velto-common/trading';
import { HStack, Text, useFittingHeadline, VStack } from '@velto-native/atoms';
import { AmountText } from '@velto-native/formatters';
import { Icon, type IconName } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import type { ColorToken } from '@velto-native/theme';
import type { ReactNode } from 'react';
import {
  hasKycPolicyWarning,
  useChangeStringsExtractor,
  useTradeAmounts,
  wantsNoIdentity,
} from '../atoms';

/** Margins and the tick of a list take so much of the width. */
const BESIDE_AMOUNT = 104;

/**
 * The offer's amount is the side that the user didn't type. It tells of no wealth, and hidden offers couldn't be
 * compared.
 */
export function ProviderListItemAmount({ quote }: { quote: TradingQuote }) {
  const { fromStringValue, toStringValue } = useChangeStringsExtractor(quote);
  const isToTyped = useTradingRequestedSide(quote) === 'to';
  const amount = isToTyped ? fromStringValue : toStringValue;
  const size = useFittingHeadline(amount?.length ?? 1, 'body-md-strong', BESIDE_AMOUNT);
  return amount ? <AmountText {...size} value={amount} /> : null;
}

type InfoLineItemProps = {
  iconName: IconName;
  text: ReactNode;
  textColor?: ColorToken;
  iconColor?: ColorToken;
  textRight?: ReactNode;
};

export const InfoLineItem = ({
  iconName,
  text,
  textColor,
  iconColor = 'contentSecondary',
  textRight,
}: InfoLineItemProps) => (
  <HStack alignItems="flex-start" spacing="sp4">
    <Icon name={iconName} size="medium" color={iconColor} />
    <Text variant="body-sm" color={textColor ?? 'contentSecondary'} style={{ flex: 1 }}>
      {text}
    </Text>
    {textRight !== undefined && (
      <Text variant="body-sm" color={textColor ?? 'contentPrimary'} textAlign="right">
        {textRight}
      </Text>
    )}
  </HStack>
);

const KYC_TEXTS = {
  'KYC-required': 'moduleTrading.kyc.kycRequired',
  'KYC-norefund': 'moduleTrading.kyc.noRefund',
  'KYC-yesrefund': 'moduleTrading.kyc.yesRefund',
} as const;

export const KycPolicyWarning = ({ kycPolicyType }: { kycPolicyType?: string }) =>
  hasKycPolicyWarning(kycPolicyType) ? <Translation id={KYC_TEXTS[kycPolicyType]} /> : null;

/** The provider takes less than what was asked for. */
export function RequestedAmountShortfallNote({ quote }: { quote: TradingQuote }) {
  const { writeCoins, writeMoney } = useTradeAmounts();
  const typed = useTypedAmount(quote);
  const { fromValue, toValue } = getChange(quote);
  const offered = typed?.side === 'to' ? toValue : fromValue;
  if (!typed?.amount || !new BigNumber(offered).lt(typed.amount)) return null;
  const amount = (typed.isCrypto ? writeCoins : writeMoney)(typed.currency, offered);
  return (
    <InfoLineItem
      iconName="warning"
      iconColor="contentWarning"
      textColor="contentWarning"
      text={<Translation id="moduleTrading.providerListItem.shortfall" values={{ amount }} />}
    />
  );
}

type ProviderListItemInfoProps = { quote: TradingQuote; provider?: TradingProviderInfo };

function IdentityLine({ quote, provider }: ProviderListItemInfoProps) {
  const { translate } = useTranslate();
  if (!provider) return null;
  if (wantsNoIdentity(provider))
    return (
      <InfoLineItem
        iconName="detective"
        iconColor="contentBrand"
        textColor="contentBrand"
        text={translate('moduleTrading.providerListItem.noIdentityVerification')}
      />
    );
  const { kycPolicyType } = provider;
  const isMoneyInvolved = isBuyTrade(quote) || isSellFiatTrade(quote);
  // The law makes providers that handle money ask for an identity, also those that say nothing of it.
  const isAsked =
    kycPolicyType === undefined ? isMoneyInvolved : hasKycPolicyWarning(kycPolicyType);
  return isAsked ? (
    <InfoLineItem
      iconName="identificationCard"
      iconColor="contentWarning"
      textColor="contentWarning"
      text={
        kycPolicyType === undefined ? (
          translate('moduleTrading.providerListItem.kycRequired')
        ) : (
          <KycPolicyWarning kycPolicyType={kycPolicyType} />
        )
      }
    />
  ) : null;
}

export const ProviderListItemInfo = (props: ProviderListItemInfoProps) => (
  <VStack spacing="sp2">
    <RequestedAmountShortfallNote quote={props.quote} />
    <IdentityLine {...props} />
  </VStack>
);
