import type { StaticSessionId } from '@korvel/connect';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { p256 } from '@noble/curves/nist.js';
import type { Account } from '@velto-common/wallet-types';
import { afterEach, expect, it, vi } from 'vitest';
import {
  isFwUpgradeNeededForVeltoSync,
  selectAllLabelsForAccount,
  selectVeltoSyncAccountLabel,
  selectVeltoSyncAddressLabel,
  selectVeltoSyncAddressLabels,
  selectVeltoSyncOutputLabel,
  veltoSyncDataActions,
  veltoSyncDataInitialState,
  veltoSyncDataReducer,
} from '.';
import { isVeltoSyncSupportedByDevice } from './core/capability';
import { getVeltoSyncDefaultRelayUrl, isUsingKorvelServer } from './core/hosts';
import { isVeltoSyncOwner } from './core/owner';
import { deriveOwnerKeys, deriveSymmetricKey, evoluCreateVeltoSyncOwner } from './database/owner';
import {
  asDelegatedIdentityKey,
  getProofOfDelegatedIdentity,
  getPublicIdentityKeyFromDelegatedKey,
  isDelegatedIdentityKey,
} from './keys/delegatedIdentity';
import { selectAccountsWithVeltoSyncLabel, selectAllAccountsForWallet } from './labels/selectors';
import { getAccountIncrementSizeQuota } from './quota/allocation';
import { createQuotaManagerFetch } from './quota/client';

afterEach(() => vi.restoreAllMocks());

/** The device's data: bytes 00 to 3f. */
const DATA = bytesToHex(Uint8Array.from({ length: 64 }, (_, index) => index));
const OWNER = 'OnOUXxxaBT6g3tpl2xAxPQ';
/** Of RFC 6979, A.2.5. */
const KEY = 'c9afa9d845ba75166b5c215767b1d6934e50c3db36e89b127b8a622b120f6721';
const PUBLIC_KEY =
  '0460fed4ba255a9d31c961eb74c6356d68c049b8923b61fa6ce669622e60f29fb67903fe1008b8bc99a41ae9e95628bc64f2f1b20c2d7e9f5177a3c294d4462299';

it('derives the known owner, and tells nobody what the device gave when it is none', () => {
  const { encryptionKey, writeKey } = deriveOwnerKeys(DATA);
  expect([encryptionKey, writeKey].map(bytesToHex)).toEqual([
    '2cc1964dc0198b24b40685519fbc2fef5a3eae4f12ffda3ab203167b02f93f31',
    '7a8db98c6cb3f154c905df45c2931a44',
  ]);
  expect(evoluCreateVeltoSyncOwner({ data: DATA })).toEqual({
    success: true,
    payload: { ownerId: OWNER, ownerSecret: DATA },
  });
  // SLIP-21's own example: its seed is that of the words "all all all …".
  const seed =
    'c76c4ac4f4e4a00d6b274d5c39c700bb4a7ddc04fbc6f78e85ca75007b5b495f74a9043eeb77bdd53aa6fc3a0e31462270316fa04b8c19114c8798706cd02ac8';
  expect(bytesToHex(deriveSymmetricKey(hexToBytes(seed), 'SLIP-0021'))).toBe(
    '1d065e3ac1bbe5c7fad32cf2305f7d709dc070d672044a19e610c77cdf33de0d',
  );
  const log = vi.spyOn(console, 'error').mockReturnValue();
  expect(evoluCreateVeltoSyncOwner({ data: 'abcd' })).toMatchObject({
    error: { type: 'CreateVeltoSyncOwnerError' },
  });
  expect(JSON.stringify(log.mock.calls)).not.toContain('abcd');
});

it.each([
  [{ ownerId: OWNER, ownerSecret: DATA.toUpperCase() }, true],
  [{ ownerId: OWNER, ownerSecret: DATA, more: 1 }, false],
  [{ ownerId: OWNER }, false],
  [{ ownerId: OWNER.slice(1), ownerSecret: DATA }, false],
  [{ ownerId: `+${OWNER.slice(1)}`, ownerSecret: DATA }, false],
  [{ ownerId: OWNER, ownerSecret: DATA.slice(1) }, false],
  [{ ownerId: OWNER, ownerSecret: `g${DATA.slice(1)}` }, false],
  [null, false],
])('knows a stored owner: %j', (owner, isOne) => {
  expect(isVeltoSyncOwner(JSON.stringify(owner))).toBe(isOne);
});

it('signs proofs that others can check, and throws for no key', () => {
  const delegatedKey = asDelegatedIdentityKey(KEY);
  expect(getPublicIdentityKeyFromDelegatedKey(delegatedKey)).toBe(PUBLIC_KEY);
  const proof = getProofOfDelegatedIdentity({ delegatedKey, header: 'EvoluGetNode' });
  const signed = Uint8Array.of(12, ...utf8ToBytes('EvoluGetNode'));
  if (!proof.success) throw new Error('not signed');
  expect(proof.payload).toMatch(/^[0-9a-f]{128}$/);
  const isRight = p256.verify(hexToBytes(proof.payload), signed, hexToBytes(PUBLIC_KEY));
  expect(isRight).toBe(true);
  const none = asDelegatedIdentityKey('00'.repeat(32));
  expect(getProofOfDelegatedIdentity({ delegatedKey: none, header: 'a' })).toMatchObject({
    error: { type: 'ProofOfDelegatedSignFailed' },
  });
  expect([KEY.toUpperCase(), KEY.slice(1), `g${KEY.slice(1)}`].map(isDelegatedIdentityKey)).toEqual(
    [true, false, false],
  );
});

it.each([
  [undefined, true, false],
  ['update-required', true, true],
  ['no-support', false, false],
])('device with %s: supported %s, to be updated %s', (evolu, isSupported, isOld) => {
  const device = { type: 'acquired', unavailableCapabilities: evolu && { evolu } } as never;
  expect(isVeltoSyncSupportedByDevice(device)).toBe(isSupported);
  expect(isFwUpgradeNeededForVeltoSync(device)).toBe(isOld);
});

it('spends a budget to its last byte', () => {
  const parts: number[] = [];
  for (let left = 1_048_576; left > 0; left -= parts.at(-1) ?? 0)
    parts.push(getAccountIncrementSizeQuota(left));
  expect([parts.length, parts[0], parts.at(-1)]).toEqual([100, 10486, 10462]);
  expect(getAccountIncrementSizeQuota(-1)).toBe(0);
});

it.each([
  ['http://a.example/quota-manager', '/challenge', 'http://a.example/quota-manager/challenge'],
  [
    'http://a.example/quota-manager/',
    '//storage/ask',
    'http://a.example/quota-manager/storage/ask',
  ],
])('finds below %s the path %s', async (base, path, url) => {
  const fetch = vi.fn(async (_url: unknown) => new Response('{}'));
  const ask = createQuotaManagerFetch({ getQuotaManagerUrl: () => base, fetch });
  await ask({ path, method: 'POST' });
  expect(fetch.mock.calls[0]?.[0]).toBe(url);
});

it('knows the maker by his relay, however it is written', () => {
  const url = getVeltoSyncDefaultRelayUrl({ isTorEnabled: false });
  expect(
    [` ${url.toUpperCase()} `, 'http://127.0.0.1:4000/evolu/'].map(isUsingKorvelServer),
  ).toEqual([true, false]);
});

it('finds each label where it belongs, and gives the same object as long as nothing has changed', () => {
  const row = { accountDescriptor: '0xA', networkSymbol: 'eth', label: 'Mine' } as const;
  const accounts = [row, { ...row, networkSymbol: 'pol' as const, label: 'Other' }];
  const addresses = [{ ...row, address: 'x', label: 'Shop' }];
  const outputs = [{ ...row, id: 'tx-0', txId: 'tx', txTargetId: '0', label: null }];
  const walletDescriptor = 'w';
  const veltoSyncData = [
    veltoSyncDataActions.upsertManyAccounts({ walletDescriptor, accounts }),
    veltoSyncDataActions.upsertManyAddresses({ walletDescriptor, addresses }),
    veltoSyncDataActions.upsertManyOutputs({ walletDescriptor, outputs }),
  ].reduce(veltoSyncDataReducer, veltoSyncDataInitialState);
  const state = { veltoSyncData };
  const id = 'w@device:1' as StaticSessionId;
  expect(selectVeltoSyncAccountLabel(state, 'w', '0xA', 'pol')).toBe('Other');
  expect(selectVeltoSyncAccountLabel(state, 'other', '0xA', 'pol')).toBeNull();
  expect(selectVeltoSyncAddressLabel(state, id, 'x')).toBe('Shop');
  expect(selectVeltoSyncOutputLabel(state, 'tx', '0', id)).toBeNull();

  const account = { descriptor: '0xA', symbol: 'eth' } as Account;
  const list = [account];
  const reads = [
    () => selectAllAccountsForWallet(state, 'none'),
    () => selectVeltoSyncAddressLabels(state, id),
    () => selectAccountsWithVeltoSyncLabel({ ...state }, list, id),
    () =>
      selectAllLabelsForAccount(state, {
        walletDescriptor,
        accountDescriptor: '0xA',
        networkSymbol: 'eth',
      }),
  ];
  for (const read of reads) expect(read()).toBe(read());
  const [labelled] = selectAccountsWithVeltoSyncLabel(state, [account], id);
  expect(labelled).toBe(selectAccountsWithVeltoSyncLabel(state, list, id)[0]);
});
