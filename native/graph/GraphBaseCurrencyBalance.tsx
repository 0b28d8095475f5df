// The balance above a graph: of today, or of the moment under the finger.
import { BigNumber } from '@korvel/utils';
import type { BaseCurrencyAmount } from '@velto-common/wallet-types';
import { asBaseCurrencyAmount } from '@velto-common/wallet-utils';
import {
  BoxSkeleton,
  Discreet,
  DiscreetTextTrigger,
  PriceChangeBadge,
  Text,
  VStack,
} from '@velto-native/atoms';
import { BaseCurrencyAmountLargeFormatter, useFormatters } from '@velto-native/formatters';
import { type Atom, useAtomValue } from 'jotai';
import type { GraphAtoms } from './graphAtoms';
import type { GraphPoint } from './graphTypes';

/** Within two weeks the hour matters, before them only the day. */
const TWO_WEEKS_MS = 14 * 24 * 60 * 60 * 1000;

type GraphDateFormatterProps = {
  firstPointDate: Date;
  selectedPointTimestampAtom: Atom<number | null>;
};

export function GraphDateFormatter({
  firstPointDate,
  selectedPointTimestampAtom,
}: GraphDateFormatterProps) {
  const timestamp = useAtomValue(selectedPointTimestampAtom);
  const { DateFormatter, DateTimeFormatter } = useFormatters();
  const isRecent = Date.now() - firstPointDate.getTime() < TWO_WEEKS_MS;
  if (timestamp === null && !isRecent) return null;
  return (
    <Text variant="body-sm" color="contentSecondary" testID="@graph/date">
      {timestamp === null ? (
        ' '
      ) : isRecent ? (
        <DateTimeFormatter value={timestamp} />
      ) : (
        <DateFormatter value={timestamp} />
      )}
    </Text>
  );
}

export const PriceChangeIndicator = ({
  percentageChangeAtom,
}: Pick<GraphAtoms, 'percentageChangeAtom'>) => (
  <PriceChangeBadge valuePercentageChange={useAtomValue(percentageChangeAtom)} />
);

const Skeleton = () => (
  <VStack alignItems="center" spacing="sp4">
    <BoxSkeleton width={180} height={44} />
    <BoxSkeleton width={140} height={20} />
  </VStack>
);

const FormattedBalance = ({ value }: { value: BaseCurrencyAmount }) => (
  <DiscreetTextTrigger testID="@home/total">
    <Discreet textVariant="headline-lg">
      <BaseCurrencyAmountLargeFormatter value={value} />
    </Discreet>
  </DiscreetTextTrigger>
);

type Selected = Pick<GraphAtoms, 'selectedPointFiatValueAtom'>;

const SelectedPointFiatBalance = ({ selectedPointFiatValueAtom }: Selected) => (
  <FormattedBalance
    value={asBaseCurrencyAmount(new BigNumber(useAtomValue(selectedPointFiatValueAtom)))}
  />
);

type BalanceProps = Selected &
  Pick<GraphAtoms, 'isGestureActiveAtom'> & {
    totalBaseCurrencyBalance?: BaseCurrencyAmount;
  };

function Balance({
  selectedPointFiatValueAtom,
  isGestureActiveAtom,
  totalBaseCurrencyBalance,
}: BalanceProps) {
  const isGestureActive = useAtomValue(isGestureActiveAtom);
  return isGestureActive || !totalBaseCurrencyBalance ? (
    <SelectedPointFiatBalance selectedPointFiatValueAtom={selectedPointFiatValueAtom} />
  ) : (
    <FormattedBalance value={totalBaseCurrencyBalance} />
  );
}

type GraphBaseCurrencyBalanceProps = BalanceProps &
  Pick<GraphAtoms, 'selectedPointTimestampAtom' | 'percentageChangeAtom'> & {
    referencePointAtom: Atom<GraphPoint | null>;
    showChange: boolean;
    isLoading: boolean;
  };

export function GraphBaseCurrencyBalance({
  selectedPointTimestampAtom,
  referencePointAtom,
  percentageChangeAtom,
  showChange,
  isLoading,
  ...balance
}: GraphBaseCurrencyBalanceProps) {
  const isGestureActive = useAtomValue(balance.isGestureActiveAtom);
  const reference = useAtomValue(referencePointAtom);
  return (
    <VStack alignItems="center" justifyContent="center" spacing="sp4" style={{ minHeight: 72 }}>
      {isLoading ? (
        <Skeleton />
      ) : (
        <>
          <Balance {...balance} />
          {isGestureActive && reference ? (
            <GraphDateFormatter
              firstPointDate={reference.date}
              selectedPointTimestampAtom={selectedPointTimestampAtom}
            />
          ) : (
            showChange && <PriceChangeIndicator percentageChangeAtom={percentageChangeAtom} />
          )}
        </>
      )}
    </VStack>
  );
}
