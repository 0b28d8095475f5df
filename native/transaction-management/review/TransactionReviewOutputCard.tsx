import type { ReviewOutputState } from '@velto-common/wallet-types';
import { Card, IconSquare, ListRow, Text, VStack } from '@velto-native/atoms';
import { createContext, type ReactNode, useContext } from 'react';

/** Its number in the list; the cards themselves don't know their place. */
export const StepNumberContext = createContext(1);

type TransactionReviewOutputCardProps = {
  title: ReactNode;
  outputState?: ReviewOutputState;
  children?: ReactNode;
};

/** One step. The one that the device asks about is open; the others take a line. */
export function TransactionReviewOutputCard({
  title,
  outputState,
  children,
}: TransactionReviewOutputCardProps) {
  const number = useContext(StepNumberContext);
  const isActive = outputState === 'active';
  const isDone = outputState === 'success';
  return (
    <Card borderColor={isActive ? 'borderBrand' : undefined}>
      <VStack spacing="sp12">
        <ListRow
          icon={
            <IconSquare
              icon={isDone ? 'check' : number}
              intent={isActive || isDone ? 'brand' : 'neutral'}
            />
          }
        >
          <Text
            variant="body-md-strong"
            color={isActive || isDone ? 'contentPrimary' : 'contentSecondary'}
          >
            {title}
          </Text>
        </ListRow>
        {children}
      </VStack>
    </Card>
  );
}
