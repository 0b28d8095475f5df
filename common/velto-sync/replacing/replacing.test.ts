import { ok } from '@korvel/utils';
import { selectConvertedNetworkFeeInfo, updateFeeInfoThunk } from '@velto-common/fees';
import type { Services } from '@velto-common/redux-utils';
import {
  composeSendFormTransactionFeeLevelsThunk,
  enhancePrecomposedTransactionThunk,
  pushSendFormTransactionThunk,
  signTransactionThunk,
} from '@velto-common/send';
import { startWallet } from '@velto-common/send/testing';
import { selectAccountTransactions } from '@velto-common/transactions';
import { getNetwork } from '@velto-common/wallet-config';
import type { FinalTransaction, FormState } from '@velto-common/wallet-types';
import { createForm } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import {
  createMigrateVeltoSyncLabelsForRbfTransactionCompositionRoot,
  veltoSyncActions,
  veltoSyncDataActions,
  veltoSyncDataReducer,
  veltoSyncReducer,
} from '..';
import { selectVeltoSyncOutputLabels } from '../labels/selectors';
import type { OutputLabelData } from '../service';
import { matchOutputs } from './matching';

const MINE = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const FRIEND = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';

it('finds outputs by whom they pay, in another order and with another change', () => {
  const output = (n: number, address: string, value: string) => ({
    n,
    addresses: [address],
    value,
  });
  const before = [output(0, 'A', '5'), output(1, 'change', '90'), output(2, 'A', '7')];
  const after = [output(0, 'change', '80'), output(1, 'A', '7'), output(2, 'A', '5')];
  expect([...matchOutputs(before, after)]).toEqual([
    ['0', '2'],
    ['2', '1'],
    ['1', '0'],
  ]);
  expect([...matchOutputs(before, [output(0, 'B', '5')])]).toEqual([]);
});

it('moves the label of a payment whose fee is raised, and lets that of a payment after it go', async () => {
  const services: Partial<Services> = {};
  const wallet = await startWallet(['btc'], {
    reducers: { veltoSync: veltoSyncReducer, veltoSyncData: veltoSyncDataReducer },
    services: {
      migrateVeltoSyncLabelsForRbfTransaction: (replacement) =>
        services.migrateVeltoSyncLabelsForRbfTransaction!(replacement),
    },
  });
  const { dispatch, getState } = wallet;
  // As a storage that tells of what was written.
  const updateOutputLabel = async ({ deviceStaticSessionId, ...row }: OutputLabelData) => {
    const [walletDescriptor = ''] = deviceStaticSessionId.split('@');
    const outputs = [{ id: `${row.txId}-${row.txTargetId}`, ...row }];
    dispatch(veltoSyncDataActions.upsertManyOutputs({ walletDescriptor, outputs }));
    return ok(undefined);
  };
  services.migrateVeltoSyncLabelsForRbfTransaction =
    createMigrateVeltoSyncLabelsForRbfTransactionCompositionRoot({ getState, updateOutputLabel });

  const coins = wallet.chains.chain('btc');
  coins.fund(MINE, 4_200_000);
  coins.mine();
  await wallet.findAccounts();
  await dispatch(updateFeeInfoThunk({ networkSymbol: 'btc' })).unwrap();
  dispatch(veltoSyncActions.updateVeltoSyncEnabled({ isEnabled: true }));

  async function pay(formState: FormState): Promise<string> {
    const selectedAccount = wallet.account('btc');
    const feeInfo = selectConvertedNetworkFeeInfo(getState(), 'btc')!;
    const composeContext = { account: selectedAccount, network: getNetwork('btc'), feeInfo };
    const levels = await dispatch(
      composeSendFormTransactionFeeLevelsThunk({ formState, composeContext }),
    ).unwrap();
    const precomposedTransaction = await dispatch(
      enhancePrecomposedTransactionThunk({
        transactionFormValues: formState,
        precomposedTransaction: levels.normal as FinalTransaction,
        selectedAccount,
      }),
    ).unwrap();
    await dispatch(
      signTransactionThunk({ formState, precomposedTransaction, selectedAccount }),
    ).unwrap();
    const push = pushSendFormTransactionThunk({ selectedAccount, isMevProtectionEnabled: false });
    return (await dispatch(push).unwrap()).payload.txid;
  }
  const history = () => selectAccountTransactions(getState(), wallet.account('btc').key);
  const findPayment = (txid: string) => history().find((one) => one.txid === txid)!;
  const findFriend = (txid: string) =>
    String(findPayment(txid).details.vout.find(({ addresses }) => addresses?.includes(FRIEND))?.n);
  const write = (txId: string, label: string) => {
    const { deviceState, descriptor } = wallet.account('btc');
    return updateOutputLabel({
      deviceStaticSessionId: deviceState,
      accountDescriptor: descriptor,
      networkSymbol: 'btc',
      txId,
      txTargetId: findFriend(txId),
      label,
    });
  };

  const form = createForm([{ address: FRIEND, amount: '0.01' }]);
  const first = await pay(form);
  await write(first, 'Rent');
  const child = await pay(createForm([{ address: FRIEND, amount: '0.002' }]));
  await write(child, 'Tip');

  const raised = await pay({ ...form, rbfParams: findPayment(first).rbfParams });
  const { deviceState } = wallet.account('btc');
  const labels = () =>
    selectVeltoSyncOutputLabels(getState(), deviceState).flatMap(({ id, label }) =>
      label === null ? [] : [[id, label]],
    );
  const moved = [`${raised}-${findFriend(raised)}`, 'Rent'];
  await wallet.until(() => labels().length === 1);
  expect(labels()).toEqual([moved]);
  await wallet.close();
});
