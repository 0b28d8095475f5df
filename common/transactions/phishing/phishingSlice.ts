import { createAction } from '@reduxjs/toolkit';
import { createReducerWithExtraDeps, type RootState } from '@velto-common/redux-utils';

export const PHISHING_MODULE_PREFIX = '@common/wallet-core/phishing';

/** Payments worth less are dust: they are sent to be seen, not to pay. */
export const DUST_PHISHING_THRESHOLD = '0.005';
export const DUST_PHISHING_THRESHOLD_CURRENCY = 'usd';

export type DustPhishing = { isEnabled: boolean; dustThreshold: string };
export type PhishingState = { dustPhishing: DustPhishing };

declare module '@velto-common/redux-utils' {
  interface WalletState {
    phishing: PhishingState;
  }
}

export const phishingInitialState: PhishingState = {
  dustPhishing: { isEnabled: true, dustThreshold: DUST_PHISHING_THRESHOLD },
};

export const phishingActions = {
  setDustPhishing: createAction<DustPhishing>(`${PHISHING_MODULE_PREFIX}/setDustPhishing`),
};

export const preparePhishingReducer = createReducerWithExtraDeps(
  phishingInitialState,
  (builder, { actionTypes, reducers }) => {
    builder
      .addCase(phishingActions.setDustPhishing, (state, { payload }) => {
        state.dustPhishing = payload;
      })
      .addCase(actionTypes.storageLoad, reducers.storageLoadPhishingMetadata);
  },
);

export const selectPhishing = ({ wallet }: RootState): PhishingState => wallet.phishing;
export const selectDustPhishingThreshold = (state: RootState): string =>
  selectPhishing(state).dustPhishing.dustThreshold;
export const selectDustPhishingIsEnabled = (state: RootState): boolean =>
  selectPhishing(state).dustPhishing.isEnabled;
export const selectActiveDustPhishingThreshold = (state: RootState): string | undefined =>
  selectDustPhishingIsEnabled(state) ? selectDustPhishingThreshold(state) : undefined;
