import { transactionsActions } from '@velto-common/transactions';
import { createForm, createTransaction, signedBy } from '@velto-common/wallet-utils/testing';
import { Calldata } from '@velto-networks/ethereum';
import { expect, it } from 'vitest';
import { startWallet } from '../testing';
import { withoutPendingPayments } from './spendable';

const VAULT = '0xBEEF01735c132Ada46AA9aA4c54623cAA92A64CB';

it('spends no shares that a vault is about to take back', async () => {
  const wallet = await startWallet(['eth']);
  await wallet.findAccounts();
  const found = wallet.account('eth');
  const shares = { type: 'ERC20', contract: VAULT, decimals: 6, symbol: 'VLT', balance: '12' };
  const account = { ...found, tokens: [{ ...found.tokens?.[0], ...shares }] } as typeof found;
  const call = { shares: 9_500_000n, receiver: found.descriptor, owner: found.descriptor };
  const { data } = Calldata.evm.erc4626.redeem.encode(call);
  const { vin, ...details } = signedBy(account);
  const vout = [{ n: 0, addresses: [VAULT], isAddress: true, value: '0' }];
  const leaving = createTransaction(account, {
    type: 'sent',
    details: { ...details, vin, vout },
    ethereumSpecific: { status: -1, nonce: 0, gasLimit: 1, gasPrice: '1', data },
  });
  wallet.dispatch(transactionsActions.addTransaction({ account, transactions: [leaving] }));
  const { tokens } = withoutPendingPayments(wallet.getState(), account, createForm([{}]));
  expect(tokens?.[0]?.balance).toBe('2.5');
  await wallet.close();
});
