import { buildPayment, buildTrustlineChange, getPassphrase } from '@korvel/network-stellar';
import {
  Account,
  Address,
  Keypair,
  nativeToScVal,
  Operation,
  TransactionBuilder,
  xdr,
} from '@stellar/stellar-sdk/base';
import { createChains } from '@velto-simulators/chains';
import { expect, it } from 'vitest';
import { payloadOf, withDevice } from '../../testing';

const path = "m/44'/148'/0'";
/** Of eleven times "abandon" and "about", as SEP-5 derives it. */
const ADDRESS = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const ISSUER = 'GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN';

it('signs payments that the network takes, and shows what they do', () =>
  withDevice({}, async ({ connect, device }) => {
    const chain = createChains().stellar('xlm');
    chain.fund(ADDRESS, 50_0000000);
    const destination = Keypair.random().publicKey();
    const next = () => ({
      source: ADDRESS,
      sequence: String(chain.ledger.accounts.get(ADDRESS)?.sequence),
      isTestnet: false,
    });
    const sign = async (xdrBase64: string) => {
      const signed = payloadOf(await connect.stellarSignTransaction({ path, xdrBase64 }));
      const envelope = Buffer.from(signed.serializedTx, 'hex').toString('base64');
      return chain.ledger.accept(envelope);
    };
    const payment = { destination, amount: '12.5', isNewAccount: true, memo: 'For the house' };
    await sign(buildPayment({ ...next(), ...payment }));
    expect(chain.ledger.accounts.get(destination)?.balance).toBe(12_5000000n);
    expect(device.shown.map(({ title, lines }) => [title, lines?.[0]?.text])).toEqual(
      expect.arrayContaining([
        ['Open an account', destination],
        ['Memo', 'For the house'],
      ]),
    );
    await sign(buildTrustlineChange({ ...next(), contract: `USDC-${ISSUER}` }));
    expect(device.shown).toContainEqual(
      expect.objectContaining({ title: 'Hold a token', lines: [{ text: `USDC of ${ISSUER}` }] }),
    );
  }));

it('shows what a contract may do besides what it is called for', () =>
  withDevice({}, async ({ connect, device }) => {
    const contract = 'CAS3J7GYLGXMF6TDJBBYYSE3HQ6BBSMLNUQ34T6TZMYMW2EVH34XOWMA';
    const call = (functionName: string) =>
      new xdr.InvokeContractArgs({
        contractAddress: new Address(contract).toScAddress(),
        functionName,
        args: [nativeToScVal(5n, { type: 'i128' })],
      });
    const invocation = (functionName: string, inner: xdr.SorobanAuthorizedInvocation[] = []) =>
      new xdr.SorobanAuthorizedInvocation({
        function: xdr.SorobanAuthorizedFunction.sorobanAuthorizedFunctionTypeContractFn(
          call(functionName),
        ),
        subInvocations: inner,
      });
    const sign = (credentials: xdr.SorobanCredentials) => {
      const rootInvocation = invocation('swap', [invocation('transfer')]);
      const auth = [new xdr.SorobanAuthorizationEntry({ credentials, rootInvocation })];
      const func = xdr.HostFunction.hostFunctionTypeInvokeContract(call('swap'));
      const transaction = new TransactionBuilder(new Account(ADDRESS, '1'), {
        fee: '100',
        networkPassphrase: getPassphrase(false),
      })
        .addOperation(Operation.invokeHostFunction({ func, auth }))
        .setTimeout(0)
        .build();
      return connect.stellarSignTransaction({ path, xdrBase64: transaction.toXdr() });
    };
    payloadOf(await sign(xdr.SorobanCredentials.sorobanCredentialsSourceAccount()));
    expect(device.shown.slice(-3, -1).map(({ title, lines }) => [title, lines?.[1]?.text])).toEqual(
      [
        ['Call a contract', 'swap'],
        ['Allow another call', 'transfer'],
      ],
    );
    const old = new xdr.SorobanAddressCredentials({
      address: new Address(ADDRESS).toScAddress(),
      nonce: 1n,
      signatureExpirationLedger: 1,
      signature: xdr.ScVal.scvVoid(),
    });
    expect(await sign(xdr.SorobanCredentials.sorobanCredentialsAddress(old))).toMatchObject({
      error: { message: 'Unsupported SorobanCredentials type: sorobanCredentialsAddress' },
    });
  }));

it('refuses what is none, and what the device did not sign', () =>
  withDevice({}, async ({ connect, transport }) => {
    const invalid = { error: { code: 'Method_InvalidParameter' } };
    expect(await connect.stellarSignTransaction({ path })).toMatchObject(invalid);
    expect(await connect.stellarSignTransaction({ path, xdrBase64: 'AAAA' })).toMatchObject(
      invalid,
    );
    const xdrBase64 = buildPayment({
      source: ADDRESS,
      sequence: '7',
      destination: ISSUER,
      amount: '1',
      isTestnet: true,
    });
    const { serializedTx } = payloadOf(
      await connect.stellarSignTransaction({ path, xdrBase64, testnet: true }),
    );
    const envelope = Buffer.from(serializedTx, 'hex').toString('base64');
    const { signatures } = TransactionBuilder.fromXdr(envelope, getPassphrase(true));
    expect(signatures).toHaveLength(1);
    transport.willChange('StellarSignedTx', (message) => ({
      ...message,
      signature: '00'.repeat(64),
    }));
    expect(await connect.stellarSignTransaction({ path, xdrBase64, testnet: true })).toMatchObject({
      error: { code: 'Runtime' },
    });
  }));
