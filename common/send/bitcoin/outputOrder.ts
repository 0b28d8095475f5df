import type { PrecomposedOutput } from '@velto-common/wallet-types';

export type ReplacedOutput =
  { type: 'payment'; address: string } | { type: 'change' } | { type: 'opreturn' };

function isSameOutput(replaced: ReplacedOutput, output: PrecomposedOutput): boolean {
  if (replaced.type === 'opreturn') return output.script_type === 'PAYTOOPRETURN';
  if (replaced.type === 'change') return output.address_n !== undefined;
  return output.address !== undefined && output.address === replaced.address;
}

/** The device accepts a replacement whose outputs stand where they stood, and name what they replace. */
export function restoreOrigOutputsOrder<Output extends PrecomposedOutput>(
  outputs: readonly Output[],
  replacedOutputs: readonly ReplacedOutput[],
  replacedTxid: string,
): Output[] {
  const taken = new Set<number>();
  const matched = outputs.map((output) => {
    const index = replacedOutputs.findIndex(
      (replaced, position) => !taken.has(position) && isSameOutput(replaced, output),
    );
    if (index < 0) return output;
    taken.add(index);
    return { ...output, orig_index: index, orig_hash: replacedTxid };
  });
  const positionOf = ({ orig_index = Number.MAX_SAFE_INTEGER }: Output) => orig_index;
  return matched.sort((a, b) => positionOf(a) - positionOf(b));
}
