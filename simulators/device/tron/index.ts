import {
  encodeTronContractRawData,
  isEnergy,
  type TronContract,
  type TronContractType,
  type TronResource,
  tronHexToAddress,
  tronTxIdFromRawData,
} from '@korvel/tron';
import { bytesToHex, concatBytes, hexToBytes } from '@korvel/utils';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';
import { accountName, checkCoinPath, inGroups, showAddress } from '../accounts';
import { inUnits } from '../amounts';
import type { Call, Handlers } from '../call';
import { keccakAddress } from '../ethereum/addresses';
import { ensure } from '../failure';

const COIN_TYPES = [195, 1];
const base58check = createBase58check(sha256);
const TRANSFER = 'a9059cbb';

/** The firmware knows these tokens by heart. */
const TOKENS: Record<string, { symbol: string; decimals: number }> = {
  TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t: { symbol: 'USDT', decimals: 6 },
};

const KINDS = {
  transfer_contract: 'TransferContract',
  trigger_smart_contract: 'TriggerSmartContract',
  freeze_balance_v2_contract: 'FreezeBalanceV2Contract',
  unfreeze_balance_v2_contract: 'UnfreezeBalanceV2Contract',
  withdraw_expire_unfreeze_contract: 'WithdrawExpireUnfreezeContract',
  withdraw_balance_contract: 'WithdrawBalanceContract',
  vote_witness_contract: 'VoteWitnessContract',
} satisfies Record<string, TronContractType>;

const inTrx = (sun: string | number = 0) => inUnits(BigInt(sun), 6, 'TRX');
const readAddress = (hex: string) => {
  const address = tronHexToAddress(hex);
  ensure(address, 'Invalid address');
  return address;
};

type Screen = [title: string, text: string];
type Value<Type extends TronContractType> = Extract<
  TronContract,
  { type: Type }
>['parameter']['value'];

function describeCall(value: Value<'TriggerSmartContract'>): Screen[] {
  const { data, call_value } = value;
  const contract = readAddress(value.contract_address);
  const isTransfer = data.startsWith(TRANSFER) && data.length === 136;
  if (!isTransfer || BigInt(call_value ?? 0))
    return [
      ['Interact with', contract],
      ['Amount', inTrx(call_value)],
      ['Data', data.slice(0, 400)],
    ];
  const token = TOKENS[contract];
  const units = BigInt(`0x${data.slice(72)}`);
  return [
    ['Send to', readAddress(data.slice(32, 72))],
    [
      'Amount',
      token
        ? inUnits(units, token.decimals, token.symbol)
        : `${units} units of unknown token ${contract}`,
    ],
  ];
}

const resource = (code?: TronResource) => (isEnergy(code) ? 'energy' : 'bandwidth');

/** The user is shown these lines, each on a screen of its own. */
const descriptions: { [Type in TronContractType]: (value: Value<Type>) => Screen[] } = {
  TransferContract: ({ to_address, amount }) => [
    ['Send to', readAddress(to_address)],
    ['Amount', inTrx(amount)],
  ],
  TriggerSmartContract: describeCall,
  FreezeBalanceV2Contract: (value) => [
    [`Stake for ${resource(value.resource)}`, inTrx(value.balance)],
  ],
  UnfreezeBalanceV2Contract: (value) => [
    [`Unstake ${resource(value.resource)}`, inTrx(value.balance)],
  ],
  WithdrawExpireUnfreezeContract: () => [['Withdraw', 'What is no longer staked']],
  WithdrawBalanceContract: () => [['Claim', 'Rewards of your votes']],
  VoteWitnessContract: ({ votes }) =>
    votes.map((one) => [`Vote with ${one.vote_count}`, readAddress(one.vote_address)]),
};
const describe = ({ type, parameter }: TronContract) =>
  (descriptions[type] as (value: unknown) => Screen[])(parameter.value);

async function addressOf(call: Call, path: readonly number[]) {
  const wallet = await call.wallet();
  await checkCoinPath(call, path, COIN_TYPES);
  const { privateKey, publicKey } = wallet.node(path);
  const hex = concatBytes(Uint8Array.of(0x41), keccakAddress(publicKey!));
  return { privateKey: privateKey!, hex: bytesToHex(hex), address: base58check.encode(hex) };
}

export const tron: Handlers = {
  async TronGetAddress(call, { address_n: path = [], show_display, chunkify }) {
    const { address } = await addressOf(call, path);
    if (show_display) await showAddress(call, { address, coin: 'Tron', path, chunkify });
    return ['TronAddress', { address }];
  },

  async TronSignTx(call, { address_n: path = [], chunkify, ...message }) {
    const { privateKey, hex } = await addressOf(call, path);
    const names = Object.keys(KINDS) as (keyof typeof KINDS)[];
    const [name, ...others] = names.filter((one) => message[one]);
    ensure(name && !others.length, 'Exactly one contract can be signed');
    const contract = {
      type: KINDS[name],
      parameter: { value: message[name] },
    } as TronContract;
    ensure(contract.parameter.value.owner_address.toLowerCase() === hex, 'Not this account');
    const { fee_limit, data } = message;
    for (const [title, text] of describe(contract))
      await call.confirm({
        code: 'ButtonRequest_ConfirmOutput',
        name: 'confirm_output',
        title,
        lines: [{ text: chunkify && /^T\w{33}$/.test(text) ? inGroups(text) : text }],
        yes: 'Continue',
      });
    if (data)
      await call.confirm({
        name: 'confirm_memo',
        title: 'Note',
        lines: [{ text: Buffer.from(data, 'hex').toString() }],
      });
    await call.confirm({
      code: 'ButtonRequest_SignTx',
      name: 'confirm_total',
      title: 'Sign?',
      lines: [
        { label: 'Account', text: accountName('Tron', path) },
        ...(fee_limit ? [{ label: 'Maximum fee', text: inTrx(fee_limit) }] : []),
      ],
      yes: 'Hold to sign',
    });
    const raw = encodeTronContractRawData(contract, message);
    const hash = hexToBytes(tronTxIdFromRawData(bytesToHex(raw)));
    const options = { prehash: false, format: 'recovered' } as const;
    const [recovery = 0, ...signature] = secp256k1.sign(hash, privateKey, options);
    return [
      'TronSignedTx',
      {
        signature: bytesToHex(Uint8Array.from([...signature, recovery + 27])),
        raw_data: bytesToHex(raw),
      },
    ];
  },
};
