import { selectDeviceByStaticSessionId } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import type { Account, KorvelDevice } from '@velto-common/wallet-types';

/** The wallet that can sign for the account, whichever one the user looks at meanwhile. */
export const selectAccountDevice = (
  state: RootState,
  { deviceState }: Pick<Account, 'deviceState'>,
): KorvelDevice | undefined => selectDeviceByStaticSessionId(state, deviceState);
