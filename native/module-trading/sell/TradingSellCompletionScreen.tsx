import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useSelector } from '@velto-common/redux-utils';
import { selectSendPrecomposedTx, selectSigning } from '@velto-common/send';
import {
  cryptoIdToNetworkAndContractAddress,
  type SellQuote,
  selectSellSelectedSendAccount,
  selectTradingProviderCompanyName,
  selectTradingProviderConfirmationStatus,
  selectTradingSell,
} from '@velto-common/trading';
import {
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
import { TradingPreviewErrorScreen, WorseOfferBanner } from '../preview';
import { SellPreviewView } from '../preview/TradingSellPreviewScreen';
import {
  ProviderConfirmationStatusInfo,
  ProviderPageBanner,
  ProviderPageButton,
  ProviderStatusDevButtons,
} from '../provider';
import { Destination } from '../transaction/Destination';
import { TradeFeeInfoRow } from '../transaction/TradeFeeInfoRow';
import { ComposeFailureBanner, TradeFailureBanner } from '../transaction/TradeProblem';
import { SellBankAccountItem, SellBankAccountSheet } from './bankAccounts';
import { useSellCompletion } from './useSellCompletion';

const TEXTS = 'moduleTrading.sale';

type SellCompletionFeeInfoProps = { quote?: SellQuote; isTxnError: boolean };

/** The fee is known once the provider waits for the coins. */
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
  const { quote, account, openWaitingPage, isChoosing, isLoading, confirm, bankAccount } = sale;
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
  if (openWaitingPage)
    return (
      <ProviderPageButton
        companyName={companyName}
        onPress={openWaitingPage}
        testID="@trading/sell-completion/open-page"
      />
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

function SellCompletion({ quote, companyName }: { quote: SellQuote; companyName: string }) {
  const navigation = useNavigation();
  const sale = useSellCompletion();
  const { shownAmount } = useSelector(selectTradingSell);
  const status = useSelector(selectTradingProviderConfirmationStatus);
  const { trade, failure, composeFailure, account, isChoosing } = sale;
  const order = trade?.data ?? quote;
  return (
    <Screen
      testID="@trading/sell-completion"
      header={<ScreenHeader closeActionType="back" title={<Translation id={`${TEXTS}.title`} />} />}
      footer={<Footer sale={sale} companyName={companyName} />}
    >
      <VStack spacing="sp24">
        <WorseOfferBanner quote={order} shownAmount={shownAmount} />
        {failure && (
          <TradeFailureBanner
            failure={failure}
            tradeType="sell"
            exchange={quote.exchange}
            onRetry={sale.isOver ? navigation.goBack : () => sale.confirm()}
          />
        )}
        <ProviderConfirmationStatusInfo
          companyName={companyName}
          isHidden={failure !== undefined || isChoosing}
        />
        {composeFailure && account && (
          <ComposeFailureBanner failure={composeFailure} account={account} onRetry={sale.compose} />
        )}
        {sale.openWaitingPage && <ProviderPageBanner companyName={companyName} />}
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
