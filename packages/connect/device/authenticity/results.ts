import type { AuthenticityProofResult } from './proof';

/** What each chip of one device proved; null for a chip that gave no proof. */
export type AuthenticityProofResults = {
  optigaResult: AuthenticityProofResult;
  tropicResult: AuthenticityProofResult | null;
  mcuResult: AuthenticityProofResult | null;
};

const asMismatch = <Result extends AuthenticityProofResult | null>(result: Result): Result =>
  result && { ...result, valid: false, error: 'SERIAL_NUMBER_MISMATCH' };

/** Chips of one device name the same serial number; else one was taken from another device. */
export function validateSerialNumbers(results: AuthenticityProofResults): AuthenticityProofResults {
  const { optigaResult, tropicResult, mcuResult } = results;
  const present = [optigaResult, tropicResult, mcuResult].filter((result) => result !== null);
  if (!present.every(({ valid }) => valid)) return results;
  const [first] = present;
  const isSame = present.every(
    ({ serialNumber }) => serialNumber && serialNumber === first?.serialNumber,
  );
  if (isSame) return results;
  return {
    optigaResult: asMismatch(optigaResult),
    tropicResult: asMismatch(tropicResult),
    mcuResult: asMismatch(mcuResult),
  };
}
