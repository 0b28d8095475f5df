import { useGetVaultByAddress } from '@velto-common/earn-staking-api';
import type { Account, FormState } from '@velto-common/wallet-types';
import { getEvmTransactionTextSignature } from '@velto-common/wallet-utils';
import { Calldata } from '@velto-networks/ethereum';

/** Under which address the vault of a transaction is found: it is called, or may take tokens. */
export function getMatchAddress({ to, data }: { to?: string; data: string }): string | undefined {
  switch (getEvmTransactionTextSignature(data)) {
    case 'deposit':
    case 'withdraw':
    case 'redeem':
      return to;
    case 'approve':
    case 'revoke':
      return Calldata.evm.erc20.approve.decode(data)?.spender;
    default:
      return undefined;
  }
}

export function useYieldVaultName({
  enabled,
  account,
  precomposedForm,
}: {
  enabled: boolean;
  account: Account | undefined;
  precomposedForm: FormState | undefined;
}): string | undefined {
  const data = account?.networkType === 'ethereum' ? precomposedForm?.transactionData : undefined;
  const to = precomposedForm?.outputs[0]?.address;
  const outputToken = data ? getMatchAddress({ to, data }) : undefined;
  return useGetVaultByAddress({ enabled, outputToken }).data?.metadata.name;
}
