import { type RouteProp, useRoute } from '@react-navigation/native';
import { type AllowanceTxStatus, useAllowanceTxTracking } from '@velto-common/allowances';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { sendFormActions } from '@velto-common/send';
import {
  findPendingApprovalTxid,
  selectExchangeSelectedSendAccount,
  selectTradingCoinSymbolByCryptoId,
  selectTradingExchangeSelectedQuote,
  tradingExchangeActions,
  useTradingExchangeWatchApproval,
} from '@velto-common/trading';
import { selectAccountTransactions, selectExplorer } from '@velto-common/transactions';
import { getExplorerPageUrl } from '@velto-common/wallet-config';
import {
  AnimatedView,
  BannerInline,
  Button,
  ButtonPair,
  type ButtonProps,
  HStack,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import {
  Screen,
  ScreenHeader,
  type TradingStackParamList,
  TradingStackRoutes,
} from '@velto-native/navigation';
import { useEffect, useRef, useState } from 'react';
import { LinearTransition } from 'react-native-reanimated';
import { DebugModeView } from '../atoms';
import { useExchangeAnalyticsStepReport } from '../reporting';
import { useCloseTradingFlow } from '../stack/useCloseTradingFlow';
import { useOpenAlone } from '../stack/useOpenAlone';
import { ApprovalSteps } from './ApprovalSteps';

const TEXTS = 'moduleTrading.tradingConfirmationScreen';

const headerTitles: Record<string, 'approveHeaderTitle' | 'revokeHeaderTitle'> = {
  approve: 'approveHeaderTitle',
  revoke: 'revokeHeaderTitle',
  'revoke-and-approve': 'revokeHeaderTitle',
};

export function ExchangeConfirmationHeader({ flowType }: { flowType: string }) {
  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const symbol = useSelector((state) => selectTradingCoinSymbolByCryptoId(state, quote?.send));
  const title = headerTitles[flowType];
  return (
    <ScreenHeader
      closeActionType="close"
      title={symbol && title ? <Translation id={`${TEXTS}.${title}`} values={{ symbol }} /> : ''}
    />
  );
}

export const ExploreInBlockchainButton = ({ onPress }: { onPress: () => void }) => (
  <AnimatedView layout={LinearTransition}>
    <Button
      isFullWidth
      intent="neutral"
      priority="secondary"
      iconRight="arrowUpRight"
      onPress={onPress}
      testID="@trading/confirming/explorer"
    >
      <Translation id={`${TEXTS}.exploreInBlockchain`} />
    </Button>
  </AnimatedView>
);

type ForcedStatus = 'no-override' | 'none' | keyof AllowanceTxStatus;

type Override = { status: ForcedStatus; label: string; intent: ButtonProps['intent'] };

const overrides: Override[][] = [
  [
    { status: 'no-override', label: 'No override', intent: 'neutral' },
    { status: 'none', label: 'None', intent: 'neutral' },
  ],
  [
    { status: 'isPending', label: 'Pending', intent: 'warning' },
    { status: 'isFailed', label: 'Failed', intent: 'critical' },
    { status: 'isConfirmed', label: 'Confirmed', intent: 'brand' },
  ],
];

type ConfirmationQuoteDebugViewProps = {
  approvalTxid: string | undefined;
  forceStatus: (status: ForcedStatus) => void;
  transactionStatus: AllowanceTxStatus;
};

export function ConfirmationQuoteDebugView({
  approvalTxid,
  forceStatus,
  transactionStatus: { isPending, isConfirmed, isFailed },
}: ConfirmationQuoteDebugViewProps) {
  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const words = [isPending && 'pending', isConfirmed && 'confirmed', isFailed && 'failed'];
  const facts = [
    ['Quote status', quote?.status ?? 'none'],
    ['Approval status', words.filter(Boolean).join(' ') || 'none'],
    ['approvalTxid', approvalTxid ?? 'not defined'],
  ];
  return (
    <DebugModeView>
      <VStack spacing="sp8">
        {overrides.map((row) => (
          <HStack key={row[0]?.status} justifyContent="center" spacing="sp8">
            {row.map(({ status, label, intent }) => (
              <Button
                key={status}
                size="medium"
                intent={intent}
                onPress={() => forceStatus(status)}
              >
                {label}
              </Button>
            ))}
          </HStack>
        ))}
        {facts.map(([label, value]) => (
          <Text key={label} variant="body-sm">
            {label}: {value}
          </Text>
        ))}
      </VStack>
    </DebugModeView>
  );
}

const NOTHING: AllowanceTxStatus = { isPending: false, isConfirmed: false, isFailed: false };

/**
 * Users may be here before a slow server has answered. If it refuses the payment after all, the history has that no more;
 * with a higher fee it has another id there.
 */
function useSentApproval() {
  const account = useSelector(selectExchangeSelectedSendAccount);
  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const hash = quote?.approvalSendTxHash;
  const tracking = useAllowanceTxTracking({ accountKey: account?.key });
  const { approvalTxid, status, setApprovalTxid } = tracking;
  const isThere = Object.values(status).includes(true);
  const [seen, setSeen] = useState<string>();
  const raised = useSelector((state) =>
    quote && account
      ? findPendingApprovalTxid(selectAccountTransactions(state, account.key), quote)
      : undefined,
  );
  useEffect(() => {
    if (hash) setApprovalTxid(hash);
  }, [hash, setApprovalTxid]);
  const isGone = !isThere && seen !== undefined && seen === approvalTxid;
  useEffect(() => {
    if (isThere) setSeen(approvalTxid);
    else if (isGone && raised) setApprovalTxid(raised);
  }, [isThere, isGone, approvalTxid, raised, setApprovalTxid]);
  return { account, approvalTxid, status: isGone ? { ...status, isFailed: true } : status };
}

/** Developers can play another status than the network's. */
function useApprovalStatus() {
  const { account, approvalTxid, status } = useSentApproval();
  const [forced, forceStatus] = useState<ForcedStatus>('no-override');
  const shown =
    forced === 'no-override'
      ? status
      : { ...NOTHING, ...(forced !== 'none' && { [forced]: true }) };
  // An exchange that is asked before it has seen the permission's block wants another one.
  useTradingExchangeWatchApproval({ account, isEnabled: shown.isConfirmed });
  return { account, approvalTxid, status: shown, forceStatus };
}

/** The flow goes on once: when the network has the allowance, and the exchange has seen it. */
function useGoOn(flowType: string, { isConfirmed }: AllowanceTxStatus) {
  const openAlone = useOpenAlone();
  const dispatch = useDispatch();
  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const close = useCloseTradingFlow();
  const report = useExchangeAnalyticsStepReport('approval-confirming');
  const hasGoneOn = useRef(false);
  useEffect(() => {
    if (!quote || hasGoneOn.current || !isConfirmed) return;
    const goOn = (next: () => void) => {
      hasGoneOn.current = true;
      dispatch(sendFormActions.dispose());
      next();
      report('continue');
    };
    if (flowType === 'revoke')
      return goOn(() => {
        dispatch(tradingExchangeActions.saveSelectedQuote(undefined));
        close();
      });
    // The exchange may take the tokens: it wants the swap itself, or a signed order for it.
    if (quote.status === 'CONFIRM' || quote.status === 'SIGN_DATA')
      return goOn(() => openAlone(TradingStackRoutes.TradingExchangePreview, { isApproved: true }));
    if (quote.status === 'APPROVAL_REQ')
      return goOn(() => {
        const { approvalSendTxHash, approvalType, ...rest } = quote;
        dispatch(tradingExchangeActions.saveSelectedQuote(rest));
        const isRevoked = flowType === 'revoke-and-approve';
        openAlone(TradingStackRoutes.TradingExchangeApproval, { isRevoked });
      });
  }, [quote, isConfirmed, flowType, openAlone, dispatch, close, report]);
}

/** Nothing can be signed while the block of an allowance is awaited, so leaving costs nothing. */
export function TradingConfirmingScreen() {
  const { flowType } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.TradingConfirming>>().params;
  const { account, approvalTxid, status, forceStatus } = useApprovalStatus();
  useGoOn(flowType, status);
  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const explorer = useSelector((state) => selectExplorer(state, account?.symbol));
  const openLink = useOpenLink();
  const close = useCloseTradingFlow();
  const url = explorer && approvalTxid && getExplorerPageUrl(explorer, 'tx', approvalTxid);
  return (
    <Screen
      testID="@trading/confirming"
      header={<ExchangeConfirmationHeader flowType={flowType} />}
      footer={
        <ButtonPair>
          {url && <ExploreInBlockchainButton onPress={() => openLink(url)} />}
          {status.isFailed && (
            <Button isFullWidth onPress={close} testID="@trading/confirming/back">
              <Translation id="generic.buttons.goBack" />
            </Button>
          )}
        </ButtonPair>
      }
    >
      <VStack spacing="sp24">
        {status.isFailed ? (
          <BannerInline
            intent="critical"
            title={<Translation id={`${TEXTS}.failed`} />}
            testID="@trading/confirming/failed"
          />
        ) : (
          <Text color="contentSecondary">
            <Translation id={`${TEXTS}.${flowType === 'revoke' ? 'goesOnRevoked' : 'goesOn'}`} />
          </Text>
        )}
        {quote && (
          <ApprovalSteps
            quote={quote}
            isRevokeAlone={flowType === 'revoke'}
            hasFailed={status.isFailed}
          />
        )}
        <ConfirmationQuoteDebugView
          approvalTxid={approvalTxid}
          forceStatus={forceStatus}
          transactionStatus={status}
        />
      </VStack>
    </Screen>
  );
}
