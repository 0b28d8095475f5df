// A Cardano transaction comes in parts. The device writes the body out of them, shows what leaves the
// account, and signs the hash with every key that is asked for.
import { MessagesSchema } from '@korvel/messages';
import {
  CborMap,
  CborRaw,
  type CborValue,
  encodeCbor,
} from '@korvel/network-cardano-coin-selection/cbor';
import { bytesToHex, concatBytes, hexToBytes } from '@korvel/utils';
import { blake2b } from '@noble/hashes/blake2.js';
import { base58, bech32 } from '@scure/base';
import { inGroups } from '../accounts';
import { inUnits } from '../amounts';
import type { Call, Handler } from '../call';
import type { Line } from '../display';
import { dataError, ensure } from '../failure';
import { hardened } from '../keys/path';
import { cardanoAddress, keyAt, keyHash, MAINNET } from './addresses';
import { publicKeyOf, sign } from './keys';

type Request = MessagesSchema.CardanoSignTx;
type Item = MessagesSchema.CardanoTxItem;
type Part<Name extends keyof Item> = NonNullable<Item[Name]>;

const {
  CardanoCertificateType: Certificate,
  CardanoDRepType: DRep,
  CardanoTxSigningMode: Mode,
  CardanoTxWitnessType: Witness,
} = MessagesSchema;

const MAINNET_MAGIC = 764824073;
const BYRON = hardened(44);
/** This tag marks a list as one without repetitions. */
const SET = Uint8Array.of(0xd9, 0x01, 0x02);
const MOST_LOVELACE = 45_000_000_000_000_000n;

const numberOf = (members: object, member: string | number) =>
  typeof member === 'number' ? member : (members as Record<string, number>)[member];
const ada = (amount: bigint) => inUnits(amount, 6, 'ADA');

class Signing {
  private account: string | undefined;

  constructor(
    private readonly call: Call,
    private readonly request: Request,
  ) {}

  private confirm(title: string, lines: Line[]): Promise<void> {
    const [code, name] = ['ButtonRequest_ConfirmOutput', 'confirm_output'] as const;
    return this.call.confirm({ code, name, title, lines, yes: 'Continue' });
  }

  /** All keys of a transaction have to belong to one account. */
  private keepToAccount(path: readonly number[]) {
    const account = String(path.slice(0, 3));
    this.account ??= account;
    ensure(account === this.account, 'Keys of several accounts in one transaction');
  }

  private async next<Name extends keyof Item>(name: Name): Promise<Part<Name>> {
    const item = await this.call.exchange('CardanoTxItemReceived', {}, 'CardanoTxItem');
    const part = item[name];
    ensure(part && Object.keys(item).length === 1, `Invalid transaction: no ${name}`);
    return part as Part<Name>;
  }

  private async all<Name extends keyof Item>(
    name: Name,
    count: number | undefined,
    read: (part: Part<Name>) => Promise<CborValue>,
  ): Promise<CborValue[]> {
    const list: CborValue[] = [];
    while (list.length < (count ?? 0)) list.push(await read(await this.next(name)));
    return list;
  }

  private set(list: CborValue[]): CborValue {
    return this.request.tag_cbor_sets ? new CborRaw(concatBytes(SET, encodeCbor(list))) : list;
  }

  private readForeign(address: string): Uint8Array {
    const decode = () => {
      try {
        const { words } = bech32.decode(address as `${string}1${string}`, 120);
        return Uint8Array.from(bech32.fromWords(words));
      } catch {
        return base58.decode(address);
      }
    };
    let bytes: Uint8Array;
    try {
      bytes = decode();
    } catch {
      throw dataError('Invalid address');
    }
    const [header = 0] = bytes;
    const isByron = header === 0x82;
    ensure(isByron || header >> 4 < 8, 'Invalid address');
    ensure(
      isByron || (header & 0xf) === this.request.network_id,
      'Output address network mismatch!',
    );
    return bytes;
  }

  /** An output to the account's own address needs nobody's eyes. */
  private isChange(parameters: MessagesSchema.CardanoAddressParametersType): boolean {
    const { address_n: path = [], address_n_staking: staking = [] } = parameters;
    const isUsual =
      path.length === 5 &&
      (path[3] ?? 2) < 2 &&
      String(staking) === String([...path.slice(0, 3), 2, 0]) &&
      [0, 'BASE'].includes(parameters.address_type);
    if (isUsual) this.keepToAccount(path);
    return isUsual;
  }

  async readOutput(output: Part<'output'>): Promise<CborValue> {
    const { address, address_parameters: parameters, asset_groups: groups = [] } = output;
    ensure(!address !== !parameters, 'Invalid output');
    ensure(
      !output.datum_hash && !output.inline_datum && !output.reference_script && !output.format,
      'Outputs for contracts are not supported',
    );
    const own =
      parameters && (await cardanoAddress(this.call, parameters, this.request.network_id));
    const bytes = own?.bytes ?? this.readForeign(address ?? '');
    const amount = BigInt(output.amount);
    ensure(amount <= MOST_LOVELACE, 'Total transaction amount is out of range!');
    const lines: Line[] = [];
    const bundle = groups.map(({ policy_id, tokens }): [CborValue, CborValue] => {
      const policy = hexToBytes(policy_id);
      const entries = tokens.map((token): [CborValue, CborValue] => {
        const name = hexToBytes(token.asset_name_bytes);
        const hash = blake2b(concatBytes(policy, name), { dkLen: 20 });
        const quantity = BigInt(token.amount ?? 0);
        const text = `${quantity} of ${bech32.encode('asset', bech32.toWords(hash))}`;
        lines.push({ label: 'Token', text });
        return [name, quantity];
      });
      return [policy, new CborMap(entries)];
    });
    if (!parameters || !this.isChange(parameters)) {
      const recipient = own?.address ?? address ?? '';
      await this.confirm('Send', [
        { label: 'Recipient', text: this.request.chunkify ? inGroups(recipient) : recipient },
        { label: 'Amount', text: ada(amount) },
        ...lines,
      ]);
    }
    return [bytes, bundle.length ? [amount, new CborMap(bundle)] : amount];
  }

  private async readStakingKey(path: readonly number[] | undefined): Promise<Uint8Array> {
    ensure(path?.length === 5 && path[3] === 2, 'Not a staking key');
    this.keepToAccount(path);
    return keyHash(this.call, path);
  }

  async readCertificate(certificate: Part<'certificate'>): Promise<CborValue> {
    const type = numberOf(Certificate, certificate.type) ?? -1;
    const credential = [0, await this.readStakingKey(certificate.path)];
    const { pool = '', deposit = 0, drep } = certificate;
    const show = (title: string, ...lines: Line[]) => this.confirm(title, lines);
    switch (type) {
      case Certificate.STAKE_REGISTRATION:
        await show('Register staking key');
        return [type, credential];
      case Certificate.STAKE_DEREGISTRATION:
        await show('Deregister staking key');
        return [type, credential];
      case Certificate.STAKE_REGISTRATION_CONWAY:
      case Certificate.STAKE_DEREGISTRATION_CONWAY:
        await show(
          type === Certificate.STAKE_REGISTRATION_CONWAY
            ? 'Register staking key'
            : 'Deregister staking key',
          { label: 'Deposit', text: ada(BigInt(deposit)) },
        );
        return [type, credential, BigInt(deposit)];
      case Certificate.STAKE_DELEGATION: {
        const hash = hexToBytes(pool);
        ensure(hash.length === 28, 'Invalid certificate');
        const text = bech32.encode('pool', bech32.toWords(hash));
        await show('Delegate stake', { label: 'To pool', text });
        return [type, credential, hash];
      }
      case Certificate.VOTE_DELEGATION: {
        ensure(drep, 'Invalid certificate');
        const kind = numberOf(DRep, drep.type) ?? -1;
        const hash = drep.key_hash ?? drep.script_hash;
        const isNamed = kind === DRep.KEY_HASH || kind === DRep.SCRIPT_HASH;
        ensure(isNamed === (hash?.length === 56), 'Invalid certificate');
        const text = hash ?? (kind === DRep.ABSTAIN ? 'Always abstain' : 'Always no confidence');
        await show('Delegate vote', { label: 'To', text });
        return [type, credential, hash ? [kind, hexToBytes(hash)] : [kind]];
      }
      default:
        throw dataError('Invalid certificate');
    }
  }

  async readWithdrawal({ path, amount }: Part<'withdrawal'>): Promise<CborValue> {
    const hash = await this.readStakingKey(path);
    await this.confirm('Withdraw rewards', [{ label: 'Amount', text: ada(BigInt(amount)) }]);
    const account = concatBytes(Uint8Array.of(0xe0 | this.request.network_id), hash);
    return [account, BigInt(amount)];
  }

  private checkStart() {
    const { request } = this;
    ensure(
      numberOf(Mode, request.signing_mode) === Mode.ORDINARY_TRANSACTION &&
        !request.minting_asset_groups_count &&
        !request.script_data_hash &&
        !request.collateral_inputs_count &&
        !request.required_signers_count &&
        !request.has_collateral_return &&
        !request.total_collateral &&
        !request.reference_inputs_count,
      'Invalid tx signing request',
    );
    ensure(
      (request.network_id === MAINNET) === (request.protocol_magic === MAINNET_MAGIC),
      'Invalid network id/protocol magic combination!',
    );
    ensure(BigInt(request.fee) <= MOST_LOVELACE, 'Fee is out of range!');
    ensure(request.inputs_count, 'The transaction has no inputs');
  }

  async readBody(): Promise<Uint8Array> {
    const { call, request } = this;
    this.checkStart();
    if (request.network_id !== MAINNET)
      await this.confirm('Another network', [{ text: `Testnet ${request.protocol_magic}` }]);
    const readInput = async ({ prev_hash, prev_index }: Part<'input'>) => {
      ensure(prev_hash.length === 64, 'Invalid input');
      return [hexToBytes(prev_hash), prev_index];
    };
    const body: [number, CborValue][] = [
      [0, this.set(await this.all('input', request.inputs_count, readInput))],
      [1, await this.all('output', request.outputs_count, (output) => this.readOutput(output))],
      [2, BigInt(request.fee)],
    ];
    const { ttl, validity_interval_start: start, auxiliary_data } = request;
    if (ttl !== undefined) body.push([3, BigInt(ttl)]);
    const certificates = await this.all('certificate', request.certificates_count, (certificate) =>
      this.readCertificate(certificate),
    );
    if (certificates.length) body.push([4, this.set(certificates)]);
    const withdrawals = await this.all('withdrawal', request.withdrawals_count, (withdrawal) =>
      this.readWithdrawal(withdrawal),
    );
    if (withdrawals.length) body.push([5, new CborMap(withdrawals as [CborValue, CborValue][])]);
    if (auxiliary_data?.hash) body.push([7, hexToBytes(auxiliary_data.hash)]);
    if (start !== undefined) body.push([8, BigInt(start)]);
    if (request.include_network_id) body.push([15, request.network_id]);
    await call.confirm({
      code: 'ButtonRequest_SignTx',
      name: 'confirm_total',
      title: 'Sign?',
      lines: [
        { label: 'Fee', text: ada(BigInt(request.fee)) },
        ...(ttl === undefined ? [] : [{ label: 'Valid until slot', text: `${ttl}` }]),
      ],
      yes: 'Hold to sign',
    });
    return encodeCbor(new CborMap(body));
  }

  async witness(path: readonly number[], hash: Uint8Array) {
    this.keepToAccount(path);
    const key = await keyAt(this.call, path);
    const isByron = path[0] === BYRON;
    return {
      type: isByron ? Witness.BYRON_WITNESS : Witness.SHELLEY_WITNESS,
      pub_key: bytesToHex(publicKeyOf(key)),
      signature: bytesToHex(sign(key, hash)),
      ...(isByron && { chain_code: bytesToHex(key.chainCode) }),
    };
  }
}

export const signCardanoTransaction: Handler<'CardanoSignTx'> = async (call, request) => {
  await keyAt(call, [1852, 1815, 0].map(hardened));
  const signing = new Signing(call, request);
  const hash = blake2b(await signing.readBody(), { dkLen: 32 });
  let answer: Awaited<ReturnType<typeof signCardanoTransaction>> = [
    'CardanoTxHash',
    { tx_hash: bytesToHex(hash) },
  ];
  for (let left = request.witness_requests_count ?? 0; left > 0; left--) {
    const { path } = await call.exchange(...answer, 'CardanoTxWitnessRequest');
    answer = ['CardanoTxWitness', await signing.witness(path, hash)];
  }
  return answer;
};
