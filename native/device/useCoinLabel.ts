import { selectHasBitcoinOnlyFirmware } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';

export const useCoinLabel = (): 'bitcoin' | 'crypto' =>
  useSelector(selectHasBitcoinOnlyFirmware) ? 'bitcoin' : 'crypto';
