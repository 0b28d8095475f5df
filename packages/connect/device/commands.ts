import { MessagesSchema } from '@korvel/messages';
import {
  type BitcoinNetworkInfo,
  type CoinInfo,
  getBech32Network,
  getSegwitNetwork,
} from '../data/coinInfo';
import { KorvelError, TypedError } from '../errors';
import { getScriptType, getSerializedPath, isTaprootPath } from '../utils/paths';
import { convertXpub, resolveDescriptorForTaproot, xpubDerive } from '../utils/xpub';
import type { DeviceCurrentSession } from './session';

type Messages = MessagesSchema.MessageType;
export type MessageName = keyof Messages & string;

/** A device's answer: which message it is, and its fields. */
export type Answer<Name extends MessageName = MessageName> = {
  [Type in Name]: { type: Type; message: Messages[Type] };
}[Name];

/** Sends one message and waits for one of the expected answers, with all prompts between them. */
export type TypedCall = <Name extends MessageName, Expected extends MessageName>(
  type: Name,
  expected: Expected | readonly Expected[],
  message?: Messages[Name],
) => Promise<Answer<Expected>>;

export type UnlockPath = MessagesSchema.UnlockPath;

/** A bitcoin-like account's key, in every form that callers ask for. */
export type HDNodeResponse = {
  path: number[];
  serializedPath: string;
  childNum: number;
  xpub: string;
  /** With the version bytes of the account's kind; for taproot the output descriptor. */
  xpubSegwit?: string;
  chainCode: string;
  publicKey: string;
  fingerprint: number;
  depth: number;
  rootFingerprint?: number;
  descriptor?: string;
  descriptorChecksum?: string;
  displayablePublicKey: string;
};

export type AccountDescriptor = {
  descriptor: string;
  address_n: number[];
  legacyXpub?: string;
  descriptorChecksum?: string;
  fingerprint?: number;
  rootFingerprint?: number;
  outputDescriptorBip380?: string;
};

type HDNodeOptions = {
  coinInfo: BitcoinNetworkInfo;
  unlockPath?: UnlockPath;
  /** Check the key against one of its children. */
  validation?: boolean;
};

/** What methods say to a device. It keeps to the session it was made for, also when a call outlives it. */
export class DeviceCommands {
  readonly typedCall: TypedCall;

  constructor(session: DeviceCurrentSession) {
    this.typedCall = session.typedCall;
  }

  /** The mac of the answer opens the same path again without asking the user. */
  async unlockPath(params: UnlockPath): Promise<MessagesSchema.UnlockedPath> {
    const { message } = await this.typedCall('UnlockPath', 'UnlockedPath', {
      address_n: params.address_n,
      ...(params.mac && { mac: params.mac }),
    });
    return message;
  }

  /** Makes use of an earlier permission to mix coins; false when the device has none. */
  async preauthorize(isRefusalFailure: boolean): Promise<boolean> {
    try {
      await this.typedCall('UseAuthorization', 'AuthorizationReady', {});
      return true;
    } catch (error) {
      if (isRefusalFailure || !(error instanceof KorvelError && isRefusal(error.code))) throw error;
      return false;
    }
  }

  async getPublicKey(
    params: MessagesSchema.GetPublicKey,
    unlockPath?: UnlockPath,
  ): Promise<MessagesSchema.PublicKey> {
    if (unlockPath) await this.unlockPath(unlockPath);
    const { address_n, script_type, show_display, ignore_xpub_magic, ecdsa_curve_name } = params;
    const { message } = await this.typedCall('GetPublicKey', 'PublicKey', {
      address_n,
      coin_name: params.coin_name || 'Bitcoin',
      script_type,
      show_display,
      ignore_xpub_magic,
      ecdsa_curve_name,
    });
    return message;
  }

  async getHDNode(
    params: MessagesSchema.GetPublicKey,
    { coinInfo, unlockPath, validation = true }: HDNodeOptions,
  ): Promise<HDNodeResponse> {
    const path = params.address_n;
    const request = {
      ...params,
      script_type: params.script_type ?? getScriptType(path),
      coin_name: params.coin_name || coinInfo.name,
    };
    const { network } = coinInfo;
    const keyNetwork = getKeyNetwork(coinInfo, request.script_type) ?? network;

    const publicKey = await this.getPublicKey(request, unlockPath);
    if (validation && !params.show_display) {
      const child = await this.getPublicKey({ ...request, address_n: [...path, 0] }, unlockPath);
      xpubDerive(publicKey.xpub, child.xpub, 0, keyNetwork);
    }

    const isOfOtherKind = keyNetwork !== network;
    const xpub = isOfOtherKind ? convertXpub(publicKey.xpub, keyNetwork, network) : publicKey.xpub;
    const serializedPath = getSerializedPath(path);
    const taproot = isTaprootPath(path)
      ? resolveDescriptorForTaproot({ response: { xpub, serializedPath }, publicKey })
      : undefined;
    const xpubSegwit = taproot?.xpub ?? (isOfOtherKind ? publicKey.xpub : undefined);
    const { node, root_fingerprint, descriptor } = publicKey;
    return {
      path,
      serializedPath,
      childNum: node.child_num,
      xpub,
      ...(xpubSegwit && { xpubSegwit }),
      chainCode: node.chain_code,
      publicKey: node.public_key,
      fingerprint: node.fingerprint,
      depth: node.depth,
      rootFingerprint: root_fingerprint ?? undefined,
      ...(descriptor && { descriptor }),
      ...(taproot?.checksum && { descriptorChecksum: taproot.checksum }),
      displayablePublicKey: xpubSegwit ?? xpub,
    };
  }

  /** What names an account to its backend: an extended key or an address. Nothing is shown on the device. */
  async getAccountDescriptor(
    coinInfo: CoinInfo,
    address_n: number[],
    derivationType: MessagesSchema.EnumCardanoDerivationType = MessagesSchema.CardanoDerivationType
      .ICARUS_KORVEL,
  ): Promise<AccountDescriptor> {
    if (coinInfo.type === 'bitcoin') {
      const node = await this.getHDNode({ address_n }, { coinInfo, validation: false });
      return {
        descriptor: node.xpubSegwit ?? node.xpub,
        address_n,
        legacyXpub: node.xpub,
        descriptorChecksum: node.descriptorChecksum,
        fingerprint: node.fingerprint,
        rootFingerprint: node.rootFingerprint,
        outputDescriptorBip380: node.descriptor,
      };
    }
    const descriptor = await this.getDescriptorText(coinInfo, address_n, derivationType);
    return { descriptor, address_n };
  }

  private async getDescriptorText(
    { type, shortcut }: CoinInfo,
    address_n: number[],
    derivation_type: MessagesSchema.EnumCardanoDerivationType,
  ): Promise<string> {
    const request = { address_n };
    const call = this.typedCall;
    if (type === 'ethereum')
      return (await call('EthereumGetAddress', 'EthereumAddress', request)).message.address;
    switch (shortcut) {
      case 'ADA':
      case 'tADA': {
        const key = { address_n, derivation_type };
        return (await call('CardanoGetPublicKey', 'CardanoPublicKey', key)).message.xpub;
      }
      case 'XRP':
      case 'tXRP':
        return (await call('RippleGetAddress', 'RippleAddress', request)).message.address;
      case 'SOL':
      case 'DSOL':
        return (await call('SolanaGetAddress', 'SolanaAddress', request)).message.address;
      case 'XLM':
      case 'tXLM':
        return (await call('StellarGetAddress', 'StellarAddress', request)).message.address;
      case 'TRX':
      case 'tTRX':
        return (await call('TronGetAddress', 'TronAddress', request)).message.address;
      default:
        throw TypedError(
          'Runtime',
          'DeviceCommands.getAccountDescriptor: unsupported coinInfo.type',
        );
    }
  }
}

/** The device has nothing stored; anything else went wrong. */
const isRefusal = (code: string): boolean =>
  ['Failure_ProcessError', 'Failure_UnexpectedMessage'].includes(code);

function getKeyNetwork(coinInfo: BitcoinNetworkInfo, scriptType: string | undefined) {
  if (scriptType === 'SPENDP2SHWITNESS') return getSegwitNetwork(coinInfo);
  if (scriptType === 'SPENDWITNESS') return getBech32Network(coinInfo);
  return undefined;
}
