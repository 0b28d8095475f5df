// Output descriptors end with the checksum that BIP-380 defines.
const INPUT =
  '0123456789()[],\'/*abcdefgh@:$%{}IJKLMNOPQRSTUVWXYZ&+-.;<=>?!^_|~ijklmnopqrstuvwxyzABCDEFGH`#"\\ ';
const OUTPUT = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
const GENERATOR = [0xf5dee51989n, 0xa9fdca3312n, 0x1bab10e32dn, 0x3706b1677an, 0x644d626ffdn];

function step(checksum: bigint, value: number): bigint {
  const top = checksum >> 35n;
  const next = ((checksum & 0x7ffffffffn) << 5n) ^ BigInt(value);
  return GENERATOR.reduce(
    (sum, generator, bit) => ((top >> BigInt(bit)) & 1n ? sum ^ generator : sum),
    next,
  );
}

export function descriptorChecksum(text: string): string {
  const symbols: number[] = [];
  let groups: number[] = [];
  for (const letter of text) {
    const position = INPUT.indexOf(letter);
    if (position < 0) throw new Error('a letter that no descriptor has');
    symbols.push(position & 31);
    groups.push(position >> 5);
    if (groups.length === 3) {
      symbols.push(groups[0]! * 9 + groups[1]! * 3 + groups[2]!);
      groups = [];
    }
  }
  if (groups.length) symbols.push(groups.reduce((sum, group) => sum * 3 + group, 0));
  let checksum = [...symbols, 0, 0, 0, 0, 0, 0, 0, 0].reduce(step, 1n) ^ 1n;
  let written = '';
  for (let index = 0; index < 8; index++, checksum >>= 5n)
    written = OUTPUT[Number(checksum & 31n)] + written;
  return written;
}
