// The data of the pool's calls: encoded, and checked at once against what was meant.
import type { StakeType } from '@velto-common/wallet-types';
import { fromHex, strip } from '@velto-common/wallet-utils';
import {
  Calldata,
  type CalldataIssue,
  type EncodedCalldata,
  Verifier,
} from '@velto-networks/ethereum';
import { getSignatureByEthereumDataHex, isUnstakeTx } from './poolCalls';

/** Tells the pool's operator through which app a stake came. */
export const WALLET_SDK_SOURCE = '1';
export const WALLET_SDK_SOURCE_MOBILE = '111';

const codecs = Calldata.evm.everstake;
const verifiers = Verifier.evm.everstake;

type Verdict = { isValid: boolean; issues: CalldataIssue[] };

/**
 * The one way out for encoded data: it is returned only if the encoder accepted the values and the
 * verifier found them in the result. Otherwise this throws, and no call gets built.
 */
function check(
  name: string,
  { isValid, data }: EncodedCalldata,
  verify: (data: string) => Verdict,
): string {
  if (!isValid || !data) throw new Error(`Failed to encode ${name} calldata`);
  const verdict = verify(data);
  if (verdict.isValid) return data;
  throw new Error(`${name} calldata verification failed: ${JSON.stringify(verdict.issues)}`);
}

/**
 * Encoder and verifier get the same values. A source that isn't a whole number makes BigInt throw
 * before anything is encoded.
 */
export function buildStakeData(source = WALLET_SDK_SOURCE): string {
  const values = { source: BigInt(source) };
  return check('stake', codecs.stake.encode(values), (data) => verifiers.stake(data, values));
}

/**
 * The encoder takes the amount and the source as text, the verifier as bigints: both must come
 * from the same arguments, or the check means nothing.
 */
export function buildUnstakeData(
  wei: string,
  allowedInterchangeNum: number,
  source = WALLET_SDK_SOURCE,
): string {
  const values = { value: wei, allowedInterchangeNum, source };
  return check('unstake', codecs.unstake.encode(values), (data) =>
    verifiers.unstake(data, {
      value: BigInt(wei),
      allowedInterchangeNum,
      source: BigInt(source),
    }),
  );
}

export const buildClaimWithdrawRequestData = (): string =>
  check('claimWithdrawRequest', codecs.claimWithdrawRequest.encode({}), (data) =>
    verifiers.claimWithdrawRequest(data, {}),
  );

/** For data that came from elsewhere. Of an unstake only the function and its source are judged. */
export function verifyEthereumStakingCalldata({
  stakeType,
  calldata,
  source = WALLET_SDK_SOURCE,
}: {
  stakeType: string;
  calldata: string;
  source?: string;
}): Verdict {
  const id = BigInt(source);
  switch (stakeType as StakeType) {
    case 'stake':
      return verifiers.stake(calldata, { source: id });
    case 'unstake': {
      // Amount and interchanges aren't known here: the zeros are fillers, and the list passed
      // along names the one field to compare.
      const expected = { value: 0n, allowedInterchangeNum: 0, source: id };
      return verifiers.unstake(calldata, expected, ['source']);
    }
    case 'claim':
      return verifiers.claimWithdrawRequest(calldata, {});
    // The cast above proves nothing at run time, so an unknown type ends here, as a refusal and
    // not as an error.
    default:
      return { isValid: false, issues: [{ code: 'SIGNATURE_MISMATCH', field: null }] };
  }
}

/**
 * Hex digits: 4 bytes name the function, then each argument fills a word of 32 bytes.
 */
const SELECTOR_DIGITS = 8;
const WORD_DIGITS = 64;

/** In wei; nothing for any other call. */
export function getUnstakeAmountByEthereumDataHex(data: string | undefined): string | null {
  // The digits are counted without a prefix, so it has to go first. The amount is the first
  // argument, digits 8 to 71: a word of zeros that ends in 64 gives "100".
  if (!data) return null;
  const digits = strip(data);
  if (!isUnstakeTx(getSignatureByEthereumDataHex(digits))) return null;
  return fromHex(digits.slice(SELECTOR_DIGITS, SELECTOR_DIGITS + WORD_DIGITS)).toIntegerString();
}
