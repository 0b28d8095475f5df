import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useSelector } from '@velto-common/redux-utils';
import { selectSigning } from '@velto-common/send';
import {
  cryptoIdToNetworkAndContractAddress,
  type ExchangeQuote,
  selectTradingCoinSymbolByCryptoId,
  selectTradingProviderCompanyName,
  useDexExchangeTxSimulation,
} from '@velto-common/trading';
import type { Account } from '@velto-common/wallet-types';
import { getErc20ApproveSpender, toChecksumAddress } from '@velto-common/wallet-utils';
import {
  BannerInline,
  Button,
  Card,
  LinkRow,
  RowsCard,
  SectionHeader,
  Text,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { AddressGrid } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import {
  Screen,
  ScreenHeader,
  type TradingStackParamList,
  TradingStackRoutes,
} from '@velto-native/navigation';
import {
  getSimulatedRisk,
  TxSimulationRiskBanner,
  useAcceptedRisk,
} from '@velto-native/tx-simulation';
import { TradeInfoRow } from '../atoms';
import { ProviderInfoRow, TradingPreviewErrorScreen } from '../preview';
import { TradeFeeInfoRow } from '../transaction/TradeFeeInfoRow';
import { ComposeFailureBanner, TradeFailureBanner } from '../transaction/TradeProblem';
import { useClearTradingStateOnUnmount } from '../transaction/useClearTradingState';
import { useComposeAfterReview } from '../transaction/useComposeAfterReview';
import { useComposeFailure } from '../transaction/useComposeTradingTransaction';
import type { ExchangeFlowType } from '../transaction/useExchangeFlow';
import { ApprovalSteps } from './ApprovalSteps';
import {
  ExchangeApprovalLimitSheet,
  TradingCoinAmountFormatter,
  UnlimitedAllowanceLabel,
} from './approvalParts';
import { TRADING_DEX_SOURCE_ORIGIN } from './receiveAmount';
import { useApprovalFlow, useStartApproval } from './useApprovalFlow';
import { useFollowPendingApproval } from './useFollowApproval';

type Kind = 'approve' | 'revoke';

type ApprovalProps = {
  quote: ExchangeQuote;
  account: Account;
  flow: ReturnType<typeof useApprovalFlow>;
  flowType: Extract<ExchangeFlowType, 'approve' | 'revoke' | 'revoke-and-approve'>;
  isRevoked?: boolean;
};

const getKind = (flowType: ApprovalProps['flowType']): Kind =>
  flowType === 'approve' ? 'approve' : 'revoke';

const titles = {
  approve: 'moduleTrading.tradingExchangeApprovalScreen',
  revoke: 'moduleTrading.tradingExchangeRevokeScreen',
} as const satisfies Record<Kind, string>;

const PLAIN_DESCRIPTION = 'moduleTrading.tradingExchangeRevokeScreen.plainDescription';

function AllowedAmount({ quote, kind }: { quote: ExchangeQuote; kind: Kind }) {
  if (kind === 'approve' && quote.approvalType === 'INFINITE') return <UnlimitedAllowanceLabel />;
  return (
    <TradingCoinAmountFormatter
      variant="body-sm-strong"
      amount={kind === 'approve' ? quote.sendStringAmount : quote.preapprovedStringAmount}
      cryptoId={quote.send}
    />
  );
}

/** The permission can be signed once it is composed, and nothing speaks against the one who gets it. */
function useApproval({ quote, account, flow, flowType }: ApprovalProps) {
  const { orderId, approvalType, dexTx } = quote;
  const isComposed = useSelector((state) => selectSigning(state)?.purpose === orderId);
  const composeFailure = useComposeFailure(orderId);
  const spender = isComposed ? getErc20ApproveSpender(dexTx?.data) : undefined;
  const simulation = useDexExchangeTxSimulation({
    account,
    isEnabled: flowType === 'approve' && spender !== undefined,
    sourceOrigin: TRADING_DEX_SOURCE_ORIGIN,
  });
  const risk = getSimulatedRisk(simulation.data);
  const acceptance = useAcceptedRisk(risk && `${approvalType} ${risk.kind}`);
  useComposeAfterReview({
    orderId,
    isDue: !flow.isConfirming && !flow.error,
    compose: flow.compose,
  });
  useFollowPendingApproval({ quote, accountKey: account.key, flowType });
  useClearTradingStateOnUnmount();
  const isReady = isComposed && !flow.isConfirming && !composeFailure && !simulation.isLoading;
  return {
    composeFailure,
    spender,
    risk,
    ...acceptance,
    canBeSigned: isReady && (!risk || acceptance.isRiskAccepted),
  };
}

type PartProps = ApprovalProps & { approval: ReturnType<typeof useApproval> };

/** The user reads these before anything can be signed. */
function Notices({ quote, account, flow, approval }: PartProps) {
  const { composeFailure, risk, isRiskAccepted, setIsRiskAccepted } = approval;
  return (
    <>
      {flow.failure ? (
        <TradeFailureBanner failure={flow.failure} tradeType="exchange" exchange={quote.exchange} />
      ) : (
        flow.error && (
          <BannerInline
            intent="critical"
            title={flow.error}
            buttonLabel={<Translation id="generic.buttons.tryAgain" />}
            onButtonPress={() => flow.confirmApproval(quote)}
            testID="@trading/approval-error"
          />
        )
      )}
      {composeFailure && (
        <ComposeFailureBanner failure={composeFailure} account={account} onRetry={flow.compose} />
      )}
      {risk && (
        <TxSimulationRiskBanner
          intent={risk.intent}
          title={<Translation id={risk.title} />}
          description={<Translation id={risk.description} />}
          disclaimerAccepted={isRiskAccepted}
          setDisclaimerAccepted={setIsRiskAccepted}
        />
      )}
    </>
  );
}

/** The user chooses how much the exchange may take. */
function LimitRow({ quote, flow }: Pick<ApprovalProps, 'quote' | 'flow'>) {
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  return (
    <>
      <RowsCard>
        <LinkRow
          title={<Translation id={`${titles.approve}.amount`} />}
          value={<AllowedAmount quote={quote} kind="approve" />}
          onPress={openModal}
          testID="@trading/approval-limit"
        />
      </RowsCard>
      <ExchangeApprovalLimitSheet
        sheetRef={bottomSheetRef}
        quote={quote}
        onChoose={(approvalType) => {
          closeModal();
          flow.onApprovalTypeChange(approvalType);
        }}
      />
    </>
  );
}

const Spender = ({ address }: { address: string }) => (
  <VStack spacing="sp8">
    <SectionHeader
      title={<Translation id="moduleTrading.tradingExchangeApprovalScreen.spender" />}
    />
    <Card testID="@trading/spender">
      <AddressGrid address={toChecksumAddress(address)} />
    </Card>
  </VStack>
);

function ContinueButton({ quote, account, flow, flowType, approval }: PartProps) {
  const navigation = useNavigation<NativeStackNavigationProp<TradingStackParamList>>();
  const kind = getKind(flowType);
  const openReview = () =>
    navigation.navigate(TradingStackRoutes.TradingExchangeTransactionReview, {
      accountKey: account.key,
      tokenContract: cryptoIdToNetworkAndContractAddress(quote.send).contractAddress,
      orderId: quote.orderId,
      flowType,
    });
  return (
    <Button
      isFullWidth
      isDisabled={!approval.canBeSigned}
      isLoading={flow.isConfirming}
      onPress={openReview}
      testID={`@trading/exchange-${kind}/continue`}
    >
      <Translation id={`${titles[kind]}.continue`} />
    </Button>
  );
}

function Approval(props: ApprovalProps) {
  const { quote, account, flow, flowType, isRevoked } = props;
  const approval = useApproval(props);
  const kind = getKind(flowType);
  const texts = titles[kind];
  const coin = useSelector((state) => selectTradingCoinSymbolByCryptoId(state, quote.send)) ?? '';
  const companyName =
    useSelector((state) => selectTradingProviderCompanyName(state, quote.exchange, 'exchange')) ??
    '';
  return (
    <Screen
      testID={`@trading/exchange-${kind}`}
      header={<ScreenHeader closeActionType="back" />}
      footer={<ContinueButton {...props} approval={approval} />}
    >
      <VStack spacing="sp24">
        <VStack spacing="sp8">
          <Text variant="headline-md" role="heading">
            <Translation id={`${texts}.title`} values={{ coin, companyName }} />
          </Text>
          <Text color="contentSecondary">
            <Translation
              id={flowType === 'revoke' ? PLAIN_DESCRIPTION : `${texts}.description`}
              values={{ coin }}
            />
          </Text>
        </VStack>
        <Notices {...props} approval={approval} />
        {flowType !== 'revoke' && <ApprovalSteps quote={quote} isRevoked={isRevoked} />}
        {kind === 'approve' && <LimitRow quote={quote} flow={flow} />}
        <RowsCard>
          <ProviderInfoRow exchange={quote.exchange} tradingType="exchange" noBorder />
          {kind === 'revoke' && (
            <TradeInfoRow label={<Translation id={`${texts}.amount`} />}>
              <AllowedAmount quote={quote} kind={kind} />
            </TradeInfoRow>
          )}
          {!flow.error && (
            <TradeFeeInfoRow trade={quote} accountKey={account.key} tradingType="exchange" />
          )}
        </RowsCard>
        {approval.spender && <Spender address={approval.spender} />}
      </VStack>
    </Screen>
  );
}

export function TradingExchangeApprovalScreen() {
  const { params } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.TradingExchangeApproval>>();
  const flow = useApprovalFlow();
  const isRevoked = params?.isRevoked ?? false;
  useStartApproval({
    flow,
    kind: 'confirm approval',
    getApprovalType: ({ approvalType }) =>
      !approvalType || approvalType === 'ZERO' || isRevoked ? 'MINIMAL' : undefined,
  });
  const { quote, account } = flow;
  if (!quote || !account)
    return <TradingPreviewErrorScreen screenName="TradingExchangeApprovalScreen" />;
  return (
    <Approval
      quote={quote}
      account={account}
      flow={flow}
      flowType="approve"
      isRevoked={isRevoked}
    />
  );
}

export function TradingExchangeRevokeScreen() {
  const { params } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.TradingExchangeRevoke>>();
  const flow = useApprovalFlow();
  useStartApproval({
    flow,
    kind: 'revoke',
    getApprovalType: ({ approvalType }) => (approvalType === 'ZERO' ? undefined : 'ZERO'),
  });
  const { quote, account } = flow;
  if (!quote || !account)
    return <TradingPreviewErrorScreen screenName="TradingExchangeRevokeScreen" />;
  return (
    <Approval
      quote={quote}
      account={account}
      flow={flow}
      flowType={params.shouldIncreaseLimit ? 'revoke-and-approve' : 'revoke'}
    />
  );
}
