import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { selectUnsettledSignings, sendFormActions } from '@velto-common/send';
import { startWallet } from '@velto-common/send/testing';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { changeStellarTrustlineThunk } from './trustline/changeStellarTrustline';
import { composeStellarTrustlineFees } from './trustline/composeStellarTrustlineFees';

const level = { label: 'normal' as const, feePerUnit: '150', blocks: 1 };

it.each([
  ['begins', false, '5000150', 'final'],
  ['begins', false, '5000149', 'error'],
  ['ceases', true, '150', 'final'],
  ['ceases', true, '149', 'error'],
])('%s to hold a token (%s) with %s stroops: %s', (_, isRemoval, availableBalance, type) => {
  const account = createAccount('xlm', { availableBalance, misc: { baseReserve: '5000000' } });
  expect(
    composeStellarTrustlineFees(
      account as Parameters<typeof composeStellarTrustlineFees>[0],
      [level],
      isRemoval,
    ).normal?.type,
  ).toBe(type);
});

it('holds a token once the network has the word of its device, and gives it up again', async () => {
  const mine = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
  const tokenContract = 'USDC-GBRPYHIL2CI3FNQ4BXLFMNDLFJUNPU2HY3ZMFSHONUCEOASW7QC7OX2H';
  const wallet = await startWallet(['xlm']);
  try {
    const chain = wallet.ledgers.chain('xlm');
    chain.fund(mine, 50_0000000);
    chain.mine();
    await wallet.findAccounts();
    const { key: accountKey } = wallet.account('xlm');
    const isHeld = () =>
      wallet.account('xlm').tokens?.some(({ contract }) => contract === tokenContract) ?? false;
    for (const isRemoval of [false, true]) {
      const change = { accountKey, tokenContract, isRemoval, fee: '100' };
      await wallet.dispatch(changeStellarTrustlineThunk(change)).unwrap();
      chain.mine();
      await wallet.dispatch(fetchAndUpdateAccountThunk({ accountKey })).unwrap();
      expect(isHeld()).toBe(!isRemoval);
    }
    expect(wallet.getState().send.signings).toEqual({});
    expect(selectUnsettledSignings(wallet.getState(), accountKey)).toEqual([]);

    // A user who leaves while the network is slow may be signing something else when the answer comes.
    const own = { flow: 'send', accountKey, what: { kind: 'message', text: 'hi' } } as const;
    wallet.servers.stellar.will('sendTransaction', async (honest: unknown) => {
      wallet.dispatch(sendFormActions.storeSigningRequest(own));
      return honest;
    });
    const change = { accountKey, tokenContract, isRemoval: false, fee: '100' };
    await wallet.dispatch(changeStellarTrustlineThunk(change)).unwrap();
    expect(wallet.getState().send.signings).toEqual({ own });
  } finally {
    await wallet.close();
  }
});
