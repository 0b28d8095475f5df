import { concatBytes, hexToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { type Definition, krvd } from '../krvd';

const TEST_KEY = hexToBytes('389721380cfbbabde8bfc4b459c64c8510736cbd0047ef5be77ab91d4c637669');

/** Signs as the maker's data host would, with a key that only test builds trust. */
export function signDefinition(definition: Definition): Uint8Array {
  const container = krvd.encode(definition);
  return concatBytes(container, ed25519.sign(container, TEST_KEY));
}
