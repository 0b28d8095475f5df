import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useSelector } from '@velto-common/redux-utils';
import { selectSendPrecomposedTx, selectSigning } from '@velto-common/send';
import {
  cryptoIdToNetworkAndContractAddress,
  type ProviderConfirmationStatus,
  type SellQuote,
  selectSellSelectedSendAccount,
  selectTradingProviderCompanyName,
  selectTradingProviderConfirmationStatus,
  selectTradingSell,
} from '@velto-common/trading';
import {
  BannerInline,
  Box,
  Button,
  Card,
  RowsCard,
  SectionHeader,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  Screen,
  ScreenHeader,
  type TradingStackParamList,
  TradingStackRoutes,
} from '@velto-native/navigation';
import { useState } from 'react';
import { useTradeAmounts } from '../atoms';
import { TradingPreviewErrorScreen } from '../preview';
import { SellPreviewView } from '../preview/TradingSellPreviewScreen';
import { ProviderStatusDevButtons } from '../provider';
import { useProviderConfirmationStatus } from '../provider/confirmationStatus';
import { ConfirmationFailed, ConfirmationInProgress } from '../provider/confirmationViews';
import { Destination } from '../transaction/Destination';
import { TradeFeeInfoRow } from '../transaction/TradeFeeInfoRow';
import { ComposeFailureBanner, TradeFailureBanner } from '../transaction/TradeProblem';
import { SellBankAccountItem, SellBankAccountSheet } from './bankAccounts';
import { useSellCompletion } from './useSellCompletion';

const TEXTS = 'moduleTrading.sale';

type SellCompletionFeeInfoProps = { quote?: SellQuote; isTxnError: boolean };

/** What sending the coins costs, once the provider waits for them. */
export function SellCompletionFeeInfo({ quote, isTxnError }: SellCompletionFeeInfoProps) {
  const account = useSelector(selectSellSelectedSendAccount);
  const status = useSelector(selectTradingProviderConfirmationStatus);
  if (!account || !quote?.cryptoCurrency || isTxnError || status !== 'confirmation_success')
    return null;
  return <TradeFeeInfoRow trade={quote} accountKey={account.key} tradingType="sell" />;
}

type Sale = ReturnType<typeof useSellCompletion>;

function BankAccountChoice({ sale }: { sale: Sale }) {
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { quote, bankAccount, setBankAccount } = sale;
  return (
    <VStack spacing="sp8">
      <SectionHeader title={<Translation id={`${TEXTS}.bankAccount`} />} />
      {bankAccount && (
        <Card noPadding>
          <SellBankAccountItem bankAccount={bankAccount} accessory="open" onPress={openModal} />
        </Card>
      )}
      <SellBankAccountSheet
        ref={bottomSheetRef}
        bankAccounts={quote?.bankAccounts ?? []}
        selectedBankAccountIban={bankAccount?.bankAccount}
        onBankAccountSelect={setBankAccount}
        closeModal={closeModal}
      />
    </VStack>
  );
}

function Footer({ sale, companyName }: { sale: Sale; companyName: string }) {
  const navigation = useNavigation<NativeStackNavigationProp<TradingStackParamList>>();
  const { quote, account, page, isChoosing, isLoading, confirm, bankAccount } = sale;
  const isComposed = useSelector(
    (state) =>
      selectSigning(state)?.purpose === quote?.orderId &&
      selectSendPrecomposedTx(state)?.type === 'final',
  );
  if (isChoosing)
    return (
      <Button
        isFullWidth
        isDisabled={!bankAccount?.verified}
        isLoading={isLoading}
        onPress={() => confirm()}
        testID="@trading/sell-completion/confirm"
      >
        <Translation id={`${TEXTS}.sell`} />
      </Button>
    );
  if (page)
    return (
      <Button
        isFullWidth
        iconRight="arrowSquareOut"
        onPress={page.open}
        testID="@trading/sell-completion/open-page"
      >
        <Translation id={`${TEXTS}.openPage`} values={{ companyName }} />
      </Button>
    );
  if (!isComposed || sale.isOver || !quote || !account) return null;
  const { contractAddress: tokenContract } = cryptoIdToNetworkAndContractAddress(
    quote.cryptoCurrency,
  );
  return (
    <Button
      isFullWidth
      onPress={() =>
        navigation.navigate(TradingStackRoutes.TradingSellTransactionReview, {
          accountKey: account.key,
          tokenContract,
          orderId: quote.orderId,
        })
      }
      testID="@trading/sell-completion/continue"
    >
      <Translation id={`${TEXTS}.continue`} />
    </Button>
  );
}

/** How far the provider is; at last, that the coins can be sent. */
function Progress({
  status,
  companyName,
}: {
  status: ProviderConfirmationStatus;
  companyName: string;
}) {
  const [isDrawn, setIsDrawn] = useState(false);
  if (status === 'inactive') return null;
  if (status === 'confirmation_failed') return <ConfirmationFailed />;
  const isConfirmed = status === 'confirmation_success';
  if (isConfirmed && isDrawn)
    return (
      <BannerInline
        intent="info"
        title={<Translation id={`${TEXTS}.ready`} values={{ companyName }} />}
        testID="@trading/sell-completion/ready"
      />
    );
  return (
    <ConfirmationInProgress
      companyName={companyName}
      loadingState={isConfirmed ? 'success' : 'idle'}
      onConfirmationComplete={() => setIsDrawn(isConfirmed)}
    />
  );
}

function SellCompletion({ quote, companyName }: { quote: SellQuote; companyName: string }) {
  const navigation = useNavigation();
  const sale = useSellCompletion();
  const { shownAmount } = useSelector(selectTradingSell);
  const { writeMoney } = useTradeAmounts();
  const status = useProviderConfirmationStatus();
  const { trade, failure, composeFailure, account, isChoosing } = sale;
  const order = trade?.data ?? quote;
  return (
    <Screen
      testID="@trading/sell-completion"
      header={<ScreenHeader closeActionType="back" title={<Translation id={`${TEXTS}.title`} />} />}
      footer={<Footer sale={sale} companyName={companyName} />}
    >
      <VStack spacing="sp24">
        {shownAmount && (
          <BannerInline
            intent="warning"
            title={
              <Translation
                id="moduleTrading.worse"
                values={{
                  amount: writeMoney(order.fiatCurrency, order.fiatStringAmount),
                  before: writeMoney(order.fiatCurrency, shownAmount),
                }}
              />
            }
            testID="@trading/worse-offer"
          />
        )}
        {failure ? (
          <TradeFailureBanner
            failure={failure}
            tradeType="sell"
            exchange={quote.exchange}
            onRetry={sale.isOver ? navigation.goBack : () => sale.confirm()}
          />
        ) : (
          !isChoosing && <Progress status={status} companyName={companyName} />
        )}
        {composeFailure && account && (
          <ComposeFailureBanner failure={composeFailure} account={account} onRetry={sale.compose} />
        )}
        {sale.page && (
          <BannerInline
            intent="info"
            title={<Translation id={`${TEXTS}.waitsForPage`} values={{ companyName }} />}
          />
        )}
        {isChoosing && <BankAccountChoice sale={sale} />}
        {!sale.isOver && <Destination trade={order} companyName={companyName} />}
        <SellPreviewView quote={order} />
        {status === 'confirmation_success' && (
          <RowsCard>
            <SellCompletionFeeInfo quote={order} isTxnError={composeFailure !== undefined} />
          </RowsCard>
        )}
        <Box>
          <ProviderStatusDevButtons />
        </Box>
      </VStack>
    </Screen>
  );
}

export function TradingSellCompletionScreen() {
  const { selectedQuote: quote } = useSelector(selectTradingSell);
  const companyName = useSelector((state) =>
    selectTradingProviderCompanyName(state, quote?.exchange, 'sell'),
  );
  return quote && companyName ? (
    <SellCompletion quote={quote} companyName={companyName} />
  ) : (
    <TradingPreviewErrorScreen screenName="TradingSellCompletionScreen" />
  );
}
