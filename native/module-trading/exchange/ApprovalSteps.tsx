import { useSelector } from '@velto-common/redux-utils';
import {
  type ApprovalFlowStep,
  type ApprovalFlowStepStatus,
  type ExchangeQuote,
  getApprovalFlowStepStatuses,
  getApprovalFlowSteps,
  selectTradingCoinSymbolByCryptoId,
  selectTradingProviderCompanyName,
} from '@velto-common/trading';
import { Card, type Step, StepList } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

const STEPS = 'moduleTrading.approvalSteps';
const states = { done: 'done', pending: 'active', active: 'open', upcoming: 'open' } as const;

type ApprovalStepsProps = {
  quote: ExchangeQuote;
  /** The device has taken the old permission back already. */
  isRevoked?: boolean;
  /** The user only wants the permission back: nothing is to be swapped. */
  isRevokeAlone?: boolean;
  hasFailed?: boolean;
};

/** The steps name all that has to be signed until the coins are swapped, in order. */
export function ApprovalSteps({
  quote,
  isRevoked = false,
  isRevokeAlone = false,
  hasFailed = false,
}: ApprovalStepsProps) {
  const coin = useSelector((state) => selectTradingCoinSymbolByCryptoId(state, quote.send)) ?? '';
  const companyName =
    useSelector((state) => selectTradingProviderCompanyName(state, quote.exchange, 'exchange')) ??
    '';
  const steps: ApprovalFlowStep[] = isRevokeAlone ? ['revoke'] : getApprovalFlowSteps(quote);
  const told = getApprovalFlowStepStatuses(steps, quote, isRevoked ? ['revoke'] : []);
  const toStep = ({ type, status }: ApprovalFlowStepStatus): Step => {
    const isCurrent = status === 'active' || status === 'pending';
    const note = status === 'active' ? 'onDevice' : 'waiting';
    return {
      title: <Translation id={`${STEPS}.${type}`} values={{ coin, companyName }} />,
      state: hasFailed && isCurrent ? 'failed' : states[status],
      note: isCurrent && !hasFailed ? <Translation id={`${STEPS}.${note}`} /> : undefined,
    };
  };
  return (
    <Card>
      <StepList steps={told.map(toStep)} testID="@trading/approval-steps" />
    </Card>
  );
}
