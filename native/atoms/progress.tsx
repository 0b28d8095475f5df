import { formatNumber } from '@korvel/utils';
import { useSelector } from '@velto-common/redux-utils';
import { selectLocale } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { AnimatedView } from './animated';
import { BannerFull, type BannerFullProps } from './Banner';
import { Badge } from './marks';
import { BoxSkeleton } from './skeletons';

const BAR_HEIGHT = 6;

export function ProgressBar({ value, max = 100 }: { value: number; max?: number }) {
  const { colors, borders } = useNativeStyles().utils;
  const percent = Math.round(Math.min(Math.max((max > 0 ? value / max : 0) * 100, 0), 100));
  const bar = { height: BAR_HEIGHT, borderRadius: borders.radii.r4 };
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={{ ...bar, overflow: 'hidden', backgroundColor: colors.elementFillBrandSofter }}
    >
      <View style={{ ...bar, width: `${percent}%`, backgroundColor: colors.contentBrand }} />
    </View>
  );
}

const THREE_FIGURES = {
  style: 'percent',
  minimumSignificantDigits: 3,
  maximumSignificantDigits: 3,
} as const;

/** The change of a price; 0.05 is five per cent. */
export function PriceChangeBadge({
  valuePercentageChange: change,
}: {
  valuePercentageChange: number | null | undefined;
}) {
  const locale = useSelector(selectLocale);
  if (change === null || change === undefined) {
    return <BoxSkeleton width={70} height={24} borderRadius={12} />;
  }
  const isRising = change >= 0;
  return (
    <Badge
      icon={isRising ? 'caretUpFilled' : 'caretDownFilled'}
      intent={isRising ? 'brand' : 'critical'}
      label={formatNumber(change, locale, THREE_FIGURES)}
      size="medium"
    />
  );
}

export const AnimatedBannerFull = (props: BannerFullProps) => (
  <AnimatedView entering={FadeIn} exiting={FadeOut}>
    <BannerFull {...props} />
  </AnimatedView>
);
