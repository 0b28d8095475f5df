import {
  Account,
  Address,
  Asset,
  Memo,
  Networks,
  nativeToScVal,
  Operation,
  SorobanDataBuilder,
  TransactionBuilder,
  xdr,
} from '@stellar/stellar-sdk/base';
import { describe, expect, it } from 'vitest';
import { toDeviceAuthorizationEntry } from './authorization';
import { toDeviceScVal } from './scVal';
import { transformTransaction } from './transaction';

const ACCOUNT = 'GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN';
const OTHER = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const CONTRACT = 'CAS3J7GYLGXMF6TDJBBYYSE3HQ6BBSMLNUQ34T6TZMYMW2EVH34XOWMA';
const { ScVal } = xdr;
const address = new Address(ACCOUNT).toScAddress();
const HASH = 'ab'.repeat(32);
const ALL = String(2n ** 64n - 1n);

describe('a contract value', () => {
  it.each([
    [ScVal.scvBool(true), { type: 0, b: true }],
    [ScVal.scvVoid(), { type: 1 }],
    [nativeToScVal(7, { type: 'u32' }), { type: 3, u32: 7 }],
    [nativeToScVal(-7, { type: 'i32' }), { type: 4, i32: -7 }],
    [nativeToScVal(2n ** 64n - 1n, { type: 'u64' }), { type: 5, u64: ALL }],
    [nativeToScVal(-5n, { type: 'i64' }), { type: 6, i64: '-5' }],
    [ScVal.scvTimepoint(8n), { type: 7, timepoint: '8' }],
    [ScVal.scvDuration(9n), { type: 8, duration: '9' }],
    [nativeToScVal(2n ** 64n + 3n, { type: 'u128' }), { type: 9, u128: { hi: '1', lo: '3' } }],
    [nativeToScVal(-1n, { type: 'i128' }), { type: 10, i128: { hi: '-1', lo: ALL } }],
    [
      nativeToScVal(2n ** 192n + 2n ** 129n + 2n ** 64n * 3n + 4n, { type: 'u256' }),
      { type: 11, u256: { hi_hi: '1', hi_lo: '2', lo_hi: '3', lo_lo: '4' } },
    ],
    [
      nativeToScVal(-2n, { type: 'i256' }),
      { type: 12, i256: { hi_hi: '-1', hi_lo: ALL, lo_hi: ALL, lo_lo: String(2n ** 64n - 2n) } },
    ],
    [nativeToScVal(Uint8Array.of(1, 255)), { type: 13, bytes: '01ff' }],
    [nativeToScVal('hé'), { type: 14, string: '68c3a9' }],
    [nativeToScVal('swap', { type: 'symbol' }), { type: 15, symbol: 'swap' }],
    [ScVal.scvVec([ScVal.scvVoid()]), { type: 16, vec: [{ type: 1 }] }],
    [
      ScVal.scvMap([new xdr.ScMapEntry({ key: ScVal.scvU32(1), val: ScVal.scvBool(false) })]),
      { type: 17, map: [{ key: { type: 3, u32: 1 }, value: { type: 0, b: false } }] },
    ],
    [nativeToScVal(new Address(CONTRACT)), { type: 18, address: CONTRACT }],
  ])('%o', (value, expected) => {
    expect(toDeviceScVal(value)).toEqual(expected);
  });

  it.each([
    [ScVal.scvVec(null), 'SCV_VEC with a null vector is not supported'],
    [ScVal.scvMap(null), 'SCV_MAP with a null map is not supported'],
    [
      ScVal.scvVec([ScVal.scvLedgerKeyContractInstance()]),
      'Unsupported SCVal type: scvLedgerKeyContractInstance',
    ],
  ])('%o is refused', (value, message) => {
    expect(() => toDeviceScVal(value)).toThrow(message);
  });
});

const called = new xdr.InvokeContractArgs({
  contractAddress: new Address(CONTRACT).toScAddress(),
  functionName: 'swap',
  args: [ScVal.scvU32(1)],
});
const contractCall = {
  contract_address: CONTRACT,
  function_name: 'swap',
  args: [{ type: 3, u32: 1 }],
};
const call = xdr.SorobanAuthorizedFunction.sorobanAuthorizedFunctionTypeContractFn(called);
const fromAddress = xdr.ContractIdPreimage.contractIdPreimageFromAddress(
  new xdr.ContractIdPreimageFromAddress({ address, salt: HASH }),
);
const wasm = xdr.ContractExecutable.contractExecutableWasm(HASH);
const create = (contractIdPreimage = fromAddress, executable = wasm) =>
  xdr.SorobanAuthorizedFunction.sorobanAuthorizedFunctionTypeCreateContractV2HostFn(
    new xdr.CreateContractArgsV2({ contractIdPreimage, executable, constructorArgs: [] }),
  );
const createOld = xdr.SorobanAuthorizedFunction.sorobanAuthorizedFunctionTypeCreateContractHostFn(
  new xdr.CreateContractArgs({ contractIdPreimage: fromAddress, executable: wasm }),
);
const { SorobanCredentials } = xdr;
const signed = new xdr.SorobanAddressCredentials({
  address,
  nonce: -(2n ** 60n),
  signatureExpirationLedger: 12,
  signature: ScVal.scvVoid(),
});
const source = SorobanCredentials.sorobanCredentialsSourceAccount();
const authorize = (
  credentials: xdr.SorobanCredentials,
  root: xdr.SorobanAuthorizedFunction,
  inner: xdr.SorobanAuthorizedFunction[] = [],
) => {
  const invoke = (one: xdr.SorobanAuthorizedFunction, subInvocations = [] as never[]) =>
    new xdr.SorobanAuthorizedInvocation({ function: one, subInvocations });
  const rootInvocation = invoke(root, inner.map((one) => invoke(one)) as never[]);
  return new xdr.SorobanAuthorizationEntry({ credentials, rootInvocation });
};

describe('what a signer allows', () => {
  it('says who signs, which calls and which new contracts', () => {
    const delegate = (nestedDelegates: xdr.SorobanDelegateSignature[]) =>
      new xdr.SorobanDelegateSignature({ address, signature: ScVal.scvVoid(), nestedDelegates });
    const withDelegates = SorobanCredentials.sorobanCredentialsAddressWithDelegates(
      new xdr.SorobanAddressCredentialsWithDelegates({
        addressCredentials: signed,
        delegates: [delegate([delegate([])])],
      }),
    );
    const signature = { address: ACCOUNT, signature: { type: 1 } };
    const credentials = {
      ...signature,
      nonce: String(-(2n ** 60n)),
      signature_expiration_ledger: 12,
    };
    expect(toDeviceAuthorizationEntry(authorize(withDelegates, call, [create()]))).toEqual({
      credentials: {
        type: 3,
        address_with_delegates: {
          address_credentials: credentials,
          delegates: [{ ...signature, nested_delegates: [{ ...signature, nested_delegates: [] }] }],
        },
      },
      root_invocation: {
        function: { type: 0, contract_fn: contractCall },
        sub_invocations: [
          {
            function: {
              type: 2,
              create_contract_v2_host_fn: {
                contract_id_preimage: {
                  type: 0,
                  from_address: { address: ACCOUNT, salt: HASH },
                },
                executable: { type: 0, wasm_hash: HASH },
                constructor_args: [],
              },
            },
            sub_invocations: [],
          },
        ],
      },
    });
    const alone = SorobanCredentials.sorobanCredentialsAddressV2(signed);
    expect(toDeviceAuthorizationEntry(authorize(alone, call)).credentials).toEqual({
      type: 2,
      address_v2: credentials,
    });
  });

  const ofAsset = xdr.ContractIdPreimage.contractIdPreimageFromAsset(Asset.native().toXdrObject());
  const asset = xdr.ContractExecutable.contractExecutableStellarAsset();
  it.each([
    [
      authorize(SorobanCredentials.sorobanCredentialsAddress(signed), call),
      'SorobanCredentials type: sorobanCredentialsAddress',
    ],
    [
      authorize(source, call, [createOld]),
      'SorobanAuthorizedFunction type: sorobanAuthorizedFunctionTypeCreateContractHostFn',
    ],
    [
      authorize(source, create(ofAsset as never)),
      'ContractIDPreimage type: contractIdPreimageFromAsset',
    ],
    [
      authorize(source, create(fromAddress, asset as never)),
      'ContractExecutable type: contractExecutableStellarAsset',
    ],
  ])('is refused where a device could not show it (%#)', (entry, message) => {
    expect(() => toDeviceAuthorizationEntry(entry)).toThrow(`Unsupported ${message}`);
  });
});

describe('a transaction', () => {
  const start = (options = {}) =>
    new TransactionBuilder(new Account(ACCOUNT, '9007199254740993'), {
      fee: '100',
      networkPassphrase: Networks.PUBLIC,
      timebounds: { minTime: 0, maxTime: 1_900_000_000 },
      ...options,
    });
  const usdc = new Asset('USDC', ACCOUNT);
  const long = new Asset('LONGCODE', ACCOUNT);

  it('comes in parts, its amounts in stroops', () => {
    const parts = transformTransaction(
      start()
        .addOperation(Operation.createAccount({ destination: OTHER, startingBalance: '1.5' }))
        .addOperation(
          Operation.payment({
            destination: OTHER,
            asset: usdc,
            amount: '922337203685.4775807',
            source: OTHER,
          }),
        )
        .addOperation(Operation.payment({ destination: OTHER, asset: Asset.native(), amount: '1' }))
        .addOperation(Operation.changeTrust({ asset: long, limit: '0' }))
        .addMemo(Memo.text('hé'))
        .build(),
    );
    expect(parts).toEqual({
      network_passphrase: Networks.PUBLIC,
      source_account: ACCOUNT,
      fee: 400,
      sequence_number: '9007199254740994',
      timebounds_start: '0',
      timebounds_end: '1900000000',
      memo_type: 1,
      memo_text: 'hé',
      operations: [
        { type: 0, new_account: OTHER, starting_balance: '15000000' },
        {
          type: 1,
          source_account: OTHER,
          destination_account: OTHER,
          asset: { type: 1, code: 'USDC', issuer: ACCOUNT },
          amount: '9223372036854775807',
        },
        {
          type: 1,
          destination_account: OTHER,
          asset: { type: 0, code: 'XLM' },
          amount: '10000000',
        },
        { type: 6, asset: { type: 2, code: 'LONGCODE', issuer: ACCOUNT }, limit: '0' },
      ],
    });
  });

  it.each([
    [Memo.none(), { memo_type: 0 }],
    [Memo.id(ALL), { memo_type: 2, memo_id: ALL }],
    [Memo.hash(HASH), { memo_type: 3, memo_hash: HASH }],
    [Memo.return(HASH), { memo_type: 4, memo_hash: HASH }],
  ])('brings its memo along (%#)', (memo, expected) => {
    const pay = Operation.payment({ destination: OTHER, asset: usdc, amount: '1' });
    expect(transformTransaction(start().addOperation(pay).addMemo(memo).build())).toMatchObject(
      expected,
    );
  });

  const func = xdr.HostFunction.hostFunctionTypeInvokeContract(called);
  it('says what a contract is called for, allowed and may use up', () => {
    const data = new SorobanDataBuilder().setResourceFee(77n).build();
    const invoke = Operation.invokeHostFunction({ func, auth: [authorize(source, call)] });
    const parts = transformTransaction(start().addOperation(invoke).setSorobanData(data).build());
    expect(parts.operations).toEqual([
      {
        type: 24,
        function: { type: 0, invoke_contract: contractCall },
        auth: [
          {
            credentials: { type: 0 },
            root_invocation: {
              function: { type: 0, contract_fn: contractCall },
              sub_invocations: [],
            },
          },
        ],
      },
    ]);
    expect(parts.soroban_data).toBe(data.toXdr('hex'));
  });

  it.each([
    [start().addOperation(Operation.setOptions({ masterWeight: 0 })), 'operation type: setOptions'],
    [
      start({ minAccountSequence: '5' }).addOperation(Operation.changeTrust({ asset: usdc })),
      'Preconditions type: precondV2',
    ],
    [
      start().addOperation(
        Operation.invokeHostFunction({
          func: xdr.HostFunction.hostFunctionTypeUploadContractWasm(Uint8Array.of(1)),
          auth: [],
        }),
      ),
      'HostFunction type: hostFunctionTypeUploadContractWasm',
    ],
  ])('is refused where parts would be missing (%#)', (builder, message) => {
    expect(() => transformTransaction(builder.build())).toThrow(`Unsupported ${message}`);
  });
});
