// What the check of a device costs this side: the whole memory of the largest model, hashed.
import { compareWithLimit, measure } from '@korvel/utils/testing';
import { blake2s } from '@noble/hashes/blake2.js';
import { calculateFirmwareHash } from '../../firmware';

const SIZE = 0x342000;
const fw = Uint8Array.from({ length: SIZE }, (_, index) => (index * 31) & 0xff);
const key = new Uint8Array(32).fill(7);

await measure(
  'firmware hash that lets screens move, bytes',
  () => calculateFirmwareHash({ internal_model: 'QF30', fw, key }),
  { units: SIZE },
);
await measure('  in one piece, bytes', () => blake2s(fw, { dkLen: 32, key }), { units: SIZE });

async function findLongestHold() {
  let last = performance.now();
  let longest = 0;
  const timer = setInterval(() => {
    longest = Math.max(longest, performance.now() - last);
    last = performance.now();
  }, 1);
  await calculateFirmwareHash({ internal_model: 'QF30', fw, key });
  clearInterval(timer);
  return longest;
}
await compareWithLimit('longest time that nothing else could run', findLongestHold, 16, ' ms');
