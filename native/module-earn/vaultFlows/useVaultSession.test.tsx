// @vitest-environment jsdom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { type VaultReview, yieldActions, yieldSessionsReducer } from '@velto-common/earn';
import { ServicesProvider } from '@velto-common/redux-utils';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { navigationContainerRef, YieldStackRoutes } from '@velto-native/navigation';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { useVaultSession } from './useVaultSession';

const accountKey = 'a';
const flowKey = 'deposit/a/v';

const amounts: (string | undefined)[] = [];
function Form() {
  amounts.push(useVaultSession({ flowKey, flowType: 'deposit', accountKey })?.amount);
  return null;
}

it('begins anew after a deposit that was done while the user was elsewhere', async () => {
  const store = createTestStore({
    reducers: {
      wallet: {
        yieldSessions: yieldSessionsReducer,
        accounts: (accounts = []) => accounts,
        transactions: (state = { transactions: {} }) => state,
      },
      send: (state = { unsettled: [], signings: {} }) => state,
    },
  });
  const review = { step: 'deposit', amount: '5', typed: '5', isLast: true } as VaultReview;
  store.dispatch(yieldActions.enterSession({ flowKey, flowType: 'deposit', accountKey }));
  store.dispatch(yieldActions.storeActionReviewData({ flowKey, review }));
  store.dispatch(yieldActions.setPendingTx({ flowKey, txid: 'x', fee: '1' }));
  store.dispatch(yieldActions.settlePendingTx({ flowKey, txid: 'x' }));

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
  expect(navigationContainerRef.getCurrentRoute()?.name).toBe(YieldStackRoutes.YieldDeposit);
  expect(amounts).not.toContain('5');
});
