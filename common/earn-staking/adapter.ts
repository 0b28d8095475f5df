import type { Account, AccountTransaction } from '@velto-common/wallet-types';
import type { StakingAmountBounds, StakingBoundsQuestion } from './amounts';
import type {
  ComposedStakingStep,
  SignedStakingStep,
  StakingBroadcastResult,
  StakingCustomFee,
  StakingOperation,
  StakingOperationOptions,
  StakingPlan,
  StakingPlanStep,
  StakingPosition,
  StakingProductDescriptor,
  StakingProductInfo,
} from './schemas';

type Step = { account: Account; plan: StakingPlan; step: StakingPlanStep };

export type PositionQuestion = {
  account: Account;
  /** Some networks show a first stake only once it is confirmed: until then its payment tells. */
  transactions?: readonly AccountTransaction[];
};

/** One product: what it is, what it pays, and what an account has in it. */
export type StakingProductAdapter = {
  descriptor: StakingProductDescriptor;
  fetchProductInfo: (options: { abortSignal?: AbortSignal }) => Promise<StakingProductInfo>;
  /** Nothing while the account has nothing there. */
  getPosition: (options: PositionQuestion) => StakingPosition | null;
  getAmountBounds: (
    question: StakingBoundsQuestion & { options?: StakingOperationOptions },
  ) => StakingAmountBounds;
  planOperation: (wish: {
    account: Account;
    operation: StakingOperation;
    amount: string | null;
    options: StakingOperationOptions;
  }) => Promise<StakingPlan>;
  composeStep: (
    step: Step & { customFee: StakingCustomFee | null },
  ) => Promise<ComposedStakingStep>;
  signStep: (step: Step & { composed: ComposedStakingStep }) => Promise<SignedStakingStep>;
  broadcastStep: (step: Step & { signed: SignedStakingStep }) => Promise<StakingBroadcastResult>;
};
