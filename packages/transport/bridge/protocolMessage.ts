import type { KhpBridgeState } from '@korvel/messages/khp';
import { isHex } from '@korvel/utils';
import type { TransportProtocol } from '../protocols';
import { toHex } from './toHex';

export type ProtocolName = TransportProtocol['name'];

/** What the daemon and we exchange about messages. */
export type BridgeProtocolMessage = {
  protocol: ProtocolName;
  /** The framed message, in hex. */
  data: string;
  khpState?: Partial<KhpBridgeState>;
};

const PROTOCOLS: readonly unknown[] = ['v1', 'v2', 'bridge'] satisfies ProtocolName[];

export function createProtocolMessage(
  data: unknown,
  protocol: ProtocolName | TransportProtocol,
  khpState?: KhpBridgeState,
): string {
  const hex = data instanceof Uint8Array ? toHex(data) : typeof data === 'string' ? data : '';
  const name = typeof protocol === 'string' ? protocol : protocol.name;
  return JSON.stringify({ protocol: name, data: hex, khpState });
}

function parse(body: unknown): unknown {
  if (typeof body !== 'string') return body;
  try {
    return JSON.parse(body);
  } catch {
    return undefined;
  }
}

export function validateProtocolMessage(
  body: unknown,
  isDataRequired = true,
): BridgeProtocolMessage {
  const message = parse(body) as Partial<BridgeProtocolMessage> | undefined;
  if (typeof message !== 'object' || message === null)
    throw new Error('Invalid BridgeProtocolMessage body');
  const { protocol, data, khpState } = message;
  if (!PROTOCOLS.includes(protocol)) throw new Error('Invalid BridgeProtocolMessage protocol');
  if (isDataRequired && !(typeof data === 'string' && isHex(data, { prefix: 'prohibited' })))
    throw new Error('Invalid BridgeProtocolMessage data');
  return { protocol: protocol as ProtocolName, data: data ?? '', khpState };
}
