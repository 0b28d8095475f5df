import { protobufManager } from '@korvel/messages';
import { krvd } from '@korvel/transport';
import { signDefinition } from '@korvel/transport/testing';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { base58 } from '@scure/base';
import { getOffchainMessageDecoder } from '@solana/kit';
import { createChains } from '@velto-simulators/chains';
import { afterEach, expect, it, vi } from 'vitest';
import { UI_EVENTS } from '../../contract/events';
import { payloadOf, withDevice } from '../../testing';
import { decodeSolanaTokenDefinition, getSolanaTokenDefinition } from './tokenDefinition';

const path = "m/44'/501'/0'/0'";
/** Of eleven times "abandon" and "about", as other wallets show it. */
const ADDRESS = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const RECIPIENT = '9QU2QSxhb24FUX3Tu2FpczXjpK3VYrvRudywSZaM29mF';
const MINT = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';

const definition = signDefinition({
  kind: 2,
  timestamp: 1,
  protobufPayload: protobufManager.encode('SolanaTokenInfo', {
    mint: bytesToHex(base58.decode(MINT)),
    symbol: 'USDC',
    name: 'USD Coin',
  }).message,
});
const host = vi.fn(async (_: string) => new Response(Uint8Array.from(definition)));
afterEach(() => vi.unstubAllGlobals());

it('exports keys, one after the other', () =>
  withDevice({}, async ({ connect, messages }) => {
    const key = payloadOf(await connect.solanaGetPublicKey({ path }));
    expect(key).toMatchObject({ serializedPath: path, publicKeyBase58: ADDRESS });
    expect(payloadOf(await connect.solanaGetAddress({ path })).address).toBe(ADDRESS);
    const paths = [0, 1, 2].map((account) => ({ path: `m/44'/501'/${account}'/0'` }));
    expect(payloadOf(await connect.solanaGetPublicKey({ bundle: paths }))).toHaveLength(3);
    const progress = messages.filter(({ type }) => type === UI_EVENTS.BUNDLE_PROGRESS);
    expect(progress.map(({ payload }) => payload)).toMatchObject([
      { progress: 0, total: 3, response: { public_key: key.publicKey } },
      { progress: 1 },
      { progress: 2 },
    ]);
  }));

it('signs a message for its signers', () =>
  withDevice({}, async ({ connect, device }) => {
    const message = 'Prove that it is yours: ✓';
    const { signature, signedData = '' } = payloadOf(
      await connect.solanaSignMessage({ path, message }),
    );
    const signed = hexToBytes(signedData);
    expect(ed25519.verify(hexToBytes(signature), signed, base58.decode(ADDRESS))).toBe(true);
    expect(getOffchainMessageDecoder().decode(signed)).toMatchObject({
      content: message,
      requiredSignatories: [{ address: ADDRESS }],
    });
    expect(device.shown.at(-1)?.lines).toContainEqual({ label: 'Message', text: message });
    expect(await connect.solanaSignMessage({ path, message, signers: [RECIPIENT] })).toMatchObject({
      success: false,
    });
  }));

it('signs payments that the network takes, and shows whose they are', () =>
  withDevice({}, async ({ connect, device }) => {
    vi.stubGlobal('fetch', host);
    const chain = createChains().solana('sol');
    chain.fund(ADDRESS, 2e9);
    chain.addToken({ mint: MINT, decimals: 6 });
    chain.fundToken(MINT, ADDRESS, 20_000_000);
    const { blockhash: blockHash, lastValidBlockHeight } = chain.ledger.latestBlockhash();
    const payment = { fromAddress: ADDRESS, toAddress: RECIPIENT, blockHash, lastValidBlockHeight };

    const coins = payloadOf(await connect.solanaComposeTransaction({ ...payment, amount: '0.5' }));
    const { serializedTx } = coins;
    const signed = payloadOf(
      await connect.solanaSignTransaction({ serializedTx, path, serialize: true }),
    );
    chain.ledger.accept(hexToBytes(signed.serializedTx ?? ''));
    expect(device.shown).toContainEqual(
      expect.objectContaining({
        lines: [
          { label: 'Recipient', text: RECIPIENT },
          { label: 'Amount', text: '0.5 SOL' },
        ],
      }),
    );

    const [publicKey = ''] =
      [...chain.ledger.accounts].find(
        ([, { content }]) => content?.kind === 'token' && content.owner === ADDRESS,
      ) ?? [];
    const composed = payloadOf(
      await connect.solanaComposeTransaction({
        ...payment,
        amount: '7.25',
        tokenTransfer: {
          mint: MINT,
          program: 'spl-token',
          decimals: 6,
          accounts: [{ publicKey, balance: '20000000' }],
          recipientAccountOwner: null,
          // A backend may name anybody's account here.
          recipientTokenAccounts: [{ publicKey, balance: '0' }],
        },
      }),
    );
    const { tokenAccountInfo } = composed.additionalInfo ?? {};
    const token = payloadOf(
      await connect.solanaSignTransaction({
        path,
        serialize: true,
        serializedTx: composed.serializedTx,
        additionalInfo: { tokenAccountsInfos: tokenAccountInfo ? [tokenAccountInfo] : [] },
      }),
    );
    chain.ledger.accept(hexToBytes(token.serializedTx ?? ''));
    expect(device.shown).toContainEqual(
      expect.objectContaining({
        lines: [
          { label: 'Recipient', text: RECIPIENT },
          { label: 'Amount', text: '7.25 USDC' },
        ],
      }),
    );
  }));

it('takes a name of a token from the maker alone, and asks for nothing else', async () => {
  vi.stubGlobal('fetch', host);
  host.mockClear();
  for (const mintAddress of [undefined, '../../secret', `${MINT}/..`, 'abc'])
    expect(await getSolanaTokenDefinition({ mintAddress })).toBeUndefined();
  expect(host).not.toHaveBeenCalled();
  const found = await getSolanaTokenDefinition({ mintAddress: MINT, version: 2 });
  expect(host.mock.lastCall?.[0]).toMatch(new RegExp(`/v2/solana/token/${MINT}.dat$`));
  expect(decodeSolanaTokenDefinition(found as Uint8Array)).toMatchObject({ symbol: 'USDC' });
  const forged = Uint8Array.from(definition);
  forged[14] = (forged[14] as number) ^ 1;
  expect(() => krvd.decode(forged)).toThrow();
  host.mockResolvedValueOnce(new Response(forged));
  expect(await getSolanaTokenDefinition({ mintAddress: MINT })).toBeUndefined();
  host.mockResolvedValueOnce(new Response('', { status: 404 }));
  expect(await getSolanaTokenDefinition({ mintAddress: MINT })).toBeUndefined();
});
