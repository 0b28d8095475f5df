import type { TradeType } from '@velto-common/trading';
import {
  Button,
  CenteredTitleHeader,
  Text,
  useIllustrationColors,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';

const texts = 'moduleTrading.tradeHistory.emptyState';

const TRADING_HISTORY_EMPTY_STATE_SVG_SIZE = 224;

/** The drawing shows two coins that change places, over a page that is still blank. */
export function TradingHistoryEmptyStateSvg(props: SvgProps) {
  const { lineColor, fillColor } = useIllustrationColors();
  const line = { stroke: lineColor, strokeWidth: 2.5, strokeLinecap: 'round' } as const;
  return (
    <Svg
      aria-hidden
      width={TRADING_HISTORY_EMPTY_STATE_SVG_SIZE}
      height={TRADING_HISTORY_EMPTY_STATE_SVG_SIZE}
      viewBox="0 0 180 180"
      fill="none"
      {...props}
    >
      <Rect x={42} y={24} width={96} height={132} rx={12} fill={fillColor} />
      <Path d="M58 118h64M58 136h40" {...line} />
      <Circle cx={70} cy={70} r={22} {...line} />
      <Circle cx={112} cy={70} r={22} fill={fillColor} {...line} />
      <Path d="M104 62l8-8 8 8M104 78l8 8 8-8" {...line} strokeLinejoin="round" />
    </Svg>
  );
}

export const TradingHistoryEmptyState = ({
  onBackToTradeForm,
}: {
  onBackToTradeForm: () => void;
}) => (
  <VStack flex={1} justifyContent="space-between" spacing="sp24" padding="sp16">
    <VStack flex={1} alignItems="center" justifyContent="center" spacing="sp16">
      <TradingHistoryEmptyStateSvg testID="@trading/history/empty-state/illustration" />
      <CenteredTitleHeader
        title={<Translation id={`${texts}.title`} />}
        subtitle={<Translation id={`${texts}.description`} />}
      />
    </VStack>
    <Button onPress={onBackToTradeForm} testID="@trading/history/empty-state/back-button">
      <Translation id={`${texts}.button`} />
    </Button>
  </VStack>
);

/** The wallet has trades, but none of this kind. */
export const TradeTypeEmptyState = ({ type }: { type: TradeType }) => (
  <VStack alignItems="center" padding="sp32" testID={`@trading/history/empty-state/${type}`}>
    <Text color="contentSecondary" textAlign="center">
      <Translation id={`${texts}.${type}`} />
    </Text>
  </VStack>
);
