// @vitest-environment jsdom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import {
  buildVaultCall,
  type VaultReview,
  yieldActions,
  yieldSessionsReducer,
} from '@velto-common/earn';
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import { ServicesProvider } from '@velto-common/redux-utils';
import { createTestStore } from '@velto-common/redux-utils/testing';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { createAccount, createTransaction } from '@velto-common/wallet-utils/testing';
import { navigationContainerRef, YieldStackRoutes } from '@velto-native/navigation';
import { Provider } from 'react-redux';
import { afterEach, expect, it, vi } from 'vitest';
import { useVaultSession } from './useVaultSession';

afterEach(cleanup);

const accountKey = 'a';
const flowKey = 'deposit/a/v';

const OWN = '0xBEEF01735c132Ada46AA9aA4c54623cAA92A64CB';
const OTHER = '0xbEef047a543E45807105E51A8BBEFCc5950fcfBa';
const USDC = '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48';
const vault = {
  token: { address: USDC, decimals: 6 },
  outputToken: { address: OWN, decimals: 6 },
  rewardRate: { components: [] as unknown[] },
} as YieldOpportunity;

const amounts: (string | undefined)[] = [];
function Form() {
  amounts.push(useVaultSession({ flowKey, flowType: 'deposit', accountKey })?.amount);
  return null;
}

/** Opens the form over what has been sent from it, with this history of the account. */
async function open(isSettled: boolean, history: readonly AccountTransaction[] = []) {
  const store = createTestStore({
    reducers: {
      wallet: {
        yieldSessions: yieldSessionsReducer,
        accounts: (accounts = []) => accounts,
        transactions: (state = { transactions: { [accountKey]: history } }) => state,
      },
      send: (state = { unsettled: [], signings: {} }) => state,
    },
  });
  const review = { step: 'deposit', amount: '5', typed: '5', isLast: true } as VaultReview;
  store.dispatch(yieldActions.enterSession({ flowKey, flowType: 'deposit', accountKey, vault }));
  store.dispatch(yieldActions.storeActionReviewData({ flowKey, review }));
  store.dispatch(yieldActions.setPendingTx({ flowKey, txid: 'x', fee: '1', nonce: 3 }));
  if (isSettled) store.dispatch(yieldActions.settlePendingTx({ flowKey, txid: 'x' }));

  const Stack = createNativeStackNavigator();
  render(
    <Provider store={store.store}>
      <ServicesProvider services={{ analytics: { report: vi.fn() } } as never}>
        <NavigationContainer ref={navigationContainerRef}>
          <Stack.Navigator>
            <Stack.Screen name={YieldStackRoutes.YieldDeposit} component={Form} />
            <Stack.Screen name={YieldStackRoutes.YieldComplete}>{() => null}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </ServicesProvider>
    </Provider>,
  );
  await act(async () => {});
  const screen = navigationContainerRef.getCurrentRoute()?.name;
  return { screen, failure: store.getState().wallet.yieldSessions[flowKey]?.failure };
}

it('begins anew after a deposit that was done while the user was elsewhere', async () => {
  expect((await open(true)).screen).toBe(YieldStackRoutes.YieldDeposit);
  expect(amounts).not.toContain('5');
});

it.each([
  ['the same vault', OWN, YieldStackRoutes.YieldComplete, undefined],
  ['another vault', OTHER, YieldStackRoutes.YieldDeposit, 'replaced'],
])('knows a deposit that one into %s has replaced', async (_, contract, screen, failure) => {
  const wish = { step: 'deposit' as const, amount: '5', owner: OWN, networkSymbol: 'eth' as const };
  const toToken = (contractAddress: string) => ({ contractAddress, symbol: '', decimals: 6 });
  const tokens = { token: toToken(USDC), receiptToken: toToken(contract) };
  const { to, data } = buildVaultCall({ ...wish, vault: tokens });
  const mined = createTransaction(createAccount('eth'), {
    ...{ txid: 'y', type: 'sent', blockHeight: 7, ethereumSpecific: { nonce: 3, data } },
    details: { vin: [{ isAccountOwned: true }], vout: [{ addresses: [to] }] },
  } as Partial<AccountTransaction>);
  expect(await open(false, [mined])).toEqual({ screen, failure });
});
