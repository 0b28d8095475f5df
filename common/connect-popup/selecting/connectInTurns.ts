import { type ConnectApi, getKorvelConnect } from '@korvel/connect';
import type { Services } from '@velto-common/redux-utils';

type Call = (params?: { device?: unknown }) => Promise<unknown>;

/** The device library for helpers that know of no turns: each of their device calls waits for its own. */
export const connectInTurns = (requestDeviceAccess: Services['requestDeviceAccess']): ConnectApi =>
  new Proxy(getKorvelConnect(), {
    get(connect, name) {
      const call = Reflect.get(connect, name) as Call;
      if (typeof call !== 'function') return call;
      return async (params?: { device?: unknown }) => {
        if (!params?.device) return call(params);
        const access = await requestDeviceAccess(() => call(params));
        if (access.success) return access.payload;
        const message = 'The device was disconnected';
        return { success: false, error: { code: 'Device_Disconnected', message } };
      };
    },
  });
