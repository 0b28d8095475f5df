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

/** One notation in all languages: three figures, side by side in lists, with the point that prices of coins are quoted with. */
const percentFormat = new Intl.NumberFormat('en-US', {
  style: 'percent',
  minimumSignificantDigits: 3,
  maximumSignificantDigits: 3,
});

/** The change of a price; 0.05 is five per cent. */
export function PriceChangeBadge({
  valuePercentageChange: change,
}: {
  valuePercentageChange: number | null | undefined;
}) {
  if (change === null || change === undefined) {
    return <BoxSkeleton width={70} height={24} borderRadius={12} />;
  }
  const isRising = change >= 0;
  return (
    <Badge
      icon={isRising ? 'caretUpFilled' : 'caretDownFilled'}
      intent={isRising ? 'brand' : 'critical'}
      label={percentFormat.format(change)}
      size="medium"
    />
  );
}

export const AnimatedBannerFull = (props: BannerFullProps) => (
  <AnimatedView entering={FadeIn} exiting={FadeOut}>
    <BannerFull {...props} />
  </AnimatedView>
);
