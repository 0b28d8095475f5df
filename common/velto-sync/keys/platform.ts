import type { getKorvelConnect } from '@korvel/connect';
import type { Result } from '@korvel/utils';
import type { Services } from '@velto-common/redux-utils';

type Connect = ReturnType<typeof getKorvelConnect>;
type Answer<T> = Result<T, { message: string }>;

/** The phone's own cipher for single secrets. */
export type PlatformEncryption = {
  encrypt: (input: { value: string }) => Promise<Result<string, unknown>>;
  decrypt: (input: { value: string }) => Promise<Result<string, unknown>>;
};

export type CallDevice = <T>(call: (connect: Connect) => Promise<Answer<T>>) => Promise<Answer<T>>;

/** A device that is busy refuses calls: ours wait until a search for accounts or a payment is through. */
export const createCallDevice =
  ({
    getKorvelConnect,
    requestDeviceAccess,
  }: {
    getKorvelConnect: () => Connect;
    requestDeviceAccess: Services['requestDeviceAccess'];
  }): CallDevice =>
  async (call) => {
    const access = await requestDeviceAccess(() => call(getKorvelConnect()));
    if (access.success) return access.payload;
    const { error } = access;
    return {
      success: false,
      error: { message: error instanceof Error ? error.message : String(error) },
    };
  };
