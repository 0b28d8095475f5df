import {
  asCoinSymbol,
  type ConnectResponse,
  getKorvelConnect,
  getSerializedPath,
} from '@korvel/connect';
import { bytesToHex } from '@korvel/utils';
import { selectDevices, selectSelectedDevice } from '@velto-common/device';
import type { AppDispatch, RootState } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import {
  findAccountDevice,
  getAddressParameters,
  getDerivationType,
  getNetworkId,
  getProtocolMagic,
} from '@velto-common/wallet-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';

type Path = string | number[];

export type MessageSignature = {
  signature: string;
  address: string;
  /** Cardano: whoever checks the signature needs it. */
  pubKey?: string;
};

type Answer<Payload> = ConnectResponse<Payload>;
type Command<Payload> = (
  dispatch: AppDispatch,
  getState: () => RootState,
) => Promise<Answer<Payload>>;

const refuse = (code: string, message: string): Answer<never> => ({
  success: false,
  error: { code, message },
});

/** The wallet of the account: another passphrase on the same device has other keys. */
function getStateParams(state: RootState, account: Account) {
  const device = findAccountDevice(account, selectDevices(state)) ?? selectSelectedDevice(state);
  return device?.connected && device.available
    ? { device, coin: asCoinSymbol(account.symbol) }
    : undefined;
}

/** What waits for the device and loses it answers like any other call. */
async function runOnDevice<Payload>(
  call: () => Promise<Answer<Payload>>,
): Promise<Answer<Payload>> {
  const access = await requestPrioritizedDeviceAccess(call);
  if (access.success) return access.payload;
  const { error } = access;
  return refuse('Method_Interrupted', error instanceof Error ? error.message : String(error));
}

type CardanoAnswer = {
  coseSignature: string;
  coseKey: string;
  pubKey: string;
  headers: { protected: { address: string } };
};

const toHex = (text: string) => bytesToHex(new TextEncoder().encode(text));

type SignCall = (params: object) => Promise<Answer<MessageSignature>>;
type CardanoSignCall = (params: object) => Promise<Answer<CardanoAnswer>>;

export function getCardanoParams(account: Account, path: Path, message: string, isHex: boolean) {
  const { symbol, accountType } = account;
  return {
    payload: isHex ? message : toHex(message),
    // A message on the staking path proves who owns the rewards.
    addressParameters: getAddressParameters(
      account,
      typeof path === 'string' ? path : getSerializedPath(path),
    ),
    protocolMagic: getProtocolMagic(symbol),
    networkId: getNetworkId(),
    derivationType: getDerivationType(accountType),
  };
}

export const signThunk =
  (
    account: Account,
    path: Path,
    message: string,
    hex: boolean,
    isElectrum: boolean,
    isCose: boolean,
  ): Command<MessageSignature> =>
  async (_dispatch, getState) => {
    const stateParams = getStateParams(getState(), account);
    if (!stateParams) return refuse('Device_NotFound', 'Device not found');
    const connect = getKorvelConnect() as unknown as {
      signMessage: SignCall;
      ethereumSignMessage: SignCall;
      cardanoSignMessage?: CardanoSignCall;
    };
    const params = { ...stateParams, path, message, hex, no_script_type: isElectrum };
    const { cardanoSignMessage } = connect;
    return runOnDevice(async () => {
      if (account.networkType === 'bitcoin') return connect.signMessage(params);
      if (account.networkType === 'ethereum') return connect.ethereumSignMessage(params);
      if (account.networkType !== 'cardano' || !cardanoSignMessage)
        return refuse('Method_Unsupported', 'Signing not supported');
      const answer = await cardanoSignMessage({
        ...params,
        ...getCardanoParams(account, path, message, hex),
      });
      if (!answer.success) return answer;
      const { coseSignature, coseKey, pubKey, headers } = answer.payload;
      return {
        ...answer,
        payload: {
          signature: coseSignature,
          pubKey: isCose ? coseKey : pubKey,
          address: headers.protected.address,
        },
      };
    });
  };

/** Only these say that the device has looked at the signature, and found it wrong. */
const JUDGEMENTS = ['Failure_ProcessError', 'Failure_DataError', 'Failure_InvalidSignature'];

/** Any other failure tells nothing of the signature, and is passed on. */
export const verifyThunk =
  (
    account: Account,
    address: string,
    message: string,
    signature: string,
  ): Command<'verified' | 'failed'> =>
  async (_dispatch, getState) => {
    const stateParams = getStateParams(getState(), account);
    if (!stateParams) return refuse('Device_NotFound', 'Device not found');
    const params = { ...stateParams, address, message, signature, hex: false };
    const answer = await runOnDevice<unknown>(() => {
      const connect = getKorvelConnect();
      return account.networkType === 'ethereum'
        ? connect.ethereumVerifyMessage(params)
        : connect.verifyMessage(params);
    });
    if (answer.success) return { ...answer, payload: 'verified' };
    return JUDGEMENTS.includes(answer.error.code)
      ? ({ success: true, payload: 'failed' } as Answer<'failed'>)
      : answer;
  };
