import { solanaUtils } from '@korvel/blockchain-link/utils';
import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import type { AccountOf, AccountToken } from '@velto-common/wallet-types';
import { readRecipient } from '../recipientInfo';

/** What it takes to write the transfer of a token. */
export async function getTokenTransferInfo(
  account: AccountOf<'solana'>,
  token: AccountToken | undefined,
  recipientDescriptor: string | undefined,
  hasTransactionData: boolean,
  callId?: string,
) {
  if (!token) return { success: true as const, payload: undefined };
  const { contract: mint, decimals, standard, accounts = [] } = token;
  const program = solanaUtils.tokenStandardToTokenProgramName(standard);
  const info = {
    mint,
    program,
    decimals,
    accounts,
    recipientAccountOwner: null as string | null,
    recipientTokenAccounts: [] as typeof accounts,
  };
  if (!recipientDescriptor || hasTransactionData) return { success: true as const, payload: info };

  const recipient = await readRecipient(recipientDescriptor, account, 'tokenBalances', callId);
  if (!recipient.success) return recipient;
  const { misc, tokens = [] }: LinkAccountInfo = recipient.payload;
  const held = tokens.find(({ contract }) => contract === mint);
  return {
    success: true as const,
    payload: {
      ...info,
      recipientAccountOwner: misc?.owner ?? null,
      recipientTokenAccounts: held?.accounts ?? [],
    },
  };
}
export type TokenTransferInfo = NonNullable<
  Extract<Awaited<ReturnType<typeof getTokenTransferInfo>>, { success: true }>['payload']
>;
