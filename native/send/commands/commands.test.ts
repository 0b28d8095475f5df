// @vitest-environment jsdom
import { AmountUnit } from '@korvel/messages';
import { featureFeedbackReducer } from '@velto-common/feedback';
import { composeSendFormTransactionFeeLevelsThunk, sendFormActions } from '@velto-common/send';
import { createFeeInfo, startWallet } from '@velto-common/send/testing';
import { tradingReducer } from '@velto-common/trading';
import { veltoSyncActions, veltoSyncReducer } from '@velto-common/velto-sync';
import { getNetwork } from '@velto-common/wallet-config';
import { setBitcoinAmountUnits } from '@velto-common/wallet-settings';
import type { PrecomposedTransaction } from '@velto-common/wallet-types';
import { createForm } from '@velto-common/wallet-utils/testing';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { sendFormMiddleware } from '..';
import { sendTransactionThunk, signTransactionNativeThunk } from '../signing';

const MINE = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const FRIEND = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';

const report = vi.fn();
const updateOutputLabel = vi.fn();
let wallet: Awaited<ReturnType<typeof startWallet>>;
beforeAll(async () => {
  wallet = await startWallet(['btc'], {
    services: { analytics: { report }, veltoSync: { labeling: { updateOutputLabel } } } as never,
    middlewares: () => [sendFormMiddleware],
    reducers: {
      veltoSync: veltoSyncReducer,
      featureFeedback: featureFeedbackReducer,
      trading: tradingReducer,
    },
  });
  wallet.chains.chain('btc').fund(MINE, 4_200_000);
  wallet.chains.chain('btc').mine();
  await wallet.findAccounts();
  wallet.dispatch(veltoSyncActions.updateVeltoSyncEnabled({ isEnabled: true }));
});
afterAll(() => wallet.close());

it('says that a payment is out, though its label and its report fail', async () => {
  const account = wallet.account('btc');
  const formState = createForm([{ address: FRIEND, amount: '0.01', label: 'Rent' }]);
  const composeContext = { account, network: getNetwork('btc'), feeInfo: createFeeInfo() };
  const { normal } = await wallet
    .dispatch(composeSendFormTransactionFeeLevelsThunk({ formState, composeContext }))
    .unwrap();
  wallet.dispatch(sendFormActions.storeDraft({ accountKey: account.key, formState }));
  const feeLevel = normal as PrecomposedTransaction;
  const signed = await wallet
    .dispatch(signTransactionNativeThunk({ accountKey: account.key, feeLevel }))
    .unwrap();

  updateOutputLabel.mockRejectedValue(new Error('offline'));
  report.mockImplementation(() => {
    throw new Error('broken');
  });
  const sent = await wallet
    .dispatch(sendTransactionThunk({ selectedAccount: account, wasAppLeftDuringReview: false }))
    .unwrap();
  expect(sent.payload.txid).toBe(signed?.txid);
  const n = signed?.vout.findIndex(({ addresses }) => addresses?.includes(FRIEND));
  expect(updateOutputLabel.mock.calls).toMatchObject([[{ label: 'Rent', txTargetId: String(n) }]]);
  expect(wallet.getState().featureFeedback).toEqual({ 'velto-sync': 'used' });
});

it('forgets drafts whose amounts would be read in another unit', () => {
  const { key: accountKey } = wallet.account('btc');
  const eth = accountKey.replace('-btc-', '-eth-');
  const formState = createForm([{ amount: '1' }]);
  for (const key of [accountKey, eth])
    wallet.dispatch(sendFormActions.storeDraft({ accountKey: key, formState }));
  wallet.dispatch(setBitcoinAmountUnits(AmountUnit.SATOSHI));
  expect(Object.keys(wallet.getState().send.drafts)).toEqual([eth]);
});
