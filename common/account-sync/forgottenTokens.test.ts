import {
  Account,
  Networks,
  nativeToScVal,
  Operation,
  TransactionBuilder,
} from '@stellar/stellar-sdk/base';
import { startWallet } from '@velto-common/send/testing';
import { selectAccountTransactions } from '@velto-common/transactions';
import { expect, it } from 'vitest';
import { fetchAndUpdateAccountThunk } from '.';

const MINE = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const FRIEND = 'GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN';
const TOKEN = 'CAS3FL6TLZKDGGSISDBWGGPXT3NRR4DYTZD7YOD3HMYO6LTJUVGRVEAM';

it('keeps the tokens of Stellar contracts, of which servers tell for some days alone', async () => {
  const wallet = await startWallet(['xlm']);
  const chain = wallet.ledgers.stellar('xlm');
  for (const address of [MINE, FRIEND]) chain.fund(address, 50_0000000);
  const balances = { [MINE]: 1000n, [FRIEND]: 1000n };
  chain.addContract(TOKEN, { name: 'Pool', symbol: 'cpal', decimals: 7, balances });
  const give = (from: string, to: string, amount: number) => {
    const sequence = String(chain.ledger.accounts.get(from)?.sequence);
    const address = (text: string) => nativeToScVal(text, { type: 'address' });
    const transfer = Operation.invokeContractFunction({
      contract: TOKEN,
      function: 'transfer',
      args: [address(from), address(to), nativeToScVal(amount, { type: 'i128' })],
    });
    const options = { fee: '100', networkPassphrase: Networks.PUBLIC };
    const built = new TransactionBuilder(new Account(from, sequence), options)
      .addOperation(transfer)
      .setTimeout(0)
      .build();
    chain.ledger.accept(built.toXdr(), { isTrusted: true });
  };
  give(FRIEND, MINE, 3);
  chain.fund(MINE, 5_0000000);
  give(FRIEND, MINE, 4);
  give(MINE, FRIEND, 2);
  await wallet.findAccounts();
  const { key: accountKey } = wallet.account('xlm');
  const read = async () => {
    await wallet.dispatch(fetchAndUpdateAccountThunk({ accountKey })).unwrap();
    return selectAccountTransactions(wallet.getState(), accountKey).map(
      ({ tokens: [token], amount }) => (token ? `${token.type} ${token.amount}` : amount),
    );
  };
  const before = ['sent 2', 'recv 4', '50000000', 'recv 3', '500000000'];
  expect(await read()).toEqual(before);
  chain.ledger.events.length = 0;
  expect(await read()).toEqual(before);
  chain.fund(MINE, 6_0000000);
  expect(await read()).toEqual(['60000000', ...before]);
  expect(await read()).toEqual(['60000000', ...before]);
  await wallet.close();
});
