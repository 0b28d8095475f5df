import { BigNumber, writeDecimal } from '@korvel/utils';
import { readGivenAllowance } from '@velto-common/connect-popup';
import type { OpenPermission } from '@velto-common/tx-simulation';
import type { Account, FinalTransaction, FormState } from '@velto-common/wallet-types';
import { convertAmountSubunitsToUnits } from '@velto-common/wallet-utils';
import {
  DetailRow,
  RowsCard,
  SectionHeader,
  Text,
  useFittingHeadline,
  VStack,
} from '@velto-native/atoms';
import {
  AddressGrid,
  AmountText,
  CryptoToFiatAmountFormatter,
  useFormatters,
  useFormattersConfig,
} from '@velto-native/formatters';
import { Translation, useTranslate } from '@velto-native/intl';
import { getTokenSymbolLabel } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { Allowance, isAmong } from './Allowances';

const texts = 'moduleConnectPopup.signing';

type Output = FinalTransaction['outputs'][number] & {
  address?: string;
  address_n?: unknown;
  op_return_data?: string;
};

type SignedPaymentProps = {
  transaction: FinalTransaction;
  form: FormState;
  /** Missing for networks that aren't known here. */
  symbol?: NetworkSymbol;
  chainId?: number;
  account?: Account;
  isFeeOpen: boolean;
  permissions: readonly OpenPermission[];
};

/** All EVM networks count their own coin like this. */
const EVM_DECIMALS = 18;

/** Writes amounts of the network's own coin, and of whatever the payment is in. */
function useWriteAmounts({ transaction, symbol, chainId }: SignedPaymentProps) {
  const { CryptoAmountFormatter } = useFormatters();
  const { locale } = useFormattersConfig();
  const { translate } = useTranslate();
  const { token } = transaction;
  const writeUnits = (amount: string, decimals: number) =>
    writeDecimal(convertAmountSubunitsToUnits(amount, decimals), { locale });
  const writeCoins = (amount: string) =>
    symbol
      ? CryptoAmountFormatter.format(amount, { symbol, isBalance: false })
      : translate(`${texts}.unknownCoins`, {
          amount: writeUnits(amount, EVM_DECIMALS),
          chain: String(chainId),
        });
  const writePaid = (amount: string) =>
    token
      ? `${writeUnits(amount, token.decimals)} ${getTokenSymbolLabel(token, false)}`
      : writeCoins(amount);
  return { writeCoins, writePaid };
}

/** Of the screen and the card. */
const MARGINS = 64;

const SignedAmount = ({ value }: { value: string | null }) => (
  <AmountText {...useFittingHeadline(value?.length ?? 0, 'headline-sm', MARGINS)} value={value} />
);

type ReceiverProps = { output: Output; isCall: boolean; write: (amount: string) => string | null };

function Receiver({ output, isCall, write }: ReceiverProps) {
  const { address, amount, op_return_data: note } = output;
  const getKind = () => {
    if (note) return 'note';
    if (!isCall) return 'receiver';
    return address ? 'contract' : 'newContract';
  };
  const isPaid = !isCall || !new BigNumber(amount).isZero();
  return (
    <VStack padding="sp16" spacing="sp12">
      <Text variant="body-sm" color="contentSecondary">
        <Translation id={`${texts}.${getKind()}`} />
      </Text>
      {address && <AddressGrid variant="body-md-strong" address={address} />}
      {note && <Text variant="body-sm">{note}</Text>}
      {isPaid && !note && <SignedAmount value={write(String(amount))} />}
    </VStack>
  );
}

/** Amounts, receivers and the fee, as the bytes say. */
export function SignedPayment(props: SignedPaymentProps) {
  const { transaction, form, symbol, account, isFeeOpen, permissions } = props;
  const { writeCoins, writePaid } = useWriteAmounts(props);
  const { fee, token } = transaction;
  // Change comes back to the account that pays: the flow has made sure of it.
  const outputs = (transaction.outputs as Output[]).filter(
    ({ address, address_n }) => address || !address_n,
  );
  const isCall = form.transactionData !== '' && !token;
  const given = isCall ? readGivenAllowance(form.transactionData) : undefined;
  const contract = outputs[0]?.address;
  return (
    <VStack spacing="sp8">
      <SectionHeader title={<Translation id={`${texts}.whatIsSigned`} />} />
      <RowsCard testID="@connect-popup/payment">
        {outputs.map((output, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a payment may name one receiver twice
          <Receiver key={place} output={output} isCall={isCall} write={writePaid} />
        ))}
        {given && !isAmong(permissions, given, { contract, account }) && (
          <Allowance given={given} contract={contract} account={account} />
        )}
        {!isFeeOpen && (
          <DetailRow label={<Translation id="transactionManagement.fees.title" />}>
            {symbol && (
              <CryptoToFiatAmountFormatter
                variant="body-md-strong"
                value={fee}
                symbol={symbol}
                discreetMode="disabled"
              />
            )}
            <AmountText variant="body-sm" color="contentSecondary" value={writeCoins(fee)} />
          </DetailRow>
        )}
      </RowsCard>
    </VStack>
  );
}
