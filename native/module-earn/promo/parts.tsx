// Both lists of offers are made of these parts.

import { isApyAvailable } from '@velto-common/wallet-utils';
import { BannerInline, HStack, ListRow, PressableOpacity, Text } from '@velto-native/atoms';
import { toIntent } from '@velto-native/banners';
import type { RateLabelType } from '@velto-native/earn-rates';
import { AmountText } from '@velto-native/formatters';
import { Icon, type IconName } from '@velto-native/icons';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { useIsTextLarge } from '@velto-native/theme';
import type { ReactNode } from 'react';
import {
  type EarnSection,
  useMessageSystemEarnDashboard,
} from '../dashboard/useMessageSystemEarnDashboard';
import { ApyValue } from '../positions/ApyValue';

export const PromoListHeader = ({ icon, title }: { icon: IconName; title: TranslationKey }) => (
  <HStack alignItems="center" spacing="sp8" paddingHorizontal="sp16">
    <Icon name={icon} size="mediumLarge" color="contentSecondary" />
    <Text role="heading" variant="body-md" color="contentSecondary">
      <Translation id={title} />
    </Text>
  </HStack>
);

/** Stands in the place of a section that the maker has switched off. */
export function EarnPromoDisabledBanner({ type }: { type: EarnSection }) {
  const { isDisabled, content, variant } = useMessageSystemEarnDashboard(type);
  return isDisabled ? (
    <BannerInline
      intent={toIntent(variant)}
      title={content || <Translation id="earn.notAvailable" />}
      testID={`@earn/${type}-disabled`}
    />
  ) : null;
}

type PromoRowProps = {
  icon: ReactNode;
  title: ReactNode;
  note?: ReactNode;
  rate: number | null | undefined;
  rateType: RateLabelType;
  onPress: () => void;
  testID: string;
};

/** Shows one offer, with what it pays. */
export function PromoRow({ icon, title, note, rate, rateType, onPress, testID }: PromoRowProps) {
  const isTextLarge = useIsTextLarge();
  return (
    <PressableOpacity accessibilityRole="button" onPress={onPress} testID={testID}>
      <ListRow
        paddingHorizontal="sp16"
        paddingVertical="sp12"
        icon={!isTextLarge && icon}
        trailing={
          isApyAvailable(rate) ? (
            <>
              <AmountText variant="body-md-strong" value={<ApyValue apy={rate} />} />
              <Text variant="body-sm" color="contentSecondary">
                <Translation id={rateType === 'apr' ? 'earn.aYearApr' : 'earn.aYear'} />
              </Text>
            </>
          ) : (
            <Text variant="body-sm" color="contentSecondary">
              <ApyValue apy={rate} />
            </Text>
          )
        }
      >
        <Text variant="body-md-strong">{title}</Text>
        {note !== undefined && (
          <Text variant="body-sm" color="contentSecondary">
            {note}
          </Text>
        )}
      </ListRow>
    </PressableOpacity>
  );
}
