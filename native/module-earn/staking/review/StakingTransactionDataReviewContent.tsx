import { useSelector } from '@velto-common/redux-utils';
import { selectSendPrecomposedTx, selectSigning } from '@velto-common/send';
import type { AccountKey, StakeType } from '@velto-common/wallet-types';
import { useConfirmOnKorvelController } from '@velto-native/device';
import { TransactionReviewScreen, useTxValidityTimer } from '@velto-native/transaction-management';
import { getBroughtAmount } from '../stakingAmounts';
import { useAmountText } from '../useAmountText';
import { useStakingReview } from './useStakingReview';
import { useStakingTransactionReviewOutputs } from './useStakingTransactionReviewOutputs';

type Props = { accountKey: AccountKey; amount: string; stakeType: StakeType };

const SEND = {
  stake: 'earn.stakingReview.send.stake',
  unstake: 'earn.stakingReview.send.unstake',
  claim: 'earn.stakingReview.send.claim',
} as const;

export function StakingTransactionDataReviewContent({ accountKey, amount, stakeType }: Props) {
  const review = useStakingReview({ accountKey, amount, stakeType });
  const { account, isSigned, isSending, send, cancel, returnToForm } = review;
  const write = useAmountText(account?.symbol ?? 'eth');
  const transaction = useSelector(selectSendPrecomposedTx);
  // Solana may add a deposit to a stake, and give back less than was wanted.
  const onDevice = getBroughtAmount(transaction);
  const isStake = stakeType === 'stake';
  const { getOutputTitle, getOutputValue } = useStakingTransactionReviewOutputs({
    account,
    stakeType,
    amount: write((!isStake && onDevice) || amount),
    amountWithDeposit: isStake && onDevice ? write(onDevice) : undefined,
  });
  const validUntil = useSelector((state) => selectSigning(state)?.validUntil);
  const txValidityFlow = useTxValidityTimer({
    createdTimestamp: 0,
    validUntil,
    isBroadcasting: isSending,
    isTransactionAlreadySigned: isSigned,
    onRetry: returnToForm,
    onCancel: cancel,
  });
  return (
    <TransactionReviewScreen
      testID="@staking/review"
      sheetController={useConfirmOnKorvelController()}
      txValidityFlow={txValidityFlow}
      onReviewCanceled={cancel}
      account={account}
      accountKey={accountKey}
      isSendButtonDisabled={!isSigned}
      sendButtonTranslationId={SEND[stakeType]}
      onSendTransaction={send}
      outputTitleOverride={getOutputTitle}
      outputOverride={getOutputValue}
    />
  );
}
