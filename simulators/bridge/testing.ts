// This small host sits behind the bridge, for proofs and for a look at what a device answers. It presses ahead
// through all buttons; PIN, passphrase and code come from whoever calls.
import { type DecodedMessage, type MessageRecord, protobufManager } from '@korvel/messages';
import { KhpPairingMethod } from '@korvel/messages/khp';
import {
  getCpaceHostKeys,
  getSharedSecret,
  type KhpCredentials,
  KhpState,
  khp,
  v2,
  validateCodeEntryTag,
} from '@korvel/transport';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { readV1, writeV1 } from '@velto-simulators/device';
import type { Descriptor } from './attached';

type Answer = { protocol: string; data: string; khpState?: { recentMessage: string } };

export class BridgeHost {
  session = '';
  khpState?: KhpState;

  constructor(
    private readonly url: string,
    private readonly headers: Record<string, string> = {},
  ) {}

  async post<T>(endpoint: string, body: unknown = {}, signal?: AbortSignal): Promise<T> {
    const response = await fetch(`${this.url}${endpoint}`, {
      method: 'POST',
      body: JSON.stringify(body),
      headers: this.headers,
      signal,
    });
    const answer = await response.json();
    if (!response.ok) throw new Error(answer.error);
    return answer;
  }

  enumerate = () => this.post<Descriptor[]>('/enumerate');

  async acquire({ path, session }: Pick<Descriptor, 'path' | 'session'>, sessionOwner = 'test') {
    const acquired = await this.post<{ session: string }>(`/acquire/${path}/${session}`, {
      sessionOwner,
    });
    this.session = acquired.session;
  }

  /** Sends one message, and gives the one that comes back. */
  async exchange(type: string, message: MessageRecord = {}): Promise<DecodedMessage> {
    if (this.khpState) return this.exchangeKhp(this.khpState, type, message);
    const data = bytesToHex(writeV1(type, message));
    const answer = await this.post<Answer>(`/call/${this.session}`, { protocol: 'v1', data });
    return readV1(hexToBytes(answer.data));
  }

  private async exchangeKhp(khpState: KhpState, messageName: string, data: MessageRecord) {
    const protobufEncoder = protobufManager.encode;
    const frame = khp.encode({ messageName, data, khpState, protobufEncoder });
    const answer = await this.post<Answer>(`/call/${this.session}`, {
      protocol: 'v2',
      data: bytesToHex(frame),
      khpState: khpState.toBridgeState(),
    });
    khpState.sync('send', messageName);
    const bytes = hexToBytes(answer.data);
    const received = { ...v2.decode(bytes) };
    const decoded = khp.decode(received, protobufManager.decode, khpState);
    khpState.sync('recv', decoded.type);
    return decoded;
  }

  /** Gives the answer after all buttons. */
  async call(type: string, message?: MessageRecord): Promise<DecodedMessage> {
    let answer = await this.exchange(type, message);
    while (answer.type === 'ButtonRequest') answer = await this.exchange('ButtonAck');
    return answer;
  }

  private async expect(expected: string, type: string, message?: MessageRecord) {
    const answer = await this.call(type, message);
    if (answer.type !== expected) throw new Error(`${type}: ${JSON.stringify(answer)}`);
    return answer.message as Record<string, string>;
  }

  /** Opens a channel and shakes hands; tells whether the device knows this host. */
  async openKhp(known: KhpCredentials[] = [], { unlock = false } = {}): Promise<boolean> {
    this.khpState = new KhpState();
    await this.exchange('KhpCreateChannelRequest');
    await this.exchange('KhpHandshakeInitRequest', { try_to_unlock: unlock });
    await this.exchange('KhpHandshakeCompletionRequest', { known_credentials: known });
    return this.khpState.isPaired;
  }

  async requestCredential(autoconnect = false): Promise<KhpCredentials> {
    const { staticKey, hostStaticPublicKey } = this.khpState!.handshakeCredentials!;
    const credential = await this.expect('KhpCredentialResponse', 'KhpCredentialRequest', {
      autoconnect,
      host_static_public_key: bytesToHex(hostStaticPublicKey),
    });
    return {
      ...(credential as unknown as KhpCredentials),
      autoconnect,
      host_static_key: bytesToHex(staticKey),
    };
  }

  /** Pairs by the code that the device shows. */
  async pair(readCode: () => string): Promise<KhpCredentials> {
    const state = this.khpState!;
    await this.expect('KhpPairingRequestApproved', 'KhpPairingRequest', {
      host_name: 'Test computer',
      app_name: 'Velto',
    });
    const { commitment } = await this.expect('KhpCodeEntryCommitment', 'KhpSelectMethod', {
      selected_pairing_method: KhpPairingMethod.CodeEntry,
    });
    const codeEntryChallenge = crypto.getRandomValues(new Uint8Array(32));
    state.updateHandshakeCredentials({
      handshakeCommitment: hexToBytes(commitment!),
      codeEntryChallenge,
    });
    const { cpace_korvel_public_key } = await this.expect(
      'KhpCodeEntryCpaceKorvel',
      'KhpCodeEntryChallenge',
      { challenge: bytesToHex(codeEntryChallenge) },
    );
    const code = readCode();
    const credentials = state.handshakeCredentials!;
    const keys = getCpaceHostKeys(utf8ToBytes(code), credentials.handshakeHash);
    const { secret } = await this.expect('KhpCodeEntrySecret', 'KhpCodeEntryCpaceHostTag', {
      cpace_host_public_key: bytesToHex(keys.publicKey),
      tag: bytesToHex(getSharedSecret(hexToBytes(cpace_korvel_public_key!), keys.privateKey)),
    });
    validateCodeEntryTag(credentials, code, secret!);
    return this.requestCredential();
  }

  endPairing = () => this.expect('KhpEndResponse', 'KhpEndRequest');
}
