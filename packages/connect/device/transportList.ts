import { isTransportInstance } from '@korvel/transport';
import { TypedError } from '../errors';
import type { Transport } from './transport';

/** The transports asked for. One that is known already goes on working under its name. */
export function createTransportList(
  existing: readonly Transport[],
  requested: readonly unknown[] | undefined,
): Transport[] {
  return (requested ?? []).map((transport) => {
    if (!isTransportInstance(transport))
      throw TypedError('Runtime', 'init({ transports }) entry is not a valid Transport instance');
    return existing.find(({ name }) => name === transport.name) ?? transport;
  });
}
