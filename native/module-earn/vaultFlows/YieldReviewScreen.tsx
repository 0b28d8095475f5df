import { type RouteProp, useRoute } from '@react-navigation/native';
import type { VaultStep } from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { selectSigning } from '@velto-common/send';
import type { TransactionReviewOutput } from '@velto-common/wallet-types';
import { useConfirmOnKorvelController } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import type { YieldStackParamList, YieldStackRoutes } from '@velto-native/navigation';
import { TransactionReviewScreen, useTxValidityTimer } from '@velto-native/transaction-management';
import { useVaultReview } from './useVaultReview';

const labels = 'transactionManagement.review.outputs';
const PERMISSION = {
  approve: {
    address: `${labels}.tokenApprovalLabel`,
    contract: `${labels}.approveToLabel`,
    approve_data: `${labels}.approveLabel`,
  },
  revoke: {
    address: `${labels}.tokenRevocationLabel`,
    contract: `${labels}.revokeApprovalFromLabel`,
    approve_data: `${labels}.revokeLabel`,
  },
} as const satisfies Record<string, Partial<Record<TransactionReviewOutput['type'], string>>>;

/** Answers nothing where the review's own words will do. */
function getTitle(step: VaultStep, { type }: TransactionReviewOutput) {
  if (type === 'recipient_name') return <Translation id="earn.vaultFlow.name" />;
  const titles = step === 'approve' || step === 'revoke' ? PERMISSION[step] : undefined;
  return titles && type in titles ? (
    <Translation id={titles[type as keyof typeof titles]} />
  ) : undefined;
}

/** Shows one transaction of a vault, step by step with the device. */
export function YieldReviewScreen() {
  const { params } = useRoute<RouteProp<YieldStackParamList, YieldStackRoutes.YieldReview>>();
  const { account, review, isSigned, isSending, send, cancel, returnToForm } = useVaultReview(
    params.flowKey,
  );
  const validUntil = useSelector((state) => selectSigning(state)?.validUntil);
  const txValidityFlow = useTxValidityTimer({
    createdTimestamp: 0,
    validUntil,
    isBroadcasting: isSending,
    isTransactionAlreadySigned: isSigned,
    onRetry: returnToForm,
    onCancel: cancel,
  });
  const sheetController = useConfirmOnKorvelController();
  if (!review) return null;
  return (
    <TransactionReviewScreen
      testID="@vault/review"
      sheetController={sheetController}
      txValidityFlow={txValidityFlow}
      onReviewCanceled={cancel}
      account={account}
      accountKey={account?.key ?? ''}
      isSendButtonDisabled={!isSigned}
      sendButtonTranslationId={`earn.vaultFlow.send.${review.step}`}
      onSendTransaction={send}
      outputTitleOverride={(output) => getTitle(review.step, output)}
    />
  );
}
