import { type ConnectApi, factoryPrivileged } from './core/apiObject';
import { CoreInModuleNative } from './core/coreInModule';

/** The one device-connect object of this process. */
export const KorvelConnect: ConnectApi = factoryPrivileged(new CoreInModuleNative());

export const getKorvelConnect = (): ConnectApi => KorvelConnect;
