import { bytesToHex, concatBytes, hexToBytes } from '@korvel/utils';
import { addressToScript, Transaction } from '@korvel/utxo';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { getBitcoinNetworkOrThrow } from '../../data/coinInfo';
import { payloadOf, startChains, startConnect, withDevice } from '../../testing';
import { readPsbt } from './psbt';

let chains: Awaited<ReturnType<typeof startChains>>;
beforeAll(async () => {
  chains = await startChains();
});
afterAll(() => chains.close());

const STRANGER = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';

describe('a partially signed transaction', () => {
  // From BIP-174.
  it.each([
    [
      'is a whole transaction',
      'AgAAAAEmgXE3Ht/yhek3re6ks3t4AAwFZsuzrWRkFxPKQhcb9gAAAABqRzBEAiBwsiRRI+a/R01gxbUMBD1MaRpdJDXwmjSnZiqdwlF5CgIgATKcqdrPKAvfMHQOwDkEIkIsgctFg5RXrrdvwS7dlbMBIQJlfRGNM1e44PTCzUbbezn22cONmnCry5st5dyNv+TOMf7///8C09/1BQAAAAAZdqkU0MWZA8W6woaHYOkP1SGkZlqnZSCIrADh9QUAAAAAF6kUNUXm4zuDLEcFDyTT7rk8nAOUi8eHsy4TAA==',
    ],
    [
      'has a key with bytes too many',
      'cHNidP8BAHMCAAAAATAa6YblFqHsisW0vGVz0y+DtGXiOtdhZ9aLOOcwtNvbAAAAAAD/////AnR7AQAAAAAAF6kUA6oXrogrXQ1Usl1jEE5P/s57nqKHYEOZOwAAAAAXqRS5IbG6b3IuS/qDtlV6MTmYakLsg4cAAAAAAAEBHwDKmjsAAAAAFgAU0tlLZK4IWH7vyO6xh8YB6Tn5A3wCAwABAAAAAAEAFgAUYunpgv/zTdgjlhAxawkM0qO3R8sAAQAiACCHa62DLx0WgBXtQSMqnqZaGBXZ7xPA74dZ9ktbKyeKZQEBJVEhA7fOI6AcW0vwCmQlN836uzFbZoMyhnR471EwnSvVf4qHUa4A',
    ],
    ['is no text of bytes', 'cHNidP8?'],
  ])('is refused when it %s', (_, text) => {
    expect(() => readPsbt(text)).toThrow(/^PSBT: /);
  });

  it('is read with what nobody knows in it', () => {
    const text =
      'cHNidP8BAJoCAAAAAljoeiG1ba8MI76OcHBFbDNvfLqlyHV5JPVFiHuyq911AAAAAAD/////g40EJ9DsZQpoqka7CwmK6kQiwHGyyng1Kgd5WdB86h0BAAAAAP////8CcKrwCAAAAAAWABTYXCtx0AYLCcmIauuBXlCZHdoSTQDh9QUAAAAAFgAUAK6pouXw+HaliN9VRuh0LR2HAI8AAAAAAAAAAAA=';
    expect(readPsbt(text)).toMatchObject({
      inputs: [
        { txid: '75ddabb27b8845f5247975c8a5ba7c6f336c4570708ebe230caf6db5217ae858', vout: 0 },
        { txid: '1dea7cd05979072a3578cab271c02244ea8a090bbb46aa680a65ecd027048d83', vout: 1 },
      ],
      outputs: [{ amount: '149990000' }, { amount: '100000000' }],
    });
    const unknownTypes =
      'cHNidP8BAD8CAAAAAf//////////////////////////////////////////AAAAAAD/////AQAAAAAAAAAAA2oBAAAAAAAACvABAgMEBQYHCAkPAQIDBAUGBwgJCgsMDQ4PAAA=';
    expect(readPsbt(unknownTypes).inputs).toHaveLength(1);
  });

  it('that others prepared is signed by the device and taken by the network', () =>
    withDevice({}, async ({ connect, device }) => {
      const coin = 'btc';
      const { network } = getBitcoinNetworkOrThrow(coin);
      const question = { coin, path: "m/86'/0'/0'", details: 'txs' } as const;
      const { addresses: before } = payloadOf(await connect.getAccountInfo(question));
      chains.chain(coin).fund(before!.unused[0]!.address, 90_000);
      chains.chain(coin).mine();
      const { addresses, utxo } = payloadOf(await connect.getAccountInfo(question));
      const [own] = utxo!;
      const change = addresses!.change[0]!.address;

      const pay = (value: bigint, address: string) => ({
        value,
        script: addressToScript(address, network),
      });
      const unsigned = new Transaction(
        {
          version: 2,
          locktime: 0,
          ins: [
            {
              hash: hexToBytes(own!.txid).reverse(),
              index: own!.vout,
              script: new Uint8Array(),
              sequence: 0xfffffffd,
              witness: [],
            },
          ],
          outs: [pay(50_000n, STRANGER), pay(39_000n, change)],
        },
        network,
      ).toBytes();
      const end = Uint8Array.of(0);
      const psbt = concatBytes(
        hexToBytes('70736274ff0100'),
        Uint8Array.of(unsigned.length),
        unsigned,
        end, // of the whole, of the input and of both outputs
        end,
        end,
        end,
      );

      const account = { addresses: addresses!, utxo: utxo! };
      const order = { coin, psbtData: bytesToHex(psbt) };
      const composed = payloadOf(await connect.composePsbt({ ...order, account }));
      expect(composed.outputs).toEqual([
        { address: STRANGER, amount: '50000', script_type: 'PAYTOADDRESS' },
        { address_n: expect.any(Array), amount: '39000', script_type: 'PAYTOTAPROOT' },
      ]);
      const signed = payloadOf(await connect.signTransaction({ coin, ...composed }));
      expect(JSON.stringify(device.shown)).not.toContain(change);
      const pushed = await connect.pushTransaction({ coin, tx: signed.serializedTx ?? '' });
      expect(pushed).toMatchObject({ success: true });

      const foreign = await connect.composePsbt({ ...order, account: { ...account, utxo: [] } });
      expect(foreign).toMatchObject({ error: { code: 'Method_InvalidParameter' } });
    }));
});

describe('a wish of another app', () => {
  const ask = async (name: 'selectAccount' | 'sendTransaction', params: object) => {
    const { connect } = await startConnect();
    const call = connect[name] as (params: object) => Promise<unknown>;
    const answers = [await call({ ...params, __info: true }), await call(params)];
    connect.dispose();
    return answers;
  };
  const accepted = (info: string, ...permissions: string[]) => ({
    success: true,
    payload: { info, requiredPermissions: permissions.map((permission) => ({ permission })) },
  });

  it.each([
    [{ coin: 'btc' }, 'Select Bitcoin account', 'read_xpub'],
    [{ coin: 'btc', addressSelection: 'manual' }, 'Select Bitcoin account', 'read_address'],
    [{ coin: 'eth' }, 'Select Ethereum account', 'read_address'],
    [{ coin: 'eth', selectionType: { minCount: 2 } }, 'Select Ethereum account', 'read_address'],
  ])('to select accounts %o is put into words', async (params, info, permission) => {
    const [described, answer] = await ask('selectAccount', params);
    expect(described).toMatchObject(accepted(info, permission));
    expect(answer).toEqual({ success: true, payload: [] });
  });

  it.each([[{ minCount: 3, maxCount: 2 }], [{ minCount: 0 }], ['some']])(
    'to select %o accounts is refused',
    async (selectionType) => {
      const [described] = await ask('selectAccount', { coin: 'btc', selectionType });
      expect(described).toMatchObject({ error: { code: 'Method_InvalidParameter' } });
    },
  );

  const outputs = [
    { address: STRANGER, amount: 150_000 },
    { type: 'payment', address: STRANGER, amount: '50000' },
  ];
  it.each([
    [{ outputs }, accepted('Send 0.002 BTC', 'sign')],
    [{ outputs, push: true }, accepted('Send 0.002 BTC', 'sign', 'push_tx')],
    [
      { outputs: [...outputs, { type: 'send-max', address: STRANGER }] },
      accepted('Send maximum amount', 'sign'),
    ],
    [{ outputs: [{ address: 'nobody', amount: 1 }] }, { success: false }],
    [{ outputs: [{ type: 'constructor' }] }, { success: false }],
  ])('to send %o is put into words, and left to the screens', async (params, expected) => {
    const [described, answer] = await ask('sendTransaction', { coin: 'btc', ...params });
    expect(described).toMatchObject(expected);
    if (expected.success) expect(answer).toMatchObject({ error: { code: 'Method_NotAllowed' } });
  });
});
