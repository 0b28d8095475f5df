import { asCoinSymbol, type ConnectResponse, getKorvelConnect } from '@korvel/connect';
import { loadStellarLibrary } from '@korvel/network-stellar/loader';
import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { selectAccountByKey } from '@velto-common/accounts';
import { createThunk } from '@velto-common/redux-utils';
import { selectAccountDevice } from '@velto-common/send';
import { isTestnet } from '@velto-common/wallet-config';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { getStellarTrustlineMemo } from '@velto-common/wallet-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';

type Change = {
  accountKey: AccountKey;
  /** The asset's key, such as "USDC-GA5Z…". */
  tokenContract: string;
  isRemoval: boolean;
  /** Stroops. */
  fee: string;
};

export type ChangeFailure = { code: string; message: string };
const refuse = (message: string): ChangeFailure => ({ code: 'Failure_UnknownCode', message });

const unwrap = <Payload>(answer: ConnectResponse<Payload>): Payload => {
  if (answer.success) return answer.payload;
  throw answer.error;
};

/** As the network has it now: a payment from elsewhere may have used the one that we know. */
async function readSequence({ symbol, descriptor }: Account): Promise<string> {
  const info = unwrap(
    await getKorvelConnect().getAccountInfo({
      coin: asCoinSymbol(symbol),
      descriptor,
      details: 'basic',
      suppressBackupWarning: true,
    }),
  );
  const { stellarSequence } = (info as { misc?: { stellarSequence?: string } }).misc ?? {};
  if (!stellarSequence) throw refuse('The account has no coins yet.');
  return stellarSequence;
}

/** Has the device sign that the account holds a token from now on, or no more, and sends that. */
export const changeStellarTrustlineThunk = createThunk<
  string,
  Change,
  { rejectValue: ChangeFailure }
>(
  'stellarToken/changeTrustline',
  async (
    { accountKey, tokenContract, isRemoval, fee },
    { dispatch, getState, rejectWithValue },
  ) => {
    const account = selectAccountByKey(getState(), accountKey);
    const device = account && selectAccountDevice(getState(), account);
    if (!account || !device) return rejectWithValue(refuse('There is no device to sign with.'));
    const { symbol, path, descriptor: source } = account;
    const connect = getKorvelConnect();
    try {
      const { buildTrustlineChange } = await loadStellarLibrary();
      const xdrBase64 = buildTrustlineChange({
        source,
        sequence: await readSequence(account),
        fee,
        memo: isRemoval ? undefined : await getStellarTrustlineMemo(tokenContract),
        contract: tokenContract,
        isRemoval,
        isTestnet: isTestnet(symbol),
      });
      const access = await requestPrioritizedDeviceAccess(() =>
        connect.stellarSignTransaction({ device, path, xdrBase64, testnet: isTestnet(symbol) }),
      );
      if (!access.success) return rejectWithValue(refuse('The device was not reached.'));
      const { serializedTx } = unwrap(access.payload);
      const coin = asCoinSymbol(symbol);
      const { txid } = unwrap(await connect.pushTransaction({ coin, tx: serializedTx }));
      // The network tells of new blocks alone, and not often.
      dispatch(fetchAndUpdateAccountThunk({ accountKey }));
      return txid;
    } catch (error) {
      const { code = 'Failure_UnknownCode', message } = error as Partial<ChangeFailure>;
      return rejectWithValue({ code, message: message ?? String(error) });
    }
  },
);
