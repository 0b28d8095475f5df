import type { AccountToken } from './account';

export type RewardToken = { tokenAddress: string; tokenSymbol: string; amount?: string };

/** How far the device has come: "success" once the user has confirmed the row there. */
export type ReviewOutputState = 'active' | 'success' | undefined;

type Row<Type extends string, Extra = unknown> = {
  type: Type;
  value: string;
  label?: string;
  state?: ReviewOutputState;
  token?: AccountToken;
  rewards?: RewardToken[];
} & Extra;

/** One row of what the device shows before it signs. */
export type TransactionReviewOutput =
  | Row<'address' | 'regular_legacy' | 'amount' | 'contract' | 'opreturn' | 'destination-tag'>
  | Row<'approve_data' | 'data' | 'recipient_name' | 'contract_intent'>
  | Row<'rewards', { rewards: RewardToken[] }>;
