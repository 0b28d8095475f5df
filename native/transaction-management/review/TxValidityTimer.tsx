import { HStack, Text } from '@velto-native/atoms';
import { useCountdownTimer, useIsPastDeadline } from '@velto-native/hooks';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import type { TxValidityFlow } from '../guards/useTxValidityTimer';

const twoDigits = (value = 0) => String(value).padStart(2, '0');

function Countdown({ deadline }: { deadline: number }) {
  const { duration } = useCountdownTimer(deadline);
  const time = `${duration.minutes ?? 0}:${twoDigits(duration.seconds)}`;
  return (
    <HStack alignItems="center" justifyContent="center" spacing="sp8">
      <Icon name="clock" size="medium" color="contentSecondary" />
      <Text variant="body-sm" color="contentSecondary">
        <Translation id="transactionManagement.review.validity.left" values={{ time }} />
      </Text>
    </HStack>
  );
}

/** Milliseconds. A clock that runs for an hour hurries people who have all the time they need. */
const NOTEWORTHY = 600_000;

/** How long the network will still take the transaction, once that is soon over. */
export function TxValidityTimer({ deadline, isExpired }: TxValidityFlow) {
  const isSoon = useIsPastDeadline(deadline, { pastDeadlineLeadMs: NOTEWORTHY });
  return deadline !== undefined && isSoon && !isExpired ? <Countdown deadline={deadline} /> : null;
}
