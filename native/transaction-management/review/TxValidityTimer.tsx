import { HStack, Text } from '@velto-native/atoms';
import { useCountdownTimer } from '@velto-native/hooks';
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

/** How long the network will still take the transaction, where that is limited. */
export const TxValidityTimer = ({ deadline, isExpired }: TxValidityFlow) =>
  deadline !== undefined && !isExpired ? <Countdown deadline={deadline} /> : null;
