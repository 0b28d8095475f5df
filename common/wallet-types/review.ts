import type { AccountToken } from './account';

/** How far the device has come: "success" once the user has confirmed the row there. */
export type ReviewOutputState = 'active' | 'success' | undefined;

export type ReviewQuestion =
  | 'token'
  | 'spender'
  | 'allowance'
  | 'swapAt'
  | 'sent'
  | 'received'
  | 'paidTo'
  | 'provider'
  | 'traded'
  | 'returned'
  | 'returnedTo'
  | 'depositTo'
  | 'deposited'
  | 'withdrawFrom'
  | 'withdrawn'
  | 'redeemed'
  | 'claimFrom'
  | 'reward'
  | 'wrapAt'
  | 'wrapped'
  | 'unwrapped';

type Row<Type extends string> = {
  type: Type;
  value: string;
  label?: string;
  state?: ReviewOutputState;
  token?: AccountToken;
  /** What the device asks by it, where it tells in words what a contract does. */
  question?: ReviewQuestion;
  /** The device has no name for the token: it counts the smallest units, and shows the contract. */
  isCounted?: boolean;
  /** The device asks for it in one question with the row before. */
  isAskedAlong?: boolean;
};

/** One row of what the device shows before it signs. */
export type TransactionReviewOutput =
  | Row<'address' | 'regular_legacy' | 'amount' | 'contract' | 'opreturn' | 'destination-tag'>
  | Row<'approve_data' | 'data' | 'recipient_name'>;
