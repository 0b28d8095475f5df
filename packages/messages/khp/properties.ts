import { bytesToUtf8, concatBytes, utf8ToBytes } from '@korvel/utils';
import type { KhpPairingMethod } from './constants';

/** What a KHP device tells of itself before anything is encrypted. */
export type KhpProperties = {
  internal_model: string;
  model_variant: number;
  protocol_version_major: number;
  protocol_version_minor: number;
  pairing_methods: KhpPairingMethod[];
};

/** Version (1, 1), model (4 letters), variant (4), then one byte for each pairing method. */
export function writeProperties(properties: KhpProperties): Uint8Array {
  const variant = new Uint8Array(4);
  new DataView(variant.buffer).setUint32(0, properties.model_variant);
  return concatBytes(
    Uint8Array.of(properties.protocol_version_major, properties.protocol_version_minor),
    utf8ToBytes(properties.internal_model),
    variant,
    Uint8Array.from(properties.pairing_methods),
  );
}

export function readProperties(bytes: Uint8Array): KhpProperties {
  if (bytes.length < 10) throw new Error('KHP: device properties are cut off');
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  return {
    protocol_version_major: view.getUint8(0),
    protocol_version_minor: view.getUint8(1),
    internal_model: bytesToUtf8(bytes.subarray(2, 6)),
    model_variant: view.getUint32(6),
    pairing_methods: [...bytes.subarray(10)],
  };
}
