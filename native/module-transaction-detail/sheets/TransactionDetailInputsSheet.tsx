import type { AccountTransaction } from '@velto-common/wallet-types';
import { events } from '@velto-native/analytics';
import { Box, Card, HStack, Text, VStack } from '@velto-native/atoms';
import { ExactCryptoAmountFormatter } from '@velto-native/formatters';
import { ClipboardCopyMenu } from '@velto-native/forms';
import { Icon, type IconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useIsTextLarge } from '@velto-native/theme';
import { TokenName } from '@velto-native/tokens';
import { TransactionOutputLabel } from '@velto-native/transactions';
import type { ReactNode } from 'react';
import { TokenTransferAmount } from '../summary/amounts';
import { TransactionDetailSheet } from './TransactionDetailSheet';

const TEXTS = 'transactions.TransactionDetailScreen.inputsSheet';

type HalfProps = { id: 'inputs' | 'outputs'; count: number; icon: IconName };

const HeaderHalf = ({ id, count, icon }: HalfProps) => (
  <HStack alignItems="center" spacing="sp4">
    <Text variant="body-sm" color="contentSecondary">
      <Translation id={`${TEXTS}.${id}`} values={{ [`${id}Count`]: `· ${count}` }} />
    </Text>
    <Icon name={icon} size="medium" color="contentSecondary" />
  </HStack>
);

const INPUTS = { id: 'inputs', icon: 'arrowLineDown' } as const;
const OUTPUTS = { id: 'outputs', icon: 'arrowLineUp' } as const;

type InputsOutputsHeaderProps = { inputsCount: number; outputsCount: number };

export const InputsOutputsHeader = ({ inputsCount, outputsCount }: InputsOutputsHeaderProps) => (
  <HStack paddingBottom="sp12">
    <Box flex={1}>
      <HeaderHalf {...INPUTS} count={inputsCount} />
    </Box>
    <Box flex={1} paddingLeft="sp8">
      <HeaderHalf {...OUTPUTS} count={outputsCount} />
    </Box>
  </HStack>
);

type Side = {
  key: string;
  address?: string;
  canCopy: boolean;
  isOwn?: boolean;
  amount?: ReactNode;
  label?: ReactNode;
};

function SideItem({ address, canCopy, isOwn, amount, label }: Side) {
  const text = (
    <Text variant="body-xs" color={isOwn ? 'contentBrand' : 'contentPrimary'}>
      {address ?? <Translation id={`${TEXTS}.withoutAddress`} />}
    </Text>
  );
  return (
    <VStack spacing="sp2">
      {label}
      {canCopy ? <ClipboardCopyMenu value={address}>{text}</ClipboardCopyMenu> : text}
      {amount}
    </VStack>
  );
}

type SectionProps = { title?: ReactNode; inputs: readonly Side[]; outputs: readonly Side[] };

/** Two columns, as money flows; one below the other where the text is large. */
export function TransactionDetailInputsSheetSection({ title, inputs, outputs }: SectionProps) {
  const isTextLarge = useIsTextLarge();
  const column = (half: typeof INPUTS | typeof OUTPUTS, sides: readonly Side[]) => (
    <VStack flex={isTextLarge ? undefined : 1} spacing="sp12">
      {isTextLarge && <HeaderHalf {...half} count={sides.length} />}
      {sides.map(({ key, ...side }) => (
        <SideItem key={key} {...side} />
      ))}
    </VStack>
  );
  return (
    <Card>
      {title && <Box paddingBottom="sp12">{title}</Box>}
      {!isTextLarge && (
        <InputsOutputsHeader inputsCount={inputs.length} outputsCount={outputs.length} />
      )}
      <Box flexDirection={isTextLarge ? 'column' : 'row'} style={{ gap: 16 }}>
        {column(INPUTS, inputs)}
        {column(OUTPUTS, outputs)}
      </Box>
    </Card>
  );
}

const AMOUNT = { variant: 'body-xs', color: 'contentSecondary' } as const;

type TransactionDetailInputsSheetProps = { transaction: AccountTransaction; canCopy: boolean };

export function TransactionDetailInputsSheet({
  transaction,
  canCopy,
}: TransactionDetailInputsSheetProps) {
  const { details, tokens, symbol, txid, deviceState } = transaction;
  const toSide = ({
    n,
    addresses,
    value,
    isOwn,
    isAccountOwned,
  }: (typeof details.vin)[number]) => ({
    key: String(n),
    address: addresses?.[0],
    canCopy,
    isOwn: isOwn || isAccountOwned,
    amount: value !== undefined && (
      <ExactCryptoAmountFormatter {...AMOUNT} value={value} symbol={symbol} isBalance={false} />
    ),
  });
  const hasCoins = details.vin.length + details.vout.length > 0;
  return (
    <TransactionDetailSheet
      icon="treeStructure"
      title={<Translation id={`${TEXTS}.title`} />}
      eventName={events.transactionDetailInputOutputEvent.name}
      testID="@transaction-detail/inputs"
    >
      <VStack spacing="sp12">
        {hasCoins && (
          <TransactionDetailInputsSheetSection
            inputs={details.vin.map(toSide)}
            outputs={details.vout.map((output) => ({
              ...toSide(output),
              label: (
                <TransactionOutputLabel
                  txId={txid}
                  outputIndex={output.n}
                  deviceStaticSessionId={deviceState}
                  variant="body-sm-strong"
                />
              ),
            }))}
          />
        )}
        {tokens.map((transfer, place) => {
          const { contract, from, to } = transfer;
          const value = (
            <TokenTransferAmount {...AMOUNT} tokenTransfer={transfer} transaction={transaction} />
          );
          return (
            <TransactionDetailInputsSheetSection
              // biome-ignore lint/suspicious/noArrayIndexKey: one token can move twice between the same two
              key={place}
              title={
                <TokenName
                  networkSymbol={symbol}
                  contractAddress={contract}
                  variant="body-sm-strong"
                />
              }
              inputs={[{ key: 'from', address: from, canCopy, amount: value }]}
              outputs={[{ key: 'to', address: to, canCopy, amount: value }]}
            />
          );
        })}
      </VStack>
    </TransactionDetailSheet>
  );
}
