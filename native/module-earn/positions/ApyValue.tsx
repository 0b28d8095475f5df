import { isApyAvailable } from '@velto-common/wallet-utils';
import { BannerInline } from '@velto-native/atoms';
import type { RateLabelType } from '@velto-native/earn-rates';
import { useFormatters } from '@velto-native/formatters';
import { Translation, useTranslate } from '@velto-native/intl';

type ApyValueProps = {
  /** The rate is in percent. */
  apy?: number | null;
  isNotEarning?: boolean;
  withLabel?: boolean;
  rateType?: RateLabelType;
};

/** Writes a rate with "~", as rates change. */
export function ApyValue({
  apy,
  isNotEarning = false,
  withLabel = false,
  rateType = 'apy',
}: ApyValueProps) {
  const { PercentageFormatter } = useFormatters();
  const { translate } = useTranslate();
  const write = (rate: number) => PercentageFormatter.format(rate, { withSymbol: true });
  const isKnown = isNotEarning || isApyAvailable(apy);
  const value = isNotEarning
    ? write(0)
    : isApyAvailable(apy)
      ? `~${write(apy)}`
      : translate('earn.notAvailableShort');
  if (!withLabel) return value;
  if (!isKnown) return translate('earn.rateNotKnown');
  return (
    <Translation
      id={rateType === 'apr' ? 'earn.aprValueWithLabel' : 'earn.apyValueWithLabel'}
      values={{ value }}
    />
  );
}

export const EarnTronVotingAlert = ({ votesRemaining }: { votesRemaining: number }) => (
  <BannerInline
    intent="warning"
    title={<Translation id="earn.tron.votesAlertText" values={{ count: votesRemaining }} />}
    marginHorizontal="sp16"
    marginBottom="sp12"
  />
);
