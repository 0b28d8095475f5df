import type { AccountTransaction } from '@velto-common/wallet-types';
import type { SigningLimit } from './signing';

/** How long a payment's own record waits in the history for the backend's. */
export function getDeadline(
  limit: SigningLimit | undefined,
): Pick<AccountTransaction, 'deadline' | 'deadlineTime'> {
  // Zero: it ends only when another payment takes its coins or its nonce.
  if (!limit) return { deadline: 0 };
  return 'time' in limit ? { deadline: 0, deadlineTime: limit.time } : { deadline: limit.height };
}
