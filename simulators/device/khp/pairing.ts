// A host makes itself known by pairing. The device answers its ordinary requests only after that.
import {
  codeEntryCommitment,
  cpaceHostTag,
  createCpaceShare,
  deriveCpaceKey,
  KHP_TRUST,
  KhpPairingMethod,
  nfcTag,
  pairingCode,
  qrCodeContent,
  qrCodeTag,
} from '@korvel/messages/khp';
import { bytesToHex, equalBytes, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { randomBytes } from '@noble/hashes/utils.js';
import type { Call, Handlers } from '../call';
import { dataError, ensure, Failure } from '../failure';
import { issueCredential, readCredential, type Trust } from './credentials';

type Methods = keyof typeof KhpPairingMethod;

/** The handshake has agreed on this with one host. */
export type Agreement = { handshakeHash: Uint8Array; hostKey: Uint8Array; trust: Trust };

/** An attempt is one try with one method. Each has a new secret, so that a wrong guess teaches nothing. */
type Attempt = {
  /**
   * Names the one method whose handlers may use this attempt; takeAttempt refuses the others.
   */
  method: Methods;
  /**
   * Sixteen random bytes from KhpSelectMethod. For CodeEntry the host first gets a commitment to
   * them, and the bytes themselves once its tag has matched.
   */
  secret: Uint8Array;
  /**
   * Missing until the challenge is answered. The challenge handler refuses when it is there, the
   * tag handler when it is not, which keeps the two steps in order.
   */
  cpace?: { secretKey: Uint8Array; publicKey: Uint8Array };
};

const unexpected = () => new Failure('Failure_UnexpectedMessage', 'Not now');

/**
 * Takes one host from its handshake to the end of pairing. An unknown host asks to pair, selects a
 * method and proves with a tag that it knows what the device showed; then it may ask for a
 * credential and end. A host that the handshake already trusts starts at the credential or the
 * end. The fields below carry the progress from one message to the next, and a message out of turn
 * throws unexpected().
 */
export class Pairing {
  isOver = false;
  /** The user has agreed to this host connecting, or the host has proved to be in front of them. */
  private isWelcome: boolean;
  /**
   * Stays set after a wrong tag or a Cancel, so the host can select a method again without a
   * second question.
   */
  private isApproved = false;
  private attempt?: Attempt;
  private trust: Trust;

  constructor(private readonly agreement: Agreement) {
    this.trust = agreement.trust;
    // An AUTOCONNECT host may end at once. A PAIRED one is refused by KhpEndRequest until
    // KhpCredentialRequest has asked the user.
    this.isWelcome = agreement.trust === KHP_TRUST.AUTOCONNECT;
  }

  private takeAttempt(method: Methods): Attempt {
    const { attempt } = this;
    if (attempt?.method !== method) throw unexpected();
    // Removed before the tag is compared, so each secret allows one guess; the next needs
    // KhpSelectMethod and a new secret. A call for the wrong method throws above and leaves the
    // attempt in place.
    this.attempt = undefined;
    return attempt;
  }

  /** Shows something for the user to carry over to the host; they may also call it off. */
  private show(call: Call, title: string, text: string) {
    call.device.pairingCode = text;
    // The handler doesn't wait for the user here, so the callback sends the Failure itself instead
    // of throwing. With the attempt gone, a tag that comes later is refused.
    call.device.display.show({ kind: 'notice', title, lines: [{ text }], no: 'Cancel' }, () => {
      this.attempt = undefined;
      this.hide(call);
      call.host.answer('Failure', { code: 'Failure_ActionCancelled', message: 'Cancelled' });
    });
  }

  private hide(call: Call) {
    call.device.pairingCode = undefined;
    call.device.showRest();
  }

  private prove(call: Call, isRight: boolean) {
    // Hidden before the check, so that a wrong tag takes the code off the display too. Trust and
    // welcome change only after a right one.
    this.hide(call);
    if (!isRight) throw dataError('This is not what the device shows');
    this.trust = KHP_TRUST.PAIRED;
    this.isWelcome = true;
  }

  /**
   * Arrow functions keep `this` bound to the pairing when a handler is called out of this table.
   */
  readonly handlers: Handlers = {
    Cancel: async (call) => {
      this.attempt = undefined;
      this.hide(call);
      throw new Failure('Failure_ActionCancelled', 'Cancelled');
    },

    KhpPairingRequest: async (call, { host_name, app_name }) => {
      if (this.trust !== KHP_TRUST.NONE) throw unexpected();
      await call.confirm({
        name: 'khp_pairing_request',
        title: 'Pair with this device?',
        lines: [
          { label: 'App', text: app_name },
          { label: 'On', text: host_name },
        ],
        yes: 'Pair',
      });
      this.isApproved = true;
      return ['KhpPairingRequestApproved', {}];
    },

    KhpSelectMethod: async (call, { selected_pairing_method }) => {
      if (!this.isApproved) throw unexpected();
      // The host may send the number or the name. An unknown number becomes undefined here, and
      // the check against the offered methods refuses it.
      const method = (
        typeof selected_pairing_method === 'number'
          ? KhpPairingMethod[selected_pairing_method]
          : selected_pairing_method
      ) as Methods;
      ensure(call.state.pairingMethods.includes(method), 'Pairing method not offered');
      // Comes after the check: a method that isn't offered leaves the running attempt and its code
      // as they were.
      this.hide(call);
      const secret = randomBytes(16);
      this.attempt = { method, secret };
      // Ends the pairing without a proof, so trust stays what the handshake gave.
      if (method === 'SkipPairing') {
        this.isOver = true;
        return ['KhpEndResponse', {}];
      }
      // Nothing is shown yet, because the code also depends on the host's challenge. The
      // commitment binds the device to its secret before it sees that challenge.
      if (method === 'CodeEntry')
        return ['KhpCodeEntryCommitment', { commitment: bytesToHex(codeEntryCommitment(secret)) }];
      if (method === 'QrCode') {
        const content = qrCodeContent(this.agreement.handshakeHash, secret);
        this.show(call, 'Scan this code', bytesToHex(content));
      } else this.show(call, 'Hold your phone to the device', bytesToHex(secret));
      return ['KhpPairingPreparationsFinished', {}];
    },

    KhpCodeEntryChallenge: async (call, { challenge }) => {
      const { attempt } = this;
      // A second challenge is refused, or the host could draw several codes from one secret.
      if (attempt?.method !== 'CodeEntry' || attempt.cpace) throw unexpected();
      const bytes = hexToBytes(challenge);
      ensure(bytes.length >= 16, 'The challenge is too short');
      const { handshakeHash } = this.agreement;
      const code = pairingCode(handshakeHash, attempt.secret, bytes);
      const context = { password: utf8ToBytes(code), sessionId: handshakeHash };
      // Written into the object that this.attempt holds, where the tag handler finds it.
      attempt.cpace = createCpaceShare(context);
      this.show(call, 'Enter this code in the app', code);
      const cpace_korvel_public_key = bytesToHex(attempt.cpace.publicKey);
      return ['KhpCodeEntryCpaceKorvel', { cpace_korvel_public_key }];
    },

    KhpCodeEntryCpaceHostTag: async (call, { cpace_host_public_key, tag }) => {
      const { cpace, secret } = this.takeAttempt('CodeEntry');
      // The attempt is already taken, so a tag sent before the challenge uses it up as well.
      if (!cpace) throw unexpected();
      const hostShare = hexToBytes(cpace_host_public_key);
      this.prove(call, this.isCodeKnown(cpace, hostShare, hexToBytes(tag)));
      return ['KhpCodeEntrySecret', { secret: bytesToHex(secret) }];
    },

    KhpQrCodeTag: async (call, { tag }) => {
      const { secret } = this.takeAttempt('QrCode');
      const { handshakeHash } = this.agreement;
      // Built from the same hash and secret as the content on the display, so it matches only for
      // a host that has read that content in this handshake.
      const expected = qrCodeTag(handshakeHash, qrCodeContent(handshakeHash, secret));
      this.prove(call, equalBytes(expected, hexToBytes(tag)));
      return ['KhpQrCodeSecret', { secret: bytesToHex(secret) }];
    },

    KhpNfcTagHost: async (call, { tag }) => {
      const { secret } = this.takeAttempt('NFC');
      const { handshakeHash } = this.agreement;
      this.prove(call, equalBytes(nfcTag(handshakeHash, secret), hexToBytes(tag)));
      const fromPhone = call.device.nfcFromPhone;
      // The proof goes both ways: the host's tag covers the device's secret, the device's answer
      // covers the 16 bytes from the phone. A missing value fails this check too.
      ensure(fromPhone?.length === 16, 'Nothing came over NFC');
      return ['KhpNfcTagKorvel', { tag: bytesToHex(nfcTag(handshakeHash, fromPhone)) }];
    },

    KhpCredentialRequest: async (call, { autoconnect = false, ...request }) => {
      const { hostKey } = this.agreement;
      if (this.trust === KHP_TRUST.NONE) throw unexpected();
      // The credential is issued for the handshake's key, so a request that names another key is
      // refused.
      const isOwnKey = equalBytes(hexToBytes(request.host_static_public_key), hostKey);
      ensure(isOwnKey, 'This is not the key of the handshake');
      if (request.credential) {
        // An old credential is only checked here; it doesn't raise the trust of this pairing.
        const known = readCredential(call.state, hostKey, hexToBytes(request.credential));
        ensure(known !== KHP_TRUST.NONE, 'Invalid credential');
      }
      // Autoconnect is confirmed even for a welcome host. An ordinary request asks only if neither
      // a proof, autoconnect trust nor an earlier answer has made the host welcome.
      if (autoconnect)
        await call.confirm({
          name: 'khp_autoconnect_credential_request',
          title: 'Let this host connect without asking?',
          yes: 'Allow',
        });
      else if (!this.isWelcome)
        await call.confirm({
          name: 'khp_connection_request',
          title: 'Let this host connect?',
          yes: 'Connect',
        });
      this.isWelcome = true;
      // Follows the request, not the present trust: an AUTOCONNECT host that asks without
      // autoconnect gets a PAIRED credential.
      const trust = autoconnect ? KHP_TRUST.AUTOCONNECT : KHP_TRUST.PAIRED;
      return [
        'KhpCredentialResponse',
        {
          korvel_static_public_key: call.device.khpPublicKey,
          credential: bytesToHex(issueCredential(call.state, hostKey, trust)),
        },
      ];
    },

    KhpEndRequest: async () => {
      if (this.trust === KHP_TRUST.NONE || !this.isWelcome) throw unexpected();
      this.isOver = true;
      return ['KhpEndResponse', {}];
    },
  };

  private isCodeKnown(
    own: { secretKey: Uint8Array; publicKey: Uint8Array },
    hostShare: Uint8Array,
    tag: Uint8Array,
  ): boolean {
    // Deriving can throw on a bad share. Without the catch, prove would not run and the code would
    // stay on the display.
    try {
      const key = deriveCpaceKey({
        secretKey: own.secretKey,
        remotePublicKey: hostShare,
        sessionId: this.agreement.handshakeHash,
        initiator: own,
        responder: { publicKey: hostShare },
      });
      return equalBytes(cpaceHostTag(key, hostShare), tag);
    } catch {
      return false; // a point that no honest host sends
    }
  }
}
