import type { MessageRecord, MessagesSchema } from '@korvel/messages';
import { bytesToHex, concatBytes, hexToBytes, isNewerOrEqual } from '@korvel/utils';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { accountName, checkCoinPath, inGroups } from '../accounts';
import { inUnits } from '../amounts';
import type { Call, Handlers } from '../call';
import { dataError, ensure } from '../failure';
import { confirmPaymentRequest } from '../paymentRequests';
import { checksumAddress, keccakAddress } from './addresses';
import { findNetwork, findToken, type Network } from './networks';
import { encodeRlp, numberBytes, type Rlp } from './rlp';
import { signHash } from './signatures';
import { readStaking } from './staking';
import { readSwap, type Swap, type SwapLeg } from './swaps';
import { readVaultCall, type VaultCall } from './vaults';

const CHUNK_SIZE = 1024;
const MAX_DATA = 16 * 1024 * 1024;
const TRANSFER = 'a9059cbb';
const APPROVE = '095ea7b3';
const DELEGATION_MAGIC = 0x05;
const ETHER_DECIMALS = 18;
/** A token contract can write down no larger number. */
const ALL = 2n ** 256n - 1n;
/** Firmware from this version on tells what a swap does, in place of its bytes. */
const CLEAR_SIGNING_SINCE = '2.12.1';

type Definitions = MessagesSchema.EthereumDefinitions | undefined;
type Common = {
  path: readonly number[];
  chainId: bigint;
  to: Uint8Array;
  value: bigint;
  data: Uint8Array;
  gasLimit: bigint;
  gasPrice: bigint;
  chunkify: boolean;
  definitions: Definitions;
  delegate?: string;
  request?: MessagesSchema.PaymentRequest;
  swap?: ShownSwap;
  vault?: { call: VaultCall; moved?: ShownLeg };
};

function readNumber(hex = ''): bigint {
  ensure(!hex.startsWith('00'), 'Numbers have no leading zeros');
  ensure(hex.length <= 64, 'The number is too large');
  return hex ? BigInt(`0x${hex}`) : 0n;
}

function readAddress(text = ''): Uint8Array {
  const digits = text.replace(/^0x/, '');
  if (!digits) return new Uint8Array();
  ensure(/^[0-9a-fA-F]{40}$/.test(digits), 'Invalid address');
  const bytes = hexToBytes(digits);
  const isChecked = digits !== digits.toLowerCase();
  ensure(!isChecked || checksumAddress(bytes) === `0x${digits}`, 'Invalid address');
  return bytes;
}

/** Fetches the rest of long call data from the host. */
async function readData(call: Call, initial = '', length = 0): Promise<Uint8Array> {
  ensure(length <= MAX_DATA, 'Data too long');
  const chunks = [hexToBytes(initial)];
  let size = chunks[0]!.length;
  ensure(size <= CHUNK_SIZE && size <= length, 'Invalid size of the initial chunk');
  ensure(size > 0 || !length, 'Data length provided, but no initial chunk');
  while (size < length) {
    const data_length = Math.min(CHUNK_SIZE, length - size);
    const answer = await call.exchange('EthereumTxRequest', { data_length }, 'EthereumTxAck');
    const chunk = hexToBytes(answer.data_chunk);
    ensure(chunk.length === data_length, 'Invalid chunk');
    chunks.push(chunk);
    size += chunk.length;
  }
  return concatBytes(...chunks);
}

type ShownLeg = { amount: string; contract?: string };
type ShownSwap = { send: ShownLeg; receive?: ShownLeg; receiver?: string };

type Chain = { chainId: bigint; network: Network | undefined };

/** Writes an amount in its token's own units, for which the host is asked. */
async function describeLeg(
  call: Call,
  { chainId, network }: Chain,
  { token: address, amount }: SwapLeg,
): Promise<ShownLeg> {
  if (!address) return { amount: inUnits(amount, ETHER_DECIMALS, network?.symbol ?? 'ETH') };
  const question = { chain_id: Number(chainId), token_address: address };
  const { definitions } = await call.exchange(
    'EthereumDefinitionRequest',
    question,
    'EthereumDefinitionAck',
  );
  const token = findToken(chainId, address, definitions);
  return token
    ? { amount: inUnits(amount, token.decimals, token.symbol) }
    : { amount: `${amount} units`, contract: checksumAddress(hexToBytes(address)) };
}

async function describeSwap(
  call: Call,
  chain: Chain,
  { send, receive, receiver }: Swap,
): Promise<ShownSwap> {
  const describe = (leg: SwapLeg) => describeLeg(call, chain, leg);
  return {
    send: await describe(send),
    receive: receive && (await describe(receive)),
    receiver: receiver && checksumAddress(hexToBytes(receiver)),
  };
}

type Meaning = { contract?: string; recipient: string; amount: string; isApproval?: boolean };

/** Asks the host for the name of a called contract, while the rest of the data is still with it. */
async function completeDefinitions(
  call: Call,
  message: {
    chain_id: number | string;
    to?: string;
    data_initial_chunk?: string;
    definitions?: Definitions;
    supports_definition_request?: boolean;
  },
): Promise<Definitions> {
  const { definitions, data_initial_chunk = '' } = message;
  const contract = bytesToHex(readAddress(message.to));
  const isCall = contract && data_initial_chunk.length >= 8;
  if (!isCall || !message.supports_definition_request || definitions?.encoded_token)
    return definitions;
  const answer = await call.exchange(
    'EthereumDefinitionRequest',
    {
      chain_id: Number(message.chain_id),
      token_address: contract,
      func_sig: data_initial_chunk.slice(0, 8),
    },
    'EthereumDefinitionAck',
  );
  return { ...definitions, ...answer.definitions };
}

/** A plain token transfer or approval is told in the token's own units. */
function readTokenCall(tx: Common): Meaning | undefined {
  const text = bytesToHex(tx.data);
  const isApproval = text.startsWith(APPROVE);
  const isPlain = (text.startsWith(TRANSFER) || isApproval) && tx.data.length === 68 && !tx.value;
  if (!isPlain || !/^0{24}$/.test(text.slice(8, 32))) return undefined;
  const token = findToken(tx.chainId, bytesToHex(tx.to), tx.definitions);
  const units = BigInt(`0x${text.slice(72)}`);
  const writeAmount = () => {
    if (isApproval && units === ALL) return 'Unlimited';
    return token ? inUnits(units, token.decimals, token.symbol) : `${units} units`;
  };
  return {
    // A device that can't name a token has its user compare the contract; one that may be spent is always shown.
    contract: token && !isApproval ? undefined : checksumAddress(tx.to),
    recipient: checksumAddress(hexToBytes(text.slice(32, 72))),
    amount: writeAmount(),
    isApproval,
  };
}

async function review(call: Call, network: Network, tx: Common) {
  const inEther = (amount: bigint) => inUnits(amount, ETHER_DECIMALS, network.symbol);
  const show = (title: string, text: string) =>
    call.confirm({
      code: 'ButtonRequest_ConfirmOutput',
      name: 'confirm_output',
      title,
      lines: [{ text }],
      yes: 'Continue',
    });
  const written = (address: string) => (tx.chunkify ? inGroups(address) : address);

  if (tx.delegate) await show('Let this contract act for your account?', written(tx.delegate));
  const showLeg = (title: string, { amount, contract }: ShownLeg) =>
    call.confirm({
      code: 'ButtonRequest_ConfirmOutput',
      name: 'confirm_output',
      title,
      lines: [{ text: amount }, ...(contract ? [{ text: written(contract) }] : [])],
      yes: 'Continue',
    });
  const token = readTokenCall(tx);
  const staking = readStaking(tx);
  if (tx.request) {
    ensure(!tx.data.length, 'Only plain payments can be requested');
    await confirmPaymentRequest(call, tx.request, {
      slip44: tx.path[1]! & 0x7fffffff,
      amountSize: 32,
      outputs: [{ amount: tx.value, address: checksumAddress(tx.to) }],
      write: inEther,
    });
  } else if (staking) {
    const { title, amount } = staking;
    await call.confirm({
      code: 'ButtonRequest_ConfirmOutput',
      name: 'confirm_output',
      title,
      lines: [
        { label: 'Provider', text: 'Everstake' },
        ...(amount === undefined ? [] : [{ label: 'Amount', text: inEther(amount) }]),
      ],
      yes: 'Continue',
    });
  } else if (tx.swap) {
    const { send, receive, receiver } = tx.swap;
    await show('Swap at', written(checksumAddress(tx.to)));
    await showLeg('You send', send);
    if (receive) await showLeg('You get at least', receive);
    if (receiver) await show('Paid out to', written(receiver));
  } else if (tx.vault) {
    const { call: meant, moved } = tx.vault;
    await show(meant.place, written(checksumAddress(tx.to)));
    if (moved) await showLeg(meant.title, moved);
    for (const reward of meant.rewards ?? []) await show('Reward', written(reward));
  } else if (token) {
    if (token.contract)
      await show(token.isApproval ? 'Token' : 'Unknown token', written(token.contract));
    await show(token.isApproval ? 'Allow spending by' : 'Send to', written(token.recipient));
    await show('Amount', token.amount);
  } else {
    const to = tx.to.length ? written(checksumAddress(tx.to)) : 'New contract';
    await show(tx.data.length ? 'Interact with' : 'Send to', to);
    if (tx.data.length)
      await call.confirm({
        name: 'confirm_data',
        title: `${tx.data.length} bytes of data`,
        lines: [{ text: bytesToHex(tx.data.subarray(0, 200)) }],
      });
  }
  await call.confirm({
    code: 'ButtonRequest_SignTx',
    name: 'confirm_total',
    title: 'Send?',
    lines: [
      { label: accountName(network.name, tx.path, 4), text: inEther(tx.value) },
      { label: 'Maximum fee', text: inEther(tx.gasLimit * tx.gasPrice) },
    ],
    yes: 'Hold to sign',
  });
}

async function prepare(call: Call, tx: Common) {
  const wallet = await call.wallet();
  const network = findNetwork(tx.chainId, tx.definitions);
  if (!network) throw dataError('Unknown network');
  await checkCoinPath(call, tx.path, [network.slip44, 60]);
  ensure(tx.to.length || tx.data.length, 'A new contract needs data');
  const { privateKey, publicKey } = wallet.node(tx.path);
  const isClear = isNewerOrEqual(call.state.firmware?.version ?? '0.0.0', CLEAR_SIGNING_SINCE);
  const own = bytesToHex(keccakAddress(publicKey!));
  const swap = isClear ? readSwap({ ...tx, own }) : undefined;
  const shown = swap && (await describeSwap(call, { chainId: tx.chainId, network }, swap));
  const vault = readVaultCall(tx, call.state.firmware?.version);
  const moved =
    vault?.moved && (await describeLeg(call, { chainId: tx.chainId, network }, vault.moved));
  await review(call, network, { ...tx, swap: shown, vault: vault && { call: vault, moved } });
  return privateKey!;
}

const accessList = (list: MessagesSchema.EthereumAccessList[] = []): Rlp =>
  list.map(({ address, storage_keys = [] }) => [
    readAddress(address),
    storage_keys.map((key) => hexToBytes(key)),
  ]);

export const transactions: Handlers = {
  async EthereumSignTx(call, message) {
    const definitions = await completeDefinitions(call, message);
    const data = await readData(call, message.data_initial_chunk, message.data_length);
    const [nonce, value] = [readNumber(message.nonce), readNumber(message.value)];
    const [gasPrice, gasLimit] = [readNumber(message.gas_price), readNumber(message.gas_limit)];
    const { address_n: path = [], chunkify = false, tx_type } = message;
    const chainId = BigInt(message.chain_id);
    const to = readAddress(message.to);
    ensure(chainId > 0n, 'Chain id out of bounds');
    const common = { path, chainId, to, value, data, gasLimit, gasPrice, chunkify, definitions };
    const privateKey = await prepare(call, { ...common, request: message.payment_req });
    const fields: Uint8Array[] = [
      ...(tx_type === undefined ? [] : [numberBytes(BigInt(tx_type))]),
      ...[nonce, gasPrice, gasLimit].map(numberBytes),
      to,
      numberBytes(value),
      data,
      numberBytes(chainId),
      new Uint8Array(),
      new Uint8Array(),
    ];
    const { yParity, r, s } = signHash(keccak_256(encodeRlp(fields)), privateKey);
    // A number that does not fit into its field is completed by the host.
    const full = 2n * chainId + 35n + BigInt(yParity);
    const signature_v = full > 0xffffffffn ? yParity : Number(full);
    return [
      'EthereumTxRequest',
      { signature_v, signature_r: bytesToHex(r), signature_s: bytesToHex(s) },
    ];
  },

  async EthereumSignTxEIP1559(call, message) {
    const definitions = await completeDefinitions(call, message);
    const data = await readData(call, message.data_initial_chunk, message.data_length);
    const [nonce, value] = [readNumber(message.nonce), readNumber(message.value)];
    const gasPrice = readNumber(message.max_gas_fee);
    const priorityFee = readNumber(message.max_priority_fee);
    const gasLimit = readNumber(message.gas_limit);
    ensure(priorityFee <= gasPrice, 'The priority fee is above the whole fee');
    const { address_n: path = [], chunkify = false, auth7702 } = message;
    const chainId = BigInt(message.chain_id);
    const to = readAddress(message.to);
    const delegate = auth7702 && readAddress(auth7702.delegate);
    ensure(!delegate || to.length, 'A delegation needs a recipient');
    const privateKey = await prepare(call, {
      path,
      chainId,
      to,
      value,
      data,
      gasLimit,
      gasPrice,
      chunkify,
      definitions,
      delegate: delegate && checksumAddress(delegate),
      request: message.payment_req,
    });
    // The account's own transaction counts first: its delegation comes one later.
    const authorization = delegate && [numberBytes(chainId), delegate, numberBytes(nonce + 1n)];
    const allowed =
      authorization &&
      signHash(
        keccak_256(concatBytes(Uint8Array.of(DELEGATION_MAGIC), encodeRlp(authorization))),
        privateKey,
      );
    const items = allowed &&
      authorization && [
        ...authorization,
        numberBytes(BigInt(allowed.yParity)),
        ...[allowed.r, allowed.s].map((part) => numberBytes(BigInt(`0x${bytesToHex(part)}`))),
      ];
    const fields: Rlp = [
      ...[chainId, nonce, priorityFee, gasPrice, gasLimit].map(numberBytes),
      to,
      numberBytes(value),
      data,
      accessList(message.access_list),
      ...(items ? [[items]] : []),
    ];
    const type = Uint8Array.of(items ? 4 : 2);
    const hash = keccak_256(concatBytes(type, encodeRlp(fields)));
    const { yParity, r, s } = signHash(hash, privateKey);
    const answer: MessageRecord = {
      signature_v: yParity,
      signature_r: bytesToHex(r),
      signature_s: bytesToHex(s),
      auth7702_list: items ? [{ items: items.map(bytesToHex) }] : [],
    };
    return ['EthereumTxRequest', answer];
  },
};
