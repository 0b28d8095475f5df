import { Bip32PublicKey, Ed25519Signature } from '@emurgo/cardano-serialization-lib-nodejs';
import type { LinkUtxo } from '@korvel/blockchain-link-types';
import { DEFAULT_PROTOCOL_PARAMS } from '@korvel/network-cardano-coin-selection';
import { CborMap, encodeCbor } from '@korvel/network-cardano-coin-selection/cbor';
import { hexToBytes } from '@korvel/utils';
import { type CardanoChain, createChains } from '@velto-simulators/chains';
import { expect, it } from 'vitest';
import { UI_EVENTS } from '../../contract/events';
import { payloadOf, withDevice } from '../../testing';
import { gatherWitnessPaths, transformInput, transformReferenceInput } from './parts';

const accountPath = "m/1852'/1815'/0'";
const path = `${accountPath}/0/0`;
const stakingPath = `${accountPath}/2/0`;
const network = { protocolMagic: 764824073, networkId: 1, derivationType: 1 };
const addressParameters = { addressType: 0, path, stakingPath };
const changeParameters = { ...addressParameters, path: `${accountPath}/1/0` };
const RECIPIENT =
  'addr1z8phkx6acpnf78fuvxn0mkew3l0fd058hzquvz7w36x4gten0d3vllmyqwsx5wktcd8cc3sq835lu7drv2xwl2wywfgs9yc0hh';
const UNIT = `${'9493315cd92eb5d8c4304e67b7e16ae36d61d34502694657811a2c8e'}${Buffer.from('Token').toString('hex')}`;

/** As the backend lists them. */
const coinsOf = ({ ledger }: CardanoChain, address: string): LinkUtxo[] =>
  ledger
    .historyOf(new Set([address]))
    .flatMap(({ outputs, height }) => outputs.map((output) => ({ ...output, height })))
    .filter((output) => output.address === address && ledger.findUnspent(output.txid, output.index))
    .flatMap(({ txid, index, assets, height }) =>
      [...assets].map(([unit, quantity]) => ({
        txid,
        vout: index,
        amount: quantity.toString(),
        blockHeight: height,
        confirmations: 1,
        address,
        path: "m/1852'/1815'/i'/0/0",
        cardanoSpecific: { unit },
      })),
    );

it('exports keys and addresses, and shows what it signs', () =>
  withDevice({}, async ({ connect, device, messages }) => {
    const bundle = [0, 1, 2].map((account) => ({
      path: `m/1852'/1815'/${account}'`,
      derivationType: 1,
    }));
    const [first] = payloadOf(await connect.cardanoGetPublicKey({ bundle })) as { xpub: string }[];
    const progress = messages.filter(({ type }) => type === UI_EVENTS.BUNDLE_PROGRESS);
    expect(progress.map(({ payload }) => payload)).toMatchObject([
      { progress: 0, total: 3, response: { xpub: first?.xpub } },
      { progress: 1 },
      { progress: 2 },
    ]);

    const request = { addressParameters, ...network };
    const { address } = payloadOf(await connect.cardanoGetAddress(request)) as { address: string };
    expect(device.shown.at(-1)?.lines?.[0]?.text).toBe(address);
    expect(await connect.cardanoGetAddress({ ...request, address: RECIPIENT })).toMatchObject({
      error: { message: 'Addresses do not match' },
    });

    const payload = Buffer.from('Mine: ✓').toString('hex');
    const signed = payloadOf(await connect.cardanoSignMessage({ ...request, path, payload }));
    const key = Bip32PublicKey.from_hex(first?.xpub ?? '')
      .derive(0)
      .derive(0)
      .to_raw_key();
    expect(signed.pubKey).toBe(key.to_hex());
    const header = new CborMap([
      [1, -8],
      ['address', hexToBytes(signed.headers.protected.address)],
    ]);
    const content = ['Signature1', encodeCbor(header), new Uint8Array(), hexToBytes(payload)];
    const signature = Ed25519Signature.from_hex(signed.signature);
    expect(key.verify(encodeCbor(content), signature)).toBe(true);
    expect(device.shown.at(-1)?.lines).toContainEqual({ label: 'Message', text: 'Mine: ✓' });
    const { scriptHash } = payloadOf(
      await connect.cardanoGetNativeScriptHash({
        script: {
          type: 1,
          scripts: [
            { type: 0, keyPath: path },
            { type: 5, invalidHereafter: '9' },
          ],
        },
        displayFormat: 1,
      }),
    );
    expect(scriptHash).toHaveLength(56);
  }));

it('composes and signs what the network takes: coins, tokens and staking', () =>
  withDevice({}, async ({ connect, device }) => {
    const chain = createChains().cardano('ada');
    const { xpub } = payloadOf(
      await connect.cardanoGetPublicKey({ path: accountPath, derivationType: 1 }),
    ) as { xpub: string };
    const { address } = payloadOf(
      await connect.cardanoGetAddress({ addressParameters, ...network, showOnKorvel: false }),
    ) as { address: string };
    const stake = payloadOf(
      await connect.cardanoGetAddress({
        addressParameters: { addressType: 14, stakingPath },
        ...network,
        showOnKorvel: false,
      }),
    ) as { address: string };
    const change = payloadOf(
      await connect.cardanoGetAddress({
        addressParameters: changeParameters,
        ...network,
        showOnKorvel: false,
      }),
    ) as { address: string };
    chain.fund(address, 30_000_000);
    chain.fundToken(UNIT, address, 70);
    chain.mine();

    type Composing = Parameters<typeof connect.cardanoComposeTransaction>[0];
    const pay = async (
      wish: Partial<Composing>,
      certificates?: object[],
      withdrawals?: object[],
    ) => {
      const [composed] = payloadOf(
        await connect.cardanoComposeTransaction({
          account: { descriptor: xpub, utxo: coinsOf(chain, address) },
          changeAddress: { address: change.address, path: changeParameters.path },
          addressParameters: changeParameters,
          ...wish,
        }),
      );
      if (composed?.type !== 'final') throw new Error(JSON.stringify(composed));
      const { inputs, outputs, fee, unsignedTx } = composed;
      expect(inputs.every((input) => input.path === path)).toBe(true);
      return connect.cardanoSignTransaction({
        ...network,
        inputs,
        outputs,
        fee,
        unsignedTx,
        certificates: certificates as never,
        withdrawals: withdrawals as never,
      });
    };
    const send = async (...wish: Parameters<typeof pay>) => {
      const { serializedTx = '' } = payloadOf(await pay(...wish));
      return chain.push(hexToBytes(serializedTx));
    };

    const assets = [{ unit: UNIT, quantity: '5' }];
    await send({ outputs: [{ address: RECIPIENT, amount: '0', assets }] });
    const [recipient] = device.shown.flatMap(({ title, lines }) =>
      title === 'Send' ? [lines] : [],
    );
    expect(recipient).toMatchObject(
      [
        { label: 'Recipient', text: RECIPIENT },
        { label: 'Amount', text: /ADA$/ },
        { label: 'Token', text: /^5 of asset1/ },
      ].map((line) => ({ ...line, text: expect.stringMatching(line.text) })),
    );
    expect(device.shown.filter(({ title }) => title === 'Send')).toHaveLength(1);
    chain.mine();

    const pool = '1b'.repeat(28);
    const start = [
      { type: 0, path: stakingPath },
      { type: 2, path: stakingPath, pool },
      { type: 9, path: stakingPath, dRep: { type: 2 } },
    ];
    chain.fund(address, 9_000_000);
    chain.mine();
    await send({ certificates: start.map(({ path: _, ...certificate }) => certificate) }, start);
    chain.mine();
    expect(chain.ledger.stakeOf(stake.address)).toMatchObject({
      isRegistered: true,
      pool: expect.stringMatching(/^pool1/),
      drep: 'drep_always_abstain',
    });
    chain.reward(stake.address, 1_234_567);
    chain.fund(address, 9_000_000);
    chain.mine();
    const amount = '1234567';
    await send({ withdrawals: [{ stakeAddress: stake.address, amount }] }, undefined, [
      { path: stakingPath, amount },
    ]);
    expect(device.shown.map(({ title }) => title)).toEqual(
      expect.arrayContaining(['Delegate stake', 'Delegate vote', 'Withdraw rewards']),
    );

    // What the device signs is not what is sent: nobody gets a transaction for it.
    chain.fund(address, 9_000_000);
    chain.mine();
    expect(
      await pay({ certificates: [{ type: 1 }] }, [{ type: 2, path: stakingPath, pool }]),
    ).toMatchObject({ error: { message: expect.stringContaining("doesn't match the hash") } });
  }));

it('keeps old devices from what they can not sign', () =>
  withDevice(
    { firmware: { version: [2, 7, 0], isBitcoinOnly: false } },
    async ({ connect, device }) => {
      const asked = device.asked.length;
      const vote = { type: 9, path: stakingPath, dRep: { type: 2 } };
      const transaction = { ...network, inputs: [], outputs: [], fee: '0' };
      expect(
        await connect.cardanoSignTransaction({ ...transaction, certificates: [vote] }),
      ).toMatchObject({
        error: {
          code: 'Method_InvalidParameter',
          message: 'Feature Conway not supported by device firmware',
        },
      });
      expect(device.asked).toHaveLength(asked);
    },
  ));

it('asks each key once', () => {
  const input = { prev_hash: '00', prev_index: 1 };
  expect(transformInput({ ...input, path })).toEqual({ input, path: expect.any(Array) });
  expect(transformReferenceInput({ ...input, path } as never)).toEqual(input);
  const [one, two, three] = [[1], [2], [3]];
  const inputs = [one, one, two].map((keys) => ({ input, path: keys }));
  const certificates = [
    { certificate: { type: 0, path: three }, poolOwners: [] },
    { certificate: { type: 3 }, poolOwners: [{ staking_key_path: three }] },
  ];
  const withdrawals = [{ path: one, amount: 1 }];
  const collateral = [{ collateralInput: input, path: [4] }];
  const signers = [{ key_path: [5] }];
  const gather = (mode: 0 | 2 | 3) =>
    gatherWitnessPaths(inputs, certificates, withdrawals, collateral, signers, [[5], [6]], mode);
  expect(gather(0)).toEqual([one, two, three, [5], [6]]);
  expect(gather(2)).toEqual([[5], [6]]);
  expect(gather(3)).toEqual([one, two, three, [4], [5], [6]]);
  expect(DEFAULT_PROTOCOL_PARAMS.minFeeA).toBe('44');
});
